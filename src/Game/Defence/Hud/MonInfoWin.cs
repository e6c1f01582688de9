namespace Lamplight.Game.Defence;

/// <summary>
/// New kinds of attackers: who they are and what they can do. Each is explained once, and all of a wave together, while they are
/// still far away: nobody likes to be interrupted twice.
/// </summary>
public sealed class MonInfoWin : Script
{
    const int FirstKind = 500, LastKind = 599, FromDay = 5;

    public Widget view = null!;
    public MonInfoUnit monInfoUnit = null!;
    public Label monInfo = null!, count = null!;
    public Button closeBut = null!;

    public bool IsOpen => view.Active;

    readonly List<int> newcomers = []; // of this wave
    int page;

    static HomeBattle Battle => HomeBattle.Instance;

    protected override void Awake()
    {
        view.Active = false;
        closeBut.Click = view.Back = TurnPage;
    }

    /// <summary>The first of a kind comes into view; whoever else is new in its wave is still behind the hill.</summary>
    public void ShowMonInfo(int monId)
    {
        if (TimeSystem.Instance.curDay < FromDay || newcomers.Count > 0) return;
        if (GameBeginFlow.InstanceOrNull?.hasActivedStep(flowStep.firstResearch) == false) return;
        var wave = Battle.monDicListList.ElementAtOrDefault(Battle.curWave) ?? [];
        newcomers.AddRange(wave.SelectMany(group => group.Keys).Prepend(monId).Where(IsNew).Distinct());
        if (newcomers.Count > 0) BatterBattlePanel.Instance.Run(Introduce());
    }

    static bool IsNew(int monId) => monId is >= FirstKind and <= LastKind && !SeenMonsters.All.Contains(monId);

    /// <summary>Not over what the player does just now. Whoever is left comes another night.</summary>
    IEnumerable<Wait> Introduce()
    {
        yield return Seconds(4); // which wave it is can still be read until then
        yield return Until(() => BatterBattlePanel.Instance.clickieWeaponUnit == null);
        if (HomeBattle.IsOn) Show(0);
        yield return Until(() => !IsOpen);
        newcomers.Clear();
    }

    void Show(int page)
    {
        this.page = page;
        SeenMonsters.Add(newcomers[page]);
        FlashData(newcomers[page]);
        count.text = newcomers.Count > 1 ? $"{page + 1}/{newcomers.Count}" : "";
    }

    void TurnPage()
    {
        if (page + 1 < newcomers.Count) Show(page + 1);
        else OnClose();
    }

    public void FlashData(int monId)
    {
        view.Active = true;
        monInfoUnit.FlashData(monId);
        monInfo.key = "monInfo_" + monId;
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
