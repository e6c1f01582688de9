/*
 * Lays out one chapter of the handbook from fixed lists of ids, without asking Chapter whom the
 * Keeper has met. ShowSample takes the ids of sampleChapter, counts some of them as met by their
 * place in the list, and gives each to a HandbookUnit with the keys from PictureOf and NameOf.
 * sampleChapter must be set before that and be a key of Samples, or the lookup throws.
 */
namespace Lamplight.Game.Tutorial;

public sealed partial class IllustratedHandbookPanel : IHasSample
{
    /// <summary>Which chapter the sample opens.</summary>
    public string sampleChapter = "monster";

    static readonly Dictionary<string, int[]> Samples = new()
    {
        ["hero"] = [800, 801, 802, 803, 804, 805, 806, 807, 808, 809, 810],
        ["adim"] = [900, 901, 902, 903, 904, 905, 906, 907, 908, 909, 921, 922, 923, 924, 925, 926, 928, 931, 932, 933],
        ["client"] = [200, 210, 212, 220, 230, 240, 241, 250, 260, 270, 280, 290, 291, 300, 310, 320, 330, 340, 341, 350],
        ["monster"] = [500, 501, 502, 504, 506, 507, 508, 509, 510, 511, 512, 514, 515, 516, 517, 518, 522, 540, 550, 560, 570],
        ["building"] = [100, 101, 102, 103, 104, 105, 106, 107, 108, 109, 110, 111, 112, 113, 125, 126, 130],
        ["weapon"] = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14],
        ["item"] = [1000, 1001, 1002, 1004, 1008, 1020, 1041, 1045, 1060, 1080, 1130, 1140, 1160, 26, 27, 28, 29],
        ["plots"] = [151, 152, 153, 154, 155, 156, 157, 158, 159, 160, 161, 171, 172, 173, 174, 175],
    };

    void IHasSample.ShowSample()
    {
        HideOrShow(true);
        var ids = Samples[sampleChapter];
        // Goes by position, not id: of the eleven heroes, places 3, 5 and 8 stay unmet, so the
        // count reads 8/11.
        var known = ids.Where((_, i) => sampleChapter == "building" || i % 5 != 3 && i % 7 != 5).ToHashSet();
        foreach (var chapter in chapters) chapter.on = chapter.Object.Name == sampleChapter;
        title.text = Text(sampleChapter == "plots" ? "handbook_plots" : sampleChapter);
        (tip.text, margin.text) = (Text("handbookTip_" + sampleChapter), Text("margin_" + sampleChapter));
        count.text = $"{known.Count}/{ids.Length}";
        // Only "building" gets here complete, since place 3 is unmet in the other lists.
        whole.Active = known.Count == ids.Length;
        var areWide = sampleChapter is "building" or "plots";
        (uiUnitBG.columns, uiUnitBG.cell) = areWide ? (3, "Tutorial/Handbook/HandbookRoom") : (uiUnitBG.columns, uiUnitBG.cell);
        // Unmet items share eight texts: 1130 % 8 is 2, which the unit turns into "unmet_item_2".
        uiUnitBG.Fill(ids, (HandbookUnit unit, int id) => unit.ShowSample(id, known.Contains(id), PictureOf(id), NameOf(id), sampleChapter switch { "weapon" => "weapon_" + id, "item" => "item_" + id % 8, _ => id.ToString() }));
    }

    string PictureOf(int id) => sampleChapter switch { "building" or "plots" => HandBookInfoWin.PictureOf(id), "weapon" => "skillTexture/" + id, _ => id.ToString() };
    string NameOf(int id) => sampleChapter switch { "weapon" => "weapon_" + id, "plots" => "plots_" + id, _ => id.ToString() };
}
