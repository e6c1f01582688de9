namespace Lamplight.Game.Common;

/// <summary>Makes people, rooms and goods by their number, and other helpers that everybody uses.</summary>
public static partial class MyTool
{
    /// <summary>Which numbers lie in which folder of prefabs; goods and materials share one prefab each.</summary>
    static readonly (int First, int Last, string Path)[] Prefabs =
    [
        (int.MinValue, 99, "Prefabs/Mat/mat"),
        (100, 199, "Prefabs/Scence/Building/{0}"),
        (200, 499, "Prefabs/Client/{0}"),
        (500, 699, "Prefabs/Monster/{0}"),
        (700, 799, "Prefabs/Solider/{0}"),
        (800, 899, "Prefabs/Hero/{0}"),
        (900, 999, "Prefabs/Actor/{0}"),
        (1111, 1111, "Prefabs/Item/box"),
        (1000, 2999, "Prefabs/Item/item"),
        (3000, 3999, "Prefabs/Client/{0}"),
    ];

    /// <summary>The prefab of a thing, a room or a person; empty for numbers that stand for nothing in the world.</summary>
    public static string GetPrefabPathById(int id)
    {
        var row = Array.Find(Prefabs, row => id >= row.First && id <= row.Last);
        return row.Path == null ? "" : string.Format(row.Path, id);
    }

    /// <summary>Whatever bears this number, at a place of the world and without a parent.</summary>
    public static SceneObject? InsNewObjById(int id, Vector3 pos)
    {
        var thing = Stage.Current.Resources.Make(GetPrefabPathById(id));
        if (thing == null) Stage.Current.Log.Write($"has no prefab for id {id}");
        else thing.WorldPosition = pos;
        return thing;
    }

    /// <summary>Goods that lie or fly about.</summary>
    public static ItemAction? InsNewItem(int itemId, Vector3 pos)
    {
        if (!GameInfo.Instance.itemDefData.TryGetValue(itemId, out var row))
        {
            Stage.Current.Log.Write($"{itemId} no itemData {itemId}");
            return null;
        }
        if (MakePickup<ItemAction>(itemId, pos, InHome ? HomeThings : FieldThings) is not { } item) return null;
        item.FlashData(new ItemData(row));
        return item;
    }

    /// <summary>Material that lies or flies about.</summary>
    public static MatAction? InsNewMat(int objId, Vector3 pos)
    {
        if (objId > 999 || !GameInfo.Instance.matDefData.TryGetValue(objId, out var row))
        {
            Stage.Current.Log.Write($"no mat id  {objId}");
            return null;
        }
        if (MakePickup<MatAction>(0, pos, InHome ? HomeThings : FieldThings) is not { } mat) return null;
        mat.FlashData(row.Clone());
        return mat;
    }

    /// <summary>A piece of a broken wall.</summary>
    public static MatAction? InsBuildingParts(Vector3 pos)
    {
        if (MakePickup<MatAction>(0, pos, FieldThings) is not { } part) return null;
        var size = Stage.Current.Chance.Range(.5f, .8f);
        part.Object.Scale = new Vector3(size, size, .05f);
        part.FlashData(Stage.Current.Chance.Range(500, 509));
        return part;
    }

    /// <summary>The player looks at the bunker, or there is no game yet.</summary>
    public static bool InHome => GameInfo.InstanceOrNull?.InHome ?? true;

    static SceneObject? HomeThings => HomeFieldManager.InstanceOrNull?.ScenceG;
    static SceneObject? FieldThings => BattleFieldManager.InstanceOrNull?.ScenceG;

    /// <summary>It falls turned anyhow, and goes on turning.</summary>
    static T? MakePickup<T>(int id, Vector3 pos, SceneObject? parent) where T : Script
    {
        if (InsNewObjById(id, pos) is not { } thing) return null;
        thing.SetParent(parent);
        var chance = Stage.Current.Chance;
        thing.Angles = new Vector3(0, 0, chance.Range(0, 359));
        thing.Get<Body>()?.Spin = new Vector3(0, 0, chance.Range(-90, 89));
        return thing.Get<T>();
    }
}
