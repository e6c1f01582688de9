namespace Lamplight.Game.Defence;

/// <summary>The card of one soldier team in the battle.</summary>
public sealed class SoldierUnitB : Script, IHasSample
{
    public Sprite actorIcon = null!, inAttack = null!;
    public Label actorName = null!, numLabel = null!;
    public Bar health = null!;

    public void Show(int soldierId, int standing, float healthy, bool fights)
    {
        actorIcon.sprite = soldierId.ToString();
        actorName.key = "armyType_" + soldierId;
        numLabel.text = standing + "/10";
        (health.value, health.colour) = (healthy, healthy < .4f ? Tones.Bad : healthy < .7f ? Tones.Amber : Tones.Good);
        inAttack.Active = fights;
    }

    void IHasSample.ShowSample() => Show(1711, 8, .8f, true);
}
