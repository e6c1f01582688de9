namespace Lamplight.Game.Tests.DataChecks;

/// <summary>
/// Walks through the lessons of the first hour with the stock of a new game: rewards come in, rooms, holes and pure
/// water are paid. Nothing that is gathered on the way counts, but for one batch of scrap that a lesson finishes.
/// </summary>
public sealed class FirstHourCanBePaid : IDataCheck
{
    const int Scrap = 11;
    const int Panels = 1140;

    /// <summary>What a lesson makes the player pay at once: a room or a hole, pure water.</summary>
    static readonly (string Lesson, int Room, bool Dig, int Water)[] Lessons =
    [
        ("firstScrapFactoy", 112, false, 0),
        ("atOnceProduce", 0, false, 5),
        ("drageCave", 0, true, 0),
        ("firstFactory", 102, false, 0),
        ("mulSpeedProduce", 0, true, 5),
        ("addCrew", 0, true, 50),
        ("firstGreenhouse", 108, false, 0),
        ("firstResearch", 111, true, 0),
        ("callAdmin", 0, false, 5),
    ];

    public IEnumerable<string> Problems(ContentFiles content)
    {
        var rooms = content["buildingDefData"];
        var hole = rooms.Find(99)!;
        var stock = new Dictionary<int, int> { [Scrap] = 20, [Panels] = 200, [ObjectIds.Premium] = 0, [ObjectIds.Power] = 15000 };

        foreach (var mission in MainMissions.UpTo(content, "callAdmin"))
        {
            // Missions that ask for a second home of crews or a staff house are paid before their reward.
            if (mission.Text("typeStr") == "createBuilind" && mission["conditionId"] is 125 or 126 && mission.Id != 200)
                Build(rooms.Find(mission["conditionId"])!);

            Add(mission["rewardA"], mission["rewardANum"]);
            foreach (var lesson in Lessons.Where(lesson => lesson.Lesson == mission.Text("flowStep")))
            {
                Add(ObjectIds.Premium, -lesson.Water);
                if (lesson.Lesson == "atOnceProduce") Add(Scrap, content["matDefData"].Find(Scrap)!["batchNum"] * 5 / 6);
                if (lesson.Lesson == "firstResearch") Add(Scrap, -30);
                if (lesson.Dig) Dig();
                if (lesson.Room > 0) Build(rooms.Find(lesson.Room)!);
            }
            foreach (var (id, left) in stock.Where(entry => entry.Value < 0))
            {
                yield return $"{mission.At}: by mission {mission.Id} the player is short of {-left} of {id}";
            }
        }

        void Add(int id, int count) => stock[id] = stock.GetValueOrDefault(id) + count;

        void Build(TableRow room)
        {
            Add(room["buildingMat"], -room["buildingMatNum"]);
            Add(ObjectIds.Power, -room["baseUpgradePower"]);
        }

        void Dig()
        {
            Add(hole["matA"], -hole["baseMatA"]);
            Add(ObjectIds.Power, -hole["baseUpgradePower"]);
        }
    }
}
