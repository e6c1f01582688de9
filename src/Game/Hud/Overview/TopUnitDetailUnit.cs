namespace Lamplight.Game.Hud;

/// <summary>A punched card on the board: a team and what it does, or a thing and how long it lasts.</summary>
public sealed class TopUnitDetailUnit : Script
{
    const float Gap = 8;

    static readonly Colour[] Lights = [new(.5f, .85f, .3f), new(1, .7f, .2f), new(.95f, .3f, .2f)];

    public Label title = null!, info = null!, lastTime = null!;
    public Sprite icon = null!;

    public void FlashData(Overview.Card card)
    {
        (title.text, info.text, lastTime.text, icon.colour) = (card.Name, card.Info, card.Last, Lights[(int)card.Light]);
        info.At = info.At with { X = card.Last.Length > 0 ? 46 : 106 };
        // Beside a long name there is no room for what they do; how long it takes matters more.
        info.Active = title.At.X - title.size.X / 2 + title.TextSize.X + Gap <= info.At.X + info.size.X / 2 - info.TextSize.X;
    }
}
