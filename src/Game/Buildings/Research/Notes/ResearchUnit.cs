/*
 * Shows for one room how far its kind has got in quicker upgrades, and starts the next step for
 * coins. FlashData must hand over the room first; levels, gains and prices come from
 * UpgradeLessons by the room's ID. The room's own counter tells whether a step is under way, and
 * so whether the bar or the button is seen.
 */
namespace Lamplight.Game.Buildings;

/// <summary>A line of the foreman's list: how long upgrades of one kind of room take, and what it costs to get quicker at them.</summary>
public sealed class ResearchUnit : Script
{
    public Sprite buildingIcon = null!;
    public Label buildingName = null!, curUpgradeTime = null!, attr = null!, cost = null!, lastTime = null!;
    public Widget hasFinished = null!;
    public Bar upgradeSlider = null!;
    public Button upgradeBut = null!;

    Building? building;

    /// <summary>
    /// Worked out at each reading, since the price follows the level; before a room is set there is
    /// nothing to pay.
    /// </summary>
    Price ToLearn => building == null ? Price.Nothing : UpgradeLessons.PriceOf(building.ID);

    protected override void Awake()
    {
        upgradeBut.Click = OnUpgrade;
        upgradeBut.Enabled = () => ToLearn.CanPay();
        upgradeBut.Why = () => ToLearn.Why();
        upgradeBut.Lead = () => ToLearn.LeadToLacking();
    }

    public void FlashData(Building room)
    {
        building = room;
        // The counter is 0 when no step is under way; Begin sets it to 1 and Study counts it up.
        var (kind, seconds) = (room.ID, room.data.upgradeTimeCurCircle);
        (buildingIcon.sprite, buildingName.text) = (kind.ToString(), GUItool.NameOf(kind));
        curUpgradeTime.text = UpgradeLessons.PercentOf(kind) + "%";
        attr.text = UpgradeLessons.NextGain(kind) is > 0 and var gain ? $"-{gain}%" : "";
        cost.text = Short(ToLearn.Parts[0].Num);
        upgradeSlider.Active = seconds > 0;
        // 150 seconds fill a quarter of the bar and leave 450 to go.
        upgradeSlider.value = (float)seconds / UpgradeLessons.StepSeconds;
        lastTime.text = GUItool.TimeDispley(UpgradeLessons.StepSeconds - seconds);
        hasFinished.Active = UpgradeLessons.IsLast(kind);
        // Reads hasFinished, so that line has to come first.
        upgradeBut.Active = seconds == 0 && !hasFinished.Active;
    }

    void OnUpgrade()
    {
        // Without a room, or with a step already running, it ends before Ask is called.
        if (building is not { data.upgradeTimeCurCircle: 0 } || !ToLearn.Ask()) return;
        ToLearn.Pay();
        // Sets the counter to 1, so the redraw below puts the bar in place of the button. The
        // level rises only when Study has passed the 600 seconds.
        UpgradeLessons.Begin(building);
        FlashData(building);
    }
}
