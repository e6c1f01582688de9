namespace Lamplight.Game.Defence;

/// <summary>A new kind of attacker: who it is and what it can do. Each kind is explained once.</summary>
public sealed class MonInfoWin : Script
{
    const int FirstKind = 500, LastKind = 599, FromDay = 5;
    const float Between = 20;

    public Widget view = null!;
    public MonInfoUnit monInfoUnit = null!;
    public Label monInfo = null!;
    public Button closeBut = null!;

    public bool IsOpen => view.Active;

    protected override void Awake()
    {
        view.Active = false;
        closeBut.Click = view.Back = OnClose;
    }

    /// <summary>Kinds of this battle that are still to be introduced.</summary>
    readonly List<int> newcomers = [];

    public void ShowMonInfo(int monId)
    {
        if (monId is < FirstKind or > LastKind || TimeSystem.Instance.curDay < FromDay || SeenMonsters.All.Contains(monId) || newcomers.Contains(monId)) return;
        if (GameBeginFlow.InstanceOrNull is { } lessons && !lessons.hasActivedStep(flowStep.firstZoomAttack) && !lessons.hasActivedStep(flowStep.firstResearch)) return;
        newcomers.Add(monId);
        if (newcomers.Count == 1) BatterBattlePanel.Instance.Run(Introduce());
    }

    /// <summary>One at a time with some fighting in between, and none over what the player does just now. Whoever is left comes another night.</summary>
    IEnumerable<Wait> Introduce()
    {
        for (; newcomers.Count > 0 && HomeBattle.IsOn; newcomers.RemoveAt(0))
        {
            yield return Seconds(1);
            Stage.Messages.Send(Notices.showTip, Text("新型夜袭者出现！"));
            yield return Seconds(2);
            yield return Until(() => BatterBattlePanel.Instance.clickieWeaponUnit == null);
            if (!HomeBattle.IsOn) break;
            SeenMonsters.Add(newcomers[0]);
            FlashData(newcomers[0]);
            yield return Until(() => !IsOpen);
            yield return Seconds(Between);
        }
        newcomers.Clear();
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
