namespace Lamplight.Game.Defence;

/// <summary>One wave on the row of waves.</summary>
public sealed class WaveSign : Script
{
    public Sprite face = null!, beaten = null!;
    public Label number = null!;

    /// <param name="leader">The monster that leads it; 0 for none.</param>
    public void Show(int wave, int now, int leader)
    {
        var frame = Get<Frame>()!;
        beaten.Active = wave < now;
        face.Active = wave >= now && leader > 0;
        number.Active = wave >= now && leader == 0;
        (face.sprite, number.text) = (leader.ToString(), (wave + 1).ToString());
        frame.selected = wave == now;
        if (wave == now) number.colour = Tones.Amber;
        frame.alpha = wave < now ? .6f : 1;
    }
}
