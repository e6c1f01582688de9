namespace Lamplight.Game.Battle;

/// <summary>A soldier of the camp.</summary>
public class Soldier : ActorBase
{
    [NotBuilt] public void InitSoldierDataByDef() { }
}
