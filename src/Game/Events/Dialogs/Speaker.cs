namespace Lamplight.Game.Events;

/// <summary>How the speaker of a line is presented: face, name, and what it does in the bunker.</summary>
readonly struct Speaker
{
    const int FirstFarNumber = 1001; // from here on numbers repeat the people below

    static readonly Dictionary<int, string> Offices = new() { [Ids.keeperID] = "炮台指挥官", [Ids.caretakerID] = "电厂管理员", [908] = "种植场理员" };

    public string Icon { get; }
    public string Name { get; }
    public string Title { get; } = "";

    /// <param name="line">What is said.</param>
    /// <param name="names">Strangers get a name once and keep it to the end of the conversation.</param>
    public Speaker(ChatData line, Dictionary<int, string> names)
    {
        var (id, name) = (line.actorData.ID, line.actorData.actorName);
        Icon = $"actor/{(id < FirstFarNumber ? line.actorData.GetLook() : id % 1000)}";
        var office = Offices.GetValueOrDefault(id);
        if (name is { Length: > 0 })
        {
            Name = Text(name);
            if (ActorData.IsHero(id)) office = "冒险者";
            else if (ActorData.IsStaff(id)) office ??= $"{ActorData.RoomOfTrade(id)}";
        }
        else if (line.actorName is { Length: > 0 })
        {
            Name = Text(line.actorName);
        }
        else
        {
            if (!names.TryGetValue(id, out var stranger)) names[id] = stranger = ActorAttrManager.GetActorName(id);
            Name = stranger;
        }
        if (office != null) Title = $"({Text(office)})";
    }
}
