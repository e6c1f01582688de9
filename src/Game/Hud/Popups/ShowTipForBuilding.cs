/*
 * Announces a raised room with its gains, or, at level 0, that the room now takes orders.
 * FlashData fills the card before it runs Show, which later destroys it. Gains yields one block of
 * text for each kind of improvement, and Fill joins them with line breaks.
 */
namespace Lamplight.Game.Hud;

/// <summary>A room was raised, and what is better now; or it takes orders from today on.</summary>
public sealed class ShowTipForBuilding : HomePopup
{
    const int ItemsALine = 2;

    public Sprite buildingIcon = null!;
    public Label title = null!, name = null!, attrV = null!;

    bool isRoutine;

    /// <summary>Who has raised many rooms needs no long ceremony.</summary>
    protected override bool EndsWithTap => isRoutine;

    public void FlashData(Building building)
    {
        Fill(building);
        Run(Show(stays: 3, sound: Audio.upgradeBuilding));
    }

    void Fill(Building building)
    {
        var data = building.data;
        // Level 5 still stays its full time; from level 6 on a tap ends it.
        isRoutine = data.level > 5;
        buildingIcon.sprite = HandBookInfoWin.PictureOf(data.ID);
        title.text = Text(data.level > 0 ? "buildingUpgrade" : "room_obeys");
        name.text = GUItool.NameOf(data.ID);
        attrV.text = data.level > 0 ? string.Join("\n", Gains(building)) : Text("room_obeys_how");
    }

    /// <summary>
    /// The level line always comes first; the others appear only if they have something to say, so
    /// no empty lines arise.
    /// </summary>
    static IEnumerable<string> Gains(Building building)
    {
        var (data, game) = (building.data, GameInfo.Instance);
        yield return $"{Text("当前等级")}  {GUItool.Level(data.level)}";
        if (data.ID == Ids.reseachCenterID)
        {
            yield return $"{Text("所有建筑可升级到")}{GUItool.Level(data.level)}";
            var sciences = ResearchSign.OpenedAt(data.level).Select(ResearchSign.NameOf).ToArray();
            if (sciences.Length > 0) yield return $"{Tones.InAmber(Text("screen_opens"))}\n{Lines(sciences)}";
        }
        if (building.LevelGain() is not "" and var gain) yield return gain;
        if (building.isFactory)
        {
            // Only goods whose activeLevel equals the new level count, so those opened earlier
            // aren't announced again.
            var goods = game.itemDefData.Values.Where(item => item.building == data.ID && item.activeLevel == data.level)
                .Select(item => GUItool.NameOf(item.ID)).ToArray();
            if (goods.Length > 0) yield return $"{Tones.InAmber(Text("解锁物件"))}\n{Lines(goods)}";
        }
    }

    /// <summary>
    /// Five names become three lines, of two, two and one.
    /// </summary>
    static string Lines(string[] names) =>
        string.Join("\n", names.Chunk(ItemsALine).Select(line => string.Join(" · ", line)));
}
