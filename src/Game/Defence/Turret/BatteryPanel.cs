/*
 * Three tabs of one panel: active guns, monsters seen and known barriers. A tab that is turned on
 * calls FlashPage, which clears the shared hint and the research button, then fills the grid of
 * that tab from current data. The gun page leaves both hidden; the other two show the hint when
 * their list is empty. From the barrier page the player can go on to the research panel.
 */
namespace Lamplight.Game.Defence;

/// <summary>
/// What the turret has: its guns, how much ammunition and what can be better about them; those who were seen before it; and the
/// barriers that can be made.
/// </summary>
public sealed class BatteryPanel : RoomPanel<BatteryPanel>
{
    public Toggle weaponBut = null!, monBut = null!, defenceBut = null!;
    public ScrollView mScrollView = null!, monScrollView = null!, defenceScrollView = null!;
    public Grid uiUnitBG = null!, monUIUnitBG = null!, defenceUIUnitBG = null!;
    public Label nothing = null!;
    public Button research = null!;

    protected override Building? Room => GameInfo.InstanceOrNull?.battery;

    /// <summary>
    /// Null without a research centre or a matching entry; the button stays hidden then, and a
    /// click does nothing.
    /// </summary>
    static ScienceData? FirstBarrier => GameInfo.Instance.researchCenter?.data.scienceDataList.Find(science => science.forItemId == Barriers.FirstID);

    protected override void Start()
    {
        // Switching tabs turns one off and another on; reacting only to the latter fills the page
        // once.
        foreach (var tab in new[] { weaponBut, monBut, defenceBut }) tab.Changed = on => { if (on) FlashPage(); };
        research.Click = () =>
        {
            if (FirstBarrier is not { } way) return;
            OnExit();
            SciencePanel.InstanceOrNull?.ShowResearch(way);
        };
    }

    public override void FlashDataAdmin(Building building)
    {
        Open();
        ((Battery)building).guns.InitAndFlashSC();
        // If the gun tab is on already, setting it again is no change, so the page is filled by
        // hand. Otherwise the assignment below leads to FlashPage through the handler from Start.
        if (weaponBut.on) FlashPage();
        weaponBut.on = true;
    }

    void FlashPage()
    {
        nothing.Active = research.Object.Active = false;
        if (monBut.on) FlashMonScrollview();
        else if (defenceBut.on) FlashDefenceScrollview();
        else FlashScrollview();
    }

    void FlashScrollview()
    {
        // Sorting by ID keeps the cards in a steady order, whatever order the dictionary yields.
        uiUnitBG.Fill(GameInfo.Instance.battery!.data.weaponDataDic.Values.Where(kind => kind.isActive).OrderBy(kind => kind.ID),
            (BatteryWeaponUnit card, WeaponData kind) => card.FlashData(kind));
        mScrollView.Reset();
    }

    void FlashMonScrollview()
    {
        var seen = SeenMonsters.All;
        monUIUnitBG.Fill(seen, (MonInfoUnit card, int kind) => card.FlashData(kind));
        monScrollView.Reset();
        Say(seen.Count == 0 ? "turret_no_attackers" : null);
    }

    void FlashDefenceScrollview()
    {
        var known = Barriers.Known;
        defenceUIUnitBG.Fill(known, (DefenceBuildingUnit card, int kind) => card.FlashData(kind));
        defenceScrollView.Reset();
        Say(known.Count == 0 ? "turret_no_barriers" : null);
        research.Object.Active = known.Count == 0 && FirstBarrier != null;
    }

    void Say(string? key)
    {
        nothing.Active = key != null;
        nothing.key = key ?? "";
    }
}
