/*
 * Fills a mission card from a fixed table and the numbers its caller passes, without a squad card
 * behind it. Show looks the trip up by what it brings, multiplies its figures by the number of
 * members, and gives the start button conditions that compare stock with need.
 */
namespace Lamplight.Game.Army;

public sealed partial class CampTeamActionDetailUnit
{
    /// <summary>
    /// The key is the outputId, with -1 for a trip that brings nothing. Show indexes the table
    /// directly, so an id without a row throws.
    /// </summary>
    static readonly Dictionary<int, (int Supply, float Each, int Output)> Trips = new()
    {
        [-1] = (1000, 3, 0), [21] = (1001, 1, 8), [22] = (1083, 1.5f, 6), [23] = (1066, 1, 7), [94] = (1067, .5f, 2),
    };

    internal void Show(int type, int outputId, int exp, ProjectTeamData team)
    {
        (this.type, this.outputId) = (type, outputId);
        var (members, trip) = (team.actorDateStampList.Count, Trips[outputId]);
        actionIcon.sprite = type switch { 15 => "patrol", 16 => "battle", _ => "scan" };
        actionName.text = outputId > 0 ? $"{Text($"soldierMisType_{type}")}: {Text(outputId.ToString())}" : Text($"soldierMisType_{type}");
        outputIcon.Object.Parent!.Active = outputId > 0;
        (outputIcon.sprite, outputV.text) = (outputId.ToString(), "+" + ADay(trip.Output * members));
        // The cast drops the fraction: seven members at 1.5 each make 10.5 and need 10.
        var (need, stock) = ((int)(members * trip.Each), Price.StockOf(trip.Supply));
        (usedItemIcon.sprite, usedNum.text) = (trip.Supply.ToString(), $"{stock}/{need}");
        usedNum.colour = stock < need ? Tones.Bad : Tones.Text;
        expV.text = "+" + ADay(exp);
        starBut.Enabled = () => stock >= need;
        starBut.Why = () => Text("lackMat");
    }
}
