/*
 * Fills a house with five made-up managers and puts them into the shared AdminstorManager list,
 * where panels such as CharacterPanel look for people. MoveIn picks the extremes, Person builds
 * each one, and RoomOf supplies a workplace for the two who have a job.
 */
namespace Lamplight.Game.People;

/// <summary>Managers of all sorts, for panels that are looked at alone: fresh and tired, gifted and hopeless, with names as short and as long as they may be.</summary>
static class StaffSample
{
    public static void MoveIn(Building house)
    {
        Person(house, 902, "阿福", 1, 9, 940, 380);
        // The room is assigned afterwards because Person hands everybody back without one.
        Person(house, 904, "Featherstonehaugh-Jo", 2, 14, 210, 20).mBuilding = RoomOf(house, Ids.bulletFactoryID);
        Person(house, 905, "十三号避难所的最后一位药剂师老赵", 0, 2, 1000, 0);
        Person(house, 903, "Jo", 1, 6, 620, 99).mBuilding = RoomOf(house, Ids.energyFactoryID);
        Person(house, 908, "Ida", 0, 0, 40, 5);
    }

    static Building RoomOf(Building house, int id)
    {
        // A bare building with an ID and fresh data is enough to count as a workplace; it is left
        // disabled.
        var room = new SceneObject("room", stage: house.Stage).Add<Building>();
        (room.ID, room.data, room.Enabled) = (id, new BuildingData { ID = id }, false);
        return room;
    }

    /// <summary>
    /// The other figures are derived from step and level. Level 14 gives 14, 7 and 4 for the three
    /// skills, a salary of 1400 and an age of 62; step 2 gives the talents 2, 1 and 0.
    /// </summary>
    static Administrator Person(Building house, int kind, string name, int step, int level, int stamina, int exp)
    {
        var person = (Administrator)SampleRoom.Hire(house, kind);
        var data = person.data;
        (data.actorName, data.step, data.physicalV, data.exp) = (name, step, stamina, exp);
        (data.produceV, data.persistence, data.reseachV, data.superAttrList) = (level, level / 2, level / 3, [step, step / 2, 0]);
        (data.inBateryTime, data.workedTime) = (2600, 1900);
        (data.defWeekSalary, data.age, data.foodPoint, data.oxygenPoint) = (700 + 50 * level, 20 + 3 * level, 460, 30);
        data.attrList = [attrType.exp_7, attrType.organ_2, attrType.character_5, attrType.exp_9];
        (person.mBuilding, data.curRestV) = (null, 400);
        // Nothing checks for duplicates, so a second MoveIn adds five more.
        AdminstorManager.Instance.adminstorList.Add(person);
        return person;
    }
}
