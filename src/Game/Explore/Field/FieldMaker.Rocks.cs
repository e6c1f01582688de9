namespace Lamplight.Game.Explore;

// Rocks stand in rows of three, one for each quarter of the field at most, with some more beside them.
public sealed partial class FieldMaker
{
    const int Quarters = 4, InRow = 3, Width = 4, Height = 5;
    const float Gap = .1f, Half = .5f;

    static readonly Vector2[] Corners = [new(0, 2), new(4, 0), new(0, 7), new(4, 5)];

    /// <summary>Drawn again until there is a way through.</summary>
    void PlaceRocks(FieldGround ground)
    {
        do
        {
            foreach (var cell in ground.unitList) cell.eventData = null;
            var quarters = Corners.ToArray();
            chance.Shuffle(quarters);
            foreach (var corner in quarters.Take(chance.Range(1, Quarters))) PlaceRow(ground, corner);
        }
        while (!ground.CanBeCrossed());
    }

    void PlaceRow(FieldGround ground, Vector2 corner)
    {
        var isAcross = chance.Roll(Half);
        var (along, aside) = isAcross ? (Vector2.UnitX, Vector2.UnitY) : (Vector2.UnitY, Vector2.UnitX);
        var first = corner + (isAcross
            ? new Vector2(chance.Range(0, 2), chance.Range(0, Height - 1))
            : new Vector2(chance.Range(0, Width - 1), chance.Range(0, 1)));
        var more = chance.Range(0, 2);
        for (var i = 0; i < InRow; i++)
        {
            if (i == 1 && chance.Roll(Gap)) continue;
            var place = first + i * along;
            Put(place);
            if (more-- > 0 && chance.Roll(Half)) PutBeside(place + (chance.Roll(Half) ? aside : -aside));
        }

        // Inside of the quarter, so that two rows don't grow together.
        void PutBeside(Vector2 place)
        {
            var inside = place - corner;
            if (isAcross ? inside.Y is > 0 and < Height - 1 : inside.X is > 0 and < Height) Put(place);
        }

        void Put(Vector2 place)
        {
            if (ground.At((int)place.X, (int)place.Y) is { isEnter: false, isExit: false, nearExit: false } cell)
                cell.eventData = new ExploreEventData(exploreEventType.rock);
        }
    }
}
