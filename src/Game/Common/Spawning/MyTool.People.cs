namespace Lamplight.Game.Common;

// Somebody who walks about, made from a record.
public static partial class MyTool
{
    const int FirstTrade = 901, LastTrade = 908, LastResident = 999;

    /// <summary>The person of this record, ready to walk; none when there is no such kind.</summary>
    public static SceneObject? InsNewActor(ActorData data)
    {
        // A resident without a trade, and a look of its own, gets one of those that there are.
        if (data.ID is Ids.keeperID or > Ids.caretakerID and <= LastResident) data.ID = Stage.Current.Chance.Range(FirstTrade, LastTrade);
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
