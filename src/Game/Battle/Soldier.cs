namespace Lamplight.Game.Battle;

/// <summary>A soldier of the camp.</summary>
public class Soldier : ActorBase
{
    protected override string[] SmallTalk => Barks.InCamp;

    [NotBuilt] public void InitSoldierDataByDef() { }
}
