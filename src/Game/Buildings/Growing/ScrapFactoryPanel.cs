namespace Lamplight.Game.Buildings;

/// <summary>What a sorting plant digs out of the rubble. Another heap can be begun at any time.</summary>
public sealed class ScrapFactoryPanel : GrowingPanel
{
    public static readonly int[] Heaps = [Ids.mineA, Ids.mineB, Ids.mineC];

    public static ScrapFactoryPanel Instance => Only<ScrapFactoryPanel>.Instance;

    protected override bool CanReplace => true;

    protected override void Register() => Only<ScrapFactoryPanel>.Register(this);

    /// <summary>The list's title also tells what else turns up in this heap, and how much of that is in store.</summary>
    protected override void ShowCurMat()
    {
        base.ShowCurMat();
        var beside = GameInfo.Instance.matDefData.GetValueOrDefault(curMatId)?.scrapId ?? 0;
        listTitle.note.text = beside < 1 ? "" : string.Format(Text("screen_beside"),
            GUItool.NameOf(beside), Short(GameInfo.Instance.GetObjStoredNum(beside)));
    }
}
