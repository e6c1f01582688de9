/*
 * Shows how far a kind of goods has been marked: Flash stores the share done, and Update sets a
 * flickering beam to the matching height until the share is full.
 */
namespace Lamplight.Game.Rocket;

/// <summary>Where the laser burns the Ember's mark into whatever comes aboard.</summary>
public sealed class LoggingUnit : Script
{
    public Sprite itemIcon = null!;
    public Label rateLabel = null!;
    public Widget logLIne = null!; // the beam

    const float Height = 104;

    float rate;

    public void Flash(MarkedGoods? goods)
    {
        Object.Active = goods != null;
        if (goods == null) return;
        // The cap keeps 120 at 100% with the beam off; 25 gives .25, which puts the beam at 104 *
        // (.25 - .5) = -26.
        rate = MathF.Min(1, goods.curCycle / MarkedGoods.Done);
        (itemIcon.sprite, itemIcon.fill, rateLabel.text) = (goods.ID.ToString(), rate, $"{rate * 100:0}%");
    }

    protected override void Update()
    {
        logLIne.Active = rate < 1;
        (logLIne.At, logLIne.alpha) = (new Vector2(Chance.Range(-2f, 2), Height * (rate - .5f)), Chance.Range(.4f, 1));
    }
}
