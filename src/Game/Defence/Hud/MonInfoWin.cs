namespace Lamplight.Game.Defence;

/// <summary>
/// New kinds of attackers: who they are and what they can do. Each is explained once, and all of a night on one page, while they are
/// still far away: nobody likes to be interrupted twice.
/// </summary>
public sealed class MonInfoWin : Script
{
    const int FirstKind = 500, LastKind = 599, FromDay = 5;
    const int MostAtOnce = 4;

    public Widget view = null!;
    public MonInfoUnit monInfoUnit = null!;
    public Label monInfo = null!;
    public Button closeBut = null!;

    public bool IsOpen => view.Active;

    float explainedAt = -1; // day; it stands still while they fight

    static HomeBattle Battle => HomeBattle.Instance;

    protected override void Awake()
    {
        view.Active = false;
        closeBut.Click = view.Back = OnClose;
    }

    /// <summary>The first of a kind comes into view; whoever else is new tonight is still behind the hill. Who doesn't fit comes again.</summary>
    public void ShowMonInfo(int monId)
    {
        if (TimeSystem.Instance.curDay < FromDay || TimeSystem.Instance.curDay == explainedAt || !IsNew(monId)) return;
        if (GameBeginFlow.InstanceOrNull?.hasActivedStep(flowStep.firstResearch) == false) return;
        explainedAt = TimeSystem.Instance.curDay;
        var tonight = Battle.monDicListList.SelectMany(wave => wave).SelectMany(group => group.Keys).Append(monId).Where(IsNew).Distinct()
            .OrderByDescending(kind => GameInfo.Instance.monsterDefData[kind].GetDefHP());
        BatterBattlePanel.Instance.Run(Introduce([.. tonight.Take(MostAtOnce)]));
    }

    static bool IsNew(int monId) => monId is >= FirstKind and <= LastKind && !SeenMonsters.All.Contains(monId);

    /// <summary>Not over what the player does just now.</summary>
    IEnumerable<Wait> Introduce(List<int> newcomers)
    {
        yield return Seconds(4); // which wave it is can still be read until then
        yield return Until(() => BatterBattlePanel.Instance.clickieWeaponUnit == null);
        if (!HomeBattle.IsOn) yield break;
        foreach (var kind in newcomers) SeenMonsters.Add(kind);
        FlashData(newcomers);
    }

    /// <summary>The card of the toughest, and a word about each of the others. All cards can be read at the turret.</summary>
    public void FlashData(List<int> kinds)
    {
        view.Active = true;
        monInfoUnit.FlashData(kinds[0]);
        monInfo.text = string.Join("\n", kinds.Select(kind => (kind == kinds[0] ? "" : Tones.InAmber(Text("" + kind)) + Text("：")) + Text("monInfo_" + kind)));
    }

    public void OnClose() => view.Active = false;
}

/// <summary>The kinds of attackers that have been explained, in the order in which they came. All saved games share them.</summary>
public static class SeenMonsters
{
    const string Key = "hasShowedMonInfo";

    static Store Store => Stage.Current.Store;

    public static List<int> All =>
        [.. from id in Store.Text(Key).Split('_') where int.TryParse(id, out _) select int.Parse(id)];

    public static void Add(int id) => Store.Set(Key, string.Concat(All.Append(id).Select(seen => seen + "_")));
}
