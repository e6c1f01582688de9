namespace Lamplight.Game.Common;

// Somebody who walks about, made from a record.
public static partial class MyTool
{
    /// <summary>The looks among which a resident without one of its own gets its own.</summary>
    static readonly int[] ActorIds = [902, 903, 904, 905, 906, 908];
    const int FirstResident = 900, LastResident = 999;

    /// <summary>The person of this record, ready to walk; none when there is no such kind.</summary>
    public static SceneObject? InsNewActor(ActorData data)
    {
        if (data.ID is >= FirstResident and <= LastResident and not Ids.caretakerID && !ActorIds.Contains(data.ID))
            data.ID = Stage.Current.Chance.Pick(ActorIds);
        if (InsNewObjById(data.ID, data.pos) is not { } thing)
        {
            Stage.Current.Log.Write($" 新建物体失败    {data.ID}");
            return null;
        }
        thing.SetParent(InHome ? HomeFieldManager.InstanceOrNull?.actorG : BattleFieldManager.InstanceOrNull?.actorG);
        thing.WorldPosition = data.pos;
        if (thing.GetBelow<ActorBase>() is { } actor)
        {
            actor.data = data;
            actor.Init();
        }
        return thing;
    }
}
