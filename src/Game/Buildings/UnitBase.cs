using System.Numerics;
using Lamplight.Engine;
using Lamplight.Game.Common;
using Lamplight.Game.State;

namespace Lamplight.Game.Buildings;

/// <summary>Anything placed that has a record of its own: rooms of the bunker and parts of the rocket.</summary>
public abstract class UnitBase : Script
{
    public int ID;
    public BuildingData data = new();
    public int index; // which of its kind: the cave's number for rooms in caves
    public bool needSave;

    [NotBuilt] public virtual void Init() { }
    [NotBuilt] public virtual Vector3 GetRandomPos() => Position;
    [NotBuilt] public virtual void LoadCurData() { }
    [NotBuilt] public virtual void SaveCurData(int curWeek) { }
}
