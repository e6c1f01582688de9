/*
 * Checks the helpers of MyTool that turn an id or a name into an object on the stage, and how long
 * such objects live. Unknown ids and names give null instead of an exception, which callers have
 * to expect. Effects and sounds are timed by letting the stage run and asking whether the object
 * still exists.
 */
namespace Lamplight.Game.Tests.Common;

/// <summary>Things, effects and sounds that appear by number or name, and go again by themselves.</summary>
public class SpawningTests
{
    /// <summary>
    /// Materials and most goods here share one prefab, while buildings, clients and monsters have
    /// one named after their number. An unknown number gives an empty path, not null.
    /// </summary>
    [Theory]
    [InlineData(-5, "Prefabs/Mat/mat")]
    [InlineData(42, "Prefabs/Mat/mat")]
    [InlineData(150, "Prefabs/Scence/Building/150")]
    [InlineData(3005, "Prefabs/Client/3005")]
    [InlineData(512, "Prefabs/Monster/512")]
    [InlineData(1000, "Prefabs/Item/item")]
    [InlineData(1111, "Prefabs/Item/box")]
    [InlineData(2999, "Prefabs/Item/item")]
    [InlineData(4000, "")]
    public void A_number_names_a_prefab(int id, string path) => Assert.Equal(path, MyTool.GetPrefabPathById(id));

    [Fact]
    public void Goods_and_materials_appear_where_they_are_wanted()
    {
        using var play = Play.InBunker();
        var place = new Vector3(5, 40, 1);
        var item = MyTool.InsNewItem(1020, place)!;
        var material = MyTool.InsNewMat(1, place)!;
        Assert.Equal((1020, 1, HomeFieldManager.Instance.ScenceG), (item.id, material.id, item.Parent));
        Assert.True(Vector3.Distance(place, item.Position) < .01f);
        // A path alone is not enough: 1999 lies between 1000 and 2999, which both lead to the item
        // prefab, yet nothing appears.
        Assert.Null(MyTool.InsNewItem(1999, place));
        Assert.Null(MyTool.InsNewMat(1001, place));
        Assert.Null(MyTool.InsNewObjById(4000, place));
        Assert.Contains("no mat id  1001", play.Stage.Log.Lines);
    }

    [Fact]
    public void Effects_end_when_they_are_over_or_when_it_is_said()
    {
        using var stage = new Stage();
        // The three differ in their interval: left out, the effect ends by itself; 1 stops it
        // after a second; -1 keeps it burning.
        var hit = MyTool.SetVFX(null, VFX.fx_hited, Vector3.Zero, id: 3)!;
        var smoke = MyTool.SetVFX(null, VFX.fx_steam0, Vector3.Zero, interval: 1)!;
        var fire = MyTool.SetVFX(null, VFX.fx_fireOnBody, Vector3.Zero, interval: -1)!;
        Assert.Equal("fx_hited", hit.GetBelow<Effect>()!.use);
        Assert.Null(MyTool.SetVFX(null, "fx_nobodyDrewThis", Vector3.Zero));
        stage.Run(1.2f);
        // Stopping and vanishing are two steps: at 1.2 seconds the smoke has stopped but still
        // exists, and by 4.2 it is gone.
        Assert.True(smoke.Exists() && smoke.Get<Effect>()!.stopped);
        stage.Run(3);
        Assert.False(hit.Exists() || smoke.Exists());
        Assert.True(fire.Exists());
    }

    [Fact]
    public void Sounds_go_when_they_are_over()
    {
        using var stage = new Stage();
        var once = MyTool.SetAudio(Audio.coin, objId: 7)!;
        var loop = MyTool.SetAudio(Audio.radio, isLoop: true)!;
        Assert.Null(MyTool.SetAudio("nobodyPlaysThis"));
        stage.Run(1.5f);
        Assert.Equal((false, true), (once.Exists(), loop.Exists()));
    }
}
