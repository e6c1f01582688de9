/*
 * Lets the player choose up to three materials and pay water to call heroes for them. FlashData
 * refills the grid and collects its cells; the choice isn't stored here but read from their
 * toggles each time, by the button, by the limit that the cells ask for, and by the call.
 */
namespace Lamplight.Game.Buildings;

/// <summary>Calls three heroes who are good at finding what the player lacks.</summary>
public sealed class CallHeroWin : PanelBase<CallHeroWin>
{
    /// <summary>
    /// Fifteen materials from 11 on give the IDs 11 to 25.
    /// </summary>
    const int FirstMaterial = 11, Materials = 15, MostKinds = 3, CallCost = 5;

    public Grid matList = null!;
    public Button callBut = null!;

    readonly List<CallHeroMatUnit> cells = [];

    static Price Call => Price.Water(CallCost);

    protected override void Start()
    {
        callBut.Click = OnCallHero;
        callBut.Enabled = () => GetMatIDList().Count > 0 && Call.CanPay();
        callBut.Why = () => GetMatIDList().Count == 0 ? Text("至少选择一个材料类型") : Call.WhyInShort();
        // Without a choice it leads nowhere, as water wouldn't help then.
        callBut.Lead = () => GetMatIDList().Count > 0 && Call.LeadToLacking();
    }

    public override void FlashData()
    {
        base.FlashData();
        // Fill adds the cells anew, so old entries would make a choice count twice.
        cells.Clear();
        matList.Fill(Enumerable.Range(FirstMaterial, Materials), (CallHeroMatUnit cell, int material) =>
        {
            cells.Add(cell);
            cell.FlashData(material, this);
        });
    }

    public List<int> GetMatIDList() => [.. cells.Where(cell => cell.isClick.on).Select(cell => cell.matId)];

    /// <summary>Whether one more than three has been chosen.</summary>
    public bool OnChoiceMat(int matId) => GetMatIDList().Count > MostKinds;

    public void OnCallHero() => Call.PayFor(() => GetMatIDList().Count > 0, () =>
    {
        RandomSystem.Instance.CallHeroAskJobByPlayer(GetMatIDList());
        Notices.ShowLine("呼叫消息发送成功");
        OnExit();
        BarracksPanel.InstanceOrNull?.OnExit();
    });
}
