/*
 * Fills a hook and its cards from fixed rows, without asking Overview or the game's state. The
 * type picks both the title and the rows, and each row goes to the unit at the same index through
 * that unit's own ShowSample.
 */
namespace Lamplight.Game.Hud;

public sealed partial class TopUnitTitle
{
    static readonly (string Icon, string Count, string Tip)[] Titles =
        [("admin", "5/8", "overview_people"), ("crew", "2/4", "overview_crews"), ("soldier", "1/3", "overview_armies"), ("1000", "518", "overview_stocks")];

    public void ShowSample(bool isOpen)
    {
        // Throws for a type outside 0 to 3, so the default arm below only ever serves 3.
        var title = Titles[type];
        (sign.sprite, num.text, detailBut.tip, detailBut.selected) = (title.Icon, title.Count, title.Tip, isOpen);
        arrow.Object.Angles = new(0, 0, isOpen ? 180 : 90);
        detailG.Active = isOpen;
        (string Name, string Info, string Last, int Tone)[] rows = type switch
        {
            0 => [(Text("overview_fresh"), "4/5", "", 0), (Text("overview_tired"), "1/2", "", 1), (Text("overview_spent"), "0/1", "", 2)],
            1 => [(Text("484"), Text("doBuilding"), "", 1), (Text("480"), Text("doPlant"), "", 1), (Text("482"), Text("idle"), "", 0), (Text("486"), Text("idle"), "", 0)],
            2 => [(Text("710"), Text("soldierMisType_15"), "4m", 1), (Text("703"), Text("idle"), "", 0), (Text("700"), Text("idle"), "", 0)],
            _ => [(Text("1000"), "518", Days(4.2f), 0), (Text("11"), "1.2K", Days(.4f), 2), (Text("1"), "340", Days(1.6f), 1), (Text("1130"), "46", "--", 0)],
        };
        foreach (var (i, unit) in unitList.Index())
        {
            // Units beyond the rows are hidden, not removed: type 2 has three rows, so units 0 to
            // 2 show and the rest vanish.
            unit.Object.Active = i < rows.Length;
            if (i < rows.Length) unit.ShowSample(rows[i].Name, rows[i].Info, rows[i].Last, rows[i].Tone);
        }
    }
}
