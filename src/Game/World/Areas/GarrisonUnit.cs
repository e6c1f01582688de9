namespace Lamplight.Game.World;

/// <summary>One of the three places of a garrison, or of a troop that shall take an area: who stands there, and how many.</summary>
public sealed class GarrisonUnit : Script, IPicksFromStock
{
    public Button addBut = null!, changeBut = null!, addNumBut = null!, subNumBut = null!;
    public SceneObject actorG = null!;
    public Sprite figure = null!;
    public Label nameLabel = null!, numLabel = null!, worth = null!;

    /// <summary>Who is still at home.</summary>
    public Func<Dictionary<int, int>> Ready = Reserve.Ready;
    /// <summary>Who stands there already, in this place or in another.</summary>
    public Func<Dictionary<int, int>> Posted = () => [];
    /// <summary>Somebody has to stay; whoever wants all of them back says so.</summary>
    public Func<bool> CanSub = () => true;
    /// <summary>The player has chosen this kind.</summary>
    public Action<int>? Picked;
    /// <summary>One more, or one less.</summary>
    public Action<int>? Changed;

    public int soliderId;

    protected override void Awake()
    {
        addBut.Click = changeBut.Click = () => ChoiceTypeWinForGarrison.Instance.FlashData(this, Choice);
        addBut.Enabled = () => Choice.Count > 0;
        addBut.Why = () => Text("没有足够的士兵可以出征！");
        addBut.Lead = Reserve.LeadToErrands;
        addNumBut.Hold = () => Changed?.Invoke(1);
        addNumBut.Enabled = () => Ready().GetValueOrDefault(soliderId) > 0;
        addNumBut.Why = () => Text(GameInfo.Instance.camp?.IsPatrolType(soliderId) == true ? "当前兵种在巡逻！" : "兵营没有更多的士兵！");
        subNumBut.Hold = () => Changed?.Invoke(-1);
        subNumBut.Enabled = () => CanSub();
        subNumBut.Why = () => Text("area_last_one");
    }

    /// <summary>A kind stands in one place only.</summary>
    Dictionary<int, int> Choice => Ready().Where(kind => kind.Value > 0 && !Posted().ContainsKey(kind.Key)).ToDictionary();

    StockKind IPicksFromStock.Wants => StockKind.Soldiers;
    void IPicksFromStock.OnPicked(int id) => Picked?.Invoke(id);

    public void FlashData(int soldier, int num)
    {
        soliderId = soldier;
        (addBut.Active, actorG.Active) = (soldier < 1, soldier > 0);
        if (soldier < 1) return;
        (figure.sprite, nameLabel.text, numLabel.text) = (ChoiceItemForGarrisonUnit.PictureOf(soldier), GUItool.NameOf(soldier), num.ToString());
        worth.text = $"{num} x {AreaBattle.WorthOf(soldier)}";
    }
}
