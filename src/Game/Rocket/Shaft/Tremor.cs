namespace Lamplight.Game.Rocket;

/// <summary>What a blast in the shaft does to the bunker: the view shakes, dust falls from ceilings, and somebody has something to say.</summary>
static class Tremor
{
    const int Rooms = 6, Remarks = 3;

    public static void Shake(Vector3 from)
    {
        var chance = Stage.Current.Chance;
        CamContrallor.InstanceOrNull?.ShakeCam();
        foreach (var room in HomeFieldManager.Instance.GetActivedBuildingList().OrderBy(room => Vector3.Distance(room.Position, from)).Take(Rooms))
            MyTool.SetVFX(null, "fx_ceilingFalls", room.Position + new Vector3(chance.Range(-4f, 4), 5.5f, 1));
        var awake = AdminstorManager.Instance.adminstorList.FindAll(person => person.Exists() && person.IsBodyShown);
        if (awake.Count > 0 && chance.Roll(.7f)) chance.Pick(awake).Say($"shaft_bang_{chance.Range(1, Remarks)}");
    }
}
