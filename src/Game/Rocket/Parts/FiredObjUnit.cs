namespace Lamplight.Game.Rocket;

/// <summary>A place below the engine, and what shall burn there in the next test.</summary>
public sealed class FiredObjUnit : Script
{
    const int Steps = 10, Round = 5;

    public SceneObject addObjG = null!, objG = null!; // empty, or not
    public Sprite objIcon = null!;
    public Label numLabel = null!;
    public Button addNumbut = null!, subNumBut = null!;

    public int id, num;
    public Action? Changed;
    public Func<int, int> Useful = _ => int.MaxValue; // how many pieces of a thing still save something

    static GameInfo Game => GameInfo.Instance;

    /// <summary>A tenth of what there is room for.</summary>
    int Step => Math.Max(1, Game.GetMaxStoreNumByObjId(id, false) / Steps);

    int Most => Math.Min(Game.GetObjStoredNum(id), Useful(id));

    protected override void Awake()
    {
        addNumbut.Hold = () => OnAdd(true);
        addNumbut.Enabled = () => num < Most;
        addNumbut.Why = () => Text(num < Game.GetObjStoredNum(id) ? "ember_burns_enough" : "已经到达最大数量");
        subNumBut.Hold = () => OnAdd(false);
    }

    public void FlashData(int id)
    {
        (this.id, num) = (id, 0);
        if (id > 0) OnAdd(true);
        else Show();
    }

    /// <summary>Nothing left means that the place is free.</summary>
    public void OnAdd(bool isAdd)
    {
        var wanted = num + (isAdd ? Step : -Step);
        if (wanted > Round) wanted = wanted / Round * Round;
        num = Math.Clamp(wanted, 0, Most);
        if (num == 0) id = 0;
        Show();
        Changed?.Invoke();
    }

    void Show()
    {
        (addObjG.Active, objG.Active) = (id == 0, id > 0);
        (objIcon.sprite, numLabel.text) = (id.ToString(), num.ToString());
    }
}
