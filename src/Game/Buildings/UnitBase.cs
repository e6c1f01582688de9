namespace Lamplight.Game.Buildings;

/// <summary>
/// Anything placed that has a record of its own: rooms of the bunker and parts of the rocket. Its virtual operations are
/// what kinds differ in.
/// </summary>
public abstract partial class UnitBase : Script
{
    public int ID;

    /// <summary>Handed over by whoever makes the unit, or read from the store. Without a kind there is none yet.</summary>
    public BuildingData data = new();

    public int index; // which of its kind: the cave's number for rooms in caves
    public bool turnOnPower = true;
    public bool needSave;

    public bool HasData => data.ID > 0;

    public bool TurnOnPower
    {
        get => turnOnPower;
        set
        {
            value &= !data.isOffByOrder;
            if (turnOnPower == value) return;
            turnOnPower = data.isTurnOn = value;
            SetBuilingByType();
            TurnOnOrOff();
        }
    }

    /// <summary>Loads, places and names the unit.</summary>
    public virtual void Init()
    {
        LoadCurData();
        ID = data.ID;
        if (data.pos.LengthSquared() < 1e-10f) data.pos = Position;
        else Position = data.pos;
        Object.Name = $"{ID}_{index}";
    }

    /// <summary>The power switch has changed.</summary>
    public virtual void TurnOnOrOff() { }

    /// <summary>Refreshes the look.</summary>
    public virtual void SetBuilingByType() { }

    public virtual void DoDestroy() => Object.Destroy();

    /// <summary>The bar over it while somebody works here; none when nobody looks.</summary>
    protected BuildingActionUnit? MakeBar() => MainUIPanel.InstanceOrNull?.CrateBuildingActionMood(this);

    public virtual Vector3 GetWaitPos() => GetRandomPos();

    public virtual Vector3 GetRandomPos() =>
        new(Position.X + Chance.Range(-4f, 4), Position.Y + 0.3f, Chance.Range(0.5f, 2.5f));
}
