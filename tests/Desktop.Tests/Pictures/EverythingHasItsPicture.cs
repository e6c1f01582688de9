/*
 * Checks the game's own drawings against the names that ask for them, in four tests over one
 * shared picture library. The first wants a library without problems. The others gather names from
 * three sources: columns of the tables, lists written out here, and attributes in the XML files of
 * the content and of src/Game. Missing looks up the names of the tables and the lists, while the
 * XML test asks the library itself so that it can report the file too. Each test expects an empty
 * list, so a failure shows the names that lack a drawing.
 */
using System.Text.RegularExpressions;
using Lamplight.Desktop.Pictures;
using Lamplight.Engine.Loading;
using Lamplight.Game.State;

namespace Lamplight.Desktop.Tests.Pictures;

/// <summary>The drawings of the game itself: all can be painted, and nothing the tables name is without one.</summary>
public sealed partial class EverythingHasItsPicture
{
    /// <summary>
    /// The tests run from a build folder somewhere below the repository, so the content is searched
    /// for once, when the class is first used.
    /// </summary>
    static readonly string Content = FindContent();
    /// <summary>
    /// Opened at the first use and then shared by the tests. The store lies under a fixed name in
    /// the temporary folder and is not deleted here, so a later run can take its pictures from
    /// there.
    /// </summary>
    static readonly Lazy<PictureLibrary> Library = new(() =>
        PictureLibrary.Open(Content, Path.Combine(Path.GetTempPath(), "lamplight-test-pictures")));

    static string FindContent()
    {
        // Climbs from the folder of the running tests to the root of the disk, where Parent
        // becomes null. It looks for content/pictures and not just content, so a folder that
        // merely has the name content does not end the search.
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
            if (Directory.Exists(Path.Combine(folder.FullName, "content", "pictures")))
                return Path.Combine(folder.FullName, "content");
        throw new DirectoryNotFoundException("No folder content/pictures above " + AppContext.BaseDirectory);
    }

    /// <summary>
    /// Evaluated lazily: the library is asked when Assert.Empty walks through the result, which
    /// then holds the names without a drawing.
    /// </summary>
    static IEnumerable<string> Missing(IEnumerable<string> names) => names.Where(name => !Library.Value.Find(name).IsDrawn);

    /// <summary>The visitor and the escape pod share this number; the visitor's photograph stands for both.</summary>
    const string Visitor = "200";

    /// <summary>The values of one column.</summary>
    static IEnumerable<string> Column(string table, string column)
    {
        // A table may be spread over several files, whose lines are joined here. Comment lines go
        // first, so that rows[0] is the header of the first file.
        var rows = TableFile.FilesOf(table).SelectMany(file => ContentFolder.Lines("tables", file))
            .Where(line => !line.StartsWith("//")).Select(line => line.Split(',')).ToList();
        // A column that the header lacks gives -1, and reading the first data row then throws, so
        // a misspelt column can't pass as an empty one.
        var index = Array.IndexOf(rows[0], column);
        // Each file may bring its own header. Comparing the first cell with that of the first
        // header drops the repeated ones as well.
        return rows.Where(row => row[0] != rows[0][0]).Select(row => row[index]);
    }

    [Fact]
    public void Every_drawing_can_be_painted() => Assert.Empty(Library.Value.Problems);

    /// <summary>
    /// The third value is put before each cell: with "store_", an itemID of 12 asks for "store_12".
    /// The visitor's number is left out after that step, so a bare 200 is skipped but "store_200"
    /// would still need its drawing.
    /// </summary>
    [Theory]
    [InlineData("matDefData", "ID", "")]
    [InlineData("itemDefData", "ID", "")]
    [InlineData("buildingDefData", "ID", "")]
    [InlineData("buildingDefData", "ID", "guidance/buildingInfo/")]
    [InlineData("skillDefData", "ID", "skillTexture/")]
    [InlineData("setDefData", "ID", "skillTexture/sc_")]
    [InlineData("storeDefData", "itemID", "store_")]
    [InlineData("scienceDefData", "type", "scType_")]
    [InlineData("mapDefData", "areaId", "area_")]
    [InlineData("plotsDefData", "image", "guidance/")]
    public void Every_row_has_a_picture(string table, string column, string before) =>
        Assert.Empty(Missing(Column(table, column).Distinct().Select(value => before + value).Where(name => name != Visitor)));

    /// <summary>
    /// Names are separated by single spaces. A list that goes on in a second string must end the
    /// first with a space, or two names would melt into one that nobody drew.
    /// </summary>
    [Theory]
    [InlineData("coin diamond money zhan oxygen up down info warning star checked add add1 lock circleF friendiness play pause day night exit")]
    [InlineData("waitForOrder waitForEvent warring bigsmile cool cry disappoint drool happy angry sad shocked sick silly sex food "
        + "patrol thief stealing robbing point leader luckPower luckBullet upgrade buildingUpgrade repair plant haverest wasteGas "
        + "work")]
    [InlineData("fine inWind inRain inFlash inSGS inFog inDry inCivilStrife inFamine inPlague")]
    [InlineData("askJob misEvent businessman timeGift relocate randomeEvent admin crew soldier reseach produce mobile_wave")]
    [InlineData("type_world type_food type_drug type_supply type_weapon type_bullet type_equip type_rock type_camp type_factory type_steam power")]
    [InlineData("attack brokenShield bombRange shotNum range cd dizzy through last weaponHp duration killRate hp critRate bloodBack "
        + "gather shield hp2 speed")]
    [InlineData("area_someOne area_box area_beg area_expedition area_caravan area_bigRober area_bigRob area_army area_rober "
        + "area_miniGame area_assisting area_rock area_hide area_unknownArea badCar badCarB animal animalB")]
    [InlineData("tribe_0 tribe_1 tribe_2 tribe_3 tribe_4 superAttr_-1 superAttr_0 superAttr_1 superAttr_2 puke_fangkuai puke_meihua "
        + "puke_hongtao puke_Heitao getGas")]
    [InlineData("UIIcon/soldier UIIcon/crew UIIcon/admin UIIcon/rc UIIcon/powerSub UIIcon/produceEff UIIcon/batchNum "
        + "UIIcon/plantTimeSub UIIcon/powerAdd UIIcon/powerMatSub UIIcon/misTime UIIcon/resetTire UIIcon/actorNum")]
    [InlineData("guidance/clickThief guidance/clickRob guidance/zombie puke/1.1 puke/4.13 puke/back miniGame/miniGame_0 "
        + "miniGame/miniGame_3 miniGame/chip0 miniGame/chip3 luckCoinNum/0 luckCoinNum/9 skillTexture/s1 skillTexture/s7 "
        + "skillTexture/none skillTexture/19")]
    public void Every_sign_the_panels_ask_for_is_drawn(string names) => Assert.Empty(Missing(names.Split(' ')));

    /// <summary>Numbers and rooms are left out: people and rooms are photographed when they are first seen.</summary>
    [Fact]
    public void Every_picture_named_by_a_panel_or_prefab_is_drawn()
    {
        // Panels and prefabs lie in the content as well as beside the code in src/Game, which is
        // reached from the content folder by one step up.
        string[] folders = [Content, Path.Combine(Content, "..", "src", "Game")];
        var unknown = folders.SelectMany(folder => Directory.GetFiles(folder, "*.xml", SearchOption.AllDirectories))
            .SelectMany(PicturesNamedIn)
            .Where(used => !int.TryParse(used.Name, out _) && !Photographed().IsMatch(used.Name) && !Library.Value.Find(used.Name).IsDrawn)
            .Select(used => $"{used.File}: no picture \"{used.Name}\"");
        Assert.Empty(unknown.Distinct());
    }

    /// <summary>A name that the file gives to one of its objects, or the path to one, means that object.</summary>
    static IEnumerable<(string File, string Name)> PicturesNamedIn(string file)
    {
        var text = File.ReadAllText(file);
        // For "panel/ok" the part after the last slash is "ok", and a name="ok" anywhere in the
        // same file removes it from the list. Without a slash LastIndexOf gives -1, so the cut
        // starts at 0 and keeps the whole name.
        return NamedPicture().Matches(text).Select(found => found.Groups[1].Value)
            .Where(name => !text.Contains($"name=\"{name[(name.LastIndexOf('/') + 1)..]}\"")).Select(name => (Path.GetFileName(file), name));
    }

    /// <summary>
    /// Anchored at the start: "room/102" is left out, while a name with room/ further inside is
    /// still checked.
    /// </summary>
    [GeneratedRegex("^(?:room|photo|shadow)/")]
    private static partial Regex Photographed();

    /// <summary>
    /// Group 1 is the text between the quotes, as guidance/zombie in icon="guidance/zombie". An
    /// empty attribute does not match, so it asks for no picture.
    /// </summary>
    [GeneratedRegex("\\b(?:sprite|icon|style)=\"([^\"]+)\"")]
    private static partial Regex NamedPicture();
}
