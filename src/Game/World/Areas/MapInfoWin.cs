/*
 * Shows one area and offers the ways into it. FlashData stores the area first, since the drawing
 * methods and the button handlers all read it from curArea; then the head, the finds and the
 * treaties are drawn. The buttons lead on to the hero window, the list of depths, or the choice or
 * view of a garrison. Challenge is static, so rows of the depth list can start a journey through
 * it too.
 */
namespace Lamplight.Game.World;

/// <summary>What is known about an area before anybody goes there, and who could go: heroes to look round, soldiers to stay.</summary>
public sealed class MapInfoWin : PanelBase<MapInfoWin>, IAreaWindow
{
    public Window window = null!;
    public Label friendliness = null!, military = null!, monTotalAttack = null!, enengyOutputV = null!, tribeCurInfo = null!;
    public Grid finds = null!, treaties = null!;
    public SceneObject treatiesTitle = null!;
    public LandLine landLine = null!;
    public Button challengeBut = null!, soldierBut = null!, depthsBut = null!;

    AreaUIUnit curArea = null!;

    MapData pepleMapData => curArea.pepleMapData;

    protected override void Start()
    {
        // Texts are functions and not fixed strings, because a new treaty or a garrison can change
        // them while the same area is shown.
        challengeBut.Text = () => Text(curArea.IsForced ? "area_force" : "area_explore");
        challengeBut.Tip = () => Text(curArea.IsForced ? "area_tip_force" : "area_tip_explore");
        challengeBut.Click = () => Challenge(curArea, BattleMapData.GetExploreDataByRef(pepleMapData, -1));
        depthsBut.Click = () =>
        {
            ExplorePanel.Instance.HideWins();
            MapUnitsWin.Instance.FlashData(curArea);
        };
        soldierBut.Text = () => Text(curArea.IsHeld ? "area_garrison" : "area_take");
        soldierBut.Click = OnSetSoldier;
    }

    public void FlashData(AreaUIUnit area)
    {
        curArea = area;
        FlashData();
        FlashArea();
        FlashRes();
        FlashAgreement();
    }

    void FlashArea()
    {
        // Looked up by id and not through Owner, which is null in no man's land, while the title,
        // friendliness and military need a tribe there too.
        var tribe = TribeSystem.Instance.GetTibeByTribeId(pepleMapData.trideId)!;
        (window.photo.sprite, window.signIcon.sprite) = (curArea.Photo, "tribe_" + tribe.ID);
        window.AtTop = pepleMapData.IsInTheSouth;
        (window.Title, window.Note) = (curArea.Name, string.Join(" · ", StateOf(tribe)));
        (friendliness.text, friendliness.colour) = ($"{tribe.Friendliness:+0;-0;0}", tribe.Friendliness < 0 ? Tones.Amber : Tones.Good);
        (military.text, military.colour) = ($"{tribe.Military}/{Tribe.maxMilitary}", tribe.Military > Tribe.midMilitary ? Tones.Amber : Tones.Text);
        // News replace the tribe's own line only while they hold: areaFieldType falls back to
        // Plain once they expire, so the days shown are above zero.
        tribeCurInfo.text = curArea.areaFieldType > AreaUIUnit.Plain
            ? string.Format(Text("area_news_" + curArea.areaFieldType), Days(curArea.NewsFor))
            : tribe.News;
        monTotalAttack.text = $"{Hundreds(.8f)} - {Hundreds(1.2f)}";
    }

    /// <summary>
    /// Cuts down to whole hundreds. A strength of 1234 gives 987 and 1480, shown as 900 and 1400;
    /// the daily roll of GetMonTotalValue is not part of it.
    /// </summary>
    string Hundreds(float part) => Short((int)(part * curArea.Strength / 100) * 100);

    /// <summary>Who lives there, and what has befallen them.</summary>
    static IEnumerable<string> StateOf(Tribe tribe)
    {
        yield return tribe.People;
        if (tribe.curDisaster != Disaster.fine) yield return Text(tribe.curDisaster.ToString());
        if (tribe.warState > 0) yield return Text("area_war_" + tribe.warState);
    }

    void FlashRes()
    {
        var land = pepleMapData;
        var rows = new List<(int Id, string Output, string Note)> { (land.matA, ADay(land.matABase), $"{Text("总量")} {curArea.Stock}") };
        // The first material has its own row with yield and stock above, so it is skipped here.
        // This counts on matA being set, as Materials leaves out empty ids.
        rows.AddRange(land.Materials.Skip(1).Select(id => (id, "", Text("area_on_the_way"))));
        // At most one extra row: a find that an informant has told of goes before a blueprint on
        // offer, and RareGoods answers 0 when there is none.
        if (curArea.specialObjId > 0) rows.Add((curArea.specialObjId, "", Text("area_find")));
        else if (RareGoods() is > 0 and var rare) rows.Add((rare, "", Text("area_traded")));
        finds.Fill(rows, (MatOutputInfo cell, (int Id, string Output, string Note) row) =>
        {
            cell.FlashData(row.Id, row.Output, row.Note);
            cell.Get<Frame>()!.tip = row.Id == land.matA ? "area_tip_yield" : "";
        });
        // Whole-number halving, so 5 crystals on offer read "2 - 10"; none on offer reads "0 - 0".
        var crystals = land.goodsDic.GetValueOrDefault(Ids.enengyID);
        enengyOutputV.text = $"{crystals / 2} - {2 * crystals}";
    }

    /// <summary>A blueprint that its traders have just now.</summary>
    int RareGoods() => pepleMapData.goodsDic.Keys.LastOrDefault(id => id > 1000 && id != Ids.enengyID);

    void FlashAgreement()
    {
        var hasOwner = curArea.Owner != null;
        treatiesTitle.Active = treaties.Active = hasOwner;
        // Passes itself on as the callback, so that the treaties can be redrawn without the rest
        // of the window.
        if (hasOwner) landLine.FlashData(curArea.Owner!, curArea.index, FlashAgreement);
    }

    /// <summary>Heroes are chosen for it.</summary>
    public static void Challenge(AreaUIUnit area, BattleMapData map)
    {
        // The field window must know who is met and whether entry is forced before the heroes are
        // chosen. Where that window doesn't exist, only this step is left out.
        if (ExploreFieldWin.InstanceOrNull is { } field) (field.curFieldType, field.EnterIsForce) = (area.areaFieldType, area.IsForced);
        ExplorePanel.Instance.ShowHeroWin(map);
    }

    void OnSetSoldier()
    {
        if (!curArea.IsHeld) ExplorePanel.Instance.ShowSoliderWin(curArea);
        else
        {
            ExplorePanel.Instance.HideWins();
            MapInfoWinB.Instance.FlashData(curArea);
        }
    }
}
