namespace Lamplight.Game.Buildings;

/// <summary>
/// Now and then says which room stands idle although somebody could work there: a greenhouse without a crop while a crew is
/// free, a factory whose manager has rested enough.
/// </summary>
public sealed class IdleRooms : Manager<IdleRooms>
{
    const float Patience = 30, SecondsBetweenWords = 150;
    const float Rested = .4f; // of full stamina; after that another day of work is no cruelty
    const int FewPotatoes = 60;

    readonly Dictionary<Building, float> idleSince = [];
    Every look = new(5);

    protected override void Update()
    {
        if (!look.Due() || GameInfo.InstanceOrNull is not { isInit: true, InHome: true } || DialogPanel.SomebodyTalks) return;
        foreach (var room in HomeFieldManager.Instance.GetAllBuilding().Where(room => room.data.hasBuilded && !room.data.inUpgrade))
        {
            if (WhatIsMissing(room) is not { } words) idleSince.Remove(room);
            else if (!idleSince.TryGetValue(room, out var since)) idleSince[room] = Now;
            else if (Now - since > Patience)
            {
                idleSince[room] = Now + SecondsBetweenWords;
                InfoTipManager.Warn(words, () => Panels.Open(room.PanelOf(unitClickType.produce) ?? "FactoryPanelB", room));
            }
        }
    }

    /// <summary>None where all is well, or nobody could do anything about it.</summary>
    static string? WhatIsMissing(Building room)
    {
        if (room is Greenhouse and not ScrapFactory)
            return !room.IsBusy && GameInfo.Instance.GetObjStoredNum(1) < FewPotatoes && ProjectTeamManager.Instance.GetIdleTeamCount() > 0
                ? string.Format(Text("idle_greenhouse"), GUItool.RoomInWords(room.ID))
                : null;
        if (!room.isFactory || room.actorList.Count > 0) return null;
        var free = AdminstorManager.Instance.adminstorList.Find(person => person.Exists() && !person.mBuilding.Exists()
            && person.data.ID == room.data.admin && person.data.physicalV > Rested * person.data.GetMaxPhysicalV());
        return free == null ? null : string.Format(Text("idle_factory"), Text(free.data.actorName), GUItool.RoomInWords(room.ID));
    }
}
