namespace Lamplight.Game.World;

/// <summary>
/// Where many have met, the words below them would lie on one another: those farther south give way
/// southwards. Places keep theirs.
/// </summary>
public sealed class MapWords : Script
{
    const float Letter = .75f, Margin = 1.5f, Line = 2; // with the plate, in heights of a letter

    /// <summary>Nearer to the eye than the signs on the ground, and yet in the same place of the picture.</summary>
    static readonly Vector3 OverSigns = new(0, 6, -6 * .65f);

    readonly List<Area> taken = [];

    protected override void LateUpdate()
    {
        taken.Clear();
        foreach (var unit in WorldScenceManager.Instance.Units.OrderByDescending(unit => unit is IMapPlace).ThenByDescending(unit => unit.Position.Z))
            foreach (var words in unit.Object.All<Text3D>().Where(words => words.Object.IsShown).Take(unit is IMapPlace ? int.MaxValue : 1))
                Place(words, givesWay: unit is not IMapPlace);
    }

    void Place(Text3D words, bool givesWay)
    {
        var block = words.Object.Parent!;
        if (givesWay) block.Position = OverSigns;
        var letter = words.size * words.Object.WorldScale.Y;
        var at = words.Object.WorldPosition;
        var place = Area.Around(new Vector2(at.X, at.Z), new Vector2(words.text.Length * Letter + Margin, Line) * letter);
        while (givesWay && taken.FindIndex(other => !other.Within(place).IsEmpty) is >= 0 and var covered)
        {
            var lower = new Vector2(0, place.High.Y - taken[covered].Low.Y + .01f);
            place = new Area(place.Low - lower, place.High - lower);
            block.Position -= new Vector3(0, 0, lower.Y);
        }
        taken.Add(place);
    }
}
