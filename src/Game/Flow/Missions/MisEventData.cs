namespace Lamplight.Game.Flow;

/// <summary>A scene that a mission plays when its reward is taken.</summary>
public sealed partial class MisEventData
{
    public int ID;
    public string misEvent = ""; // the name by which missions call it
    public int actorId;
    public string actorName = "";
    public int begObjId, begObjNum;
    public string chatListStr = ""; // lines separated by "|"
    public List<ChatData> chatList = [];
    public int giftId;

    public void Init() => chatList = GetChtaList();

    public List<ChatData> GetChtaList() =>
        [.. chatListStr.Split('|', StringSplitOptions.RemoveEmptyEntries)
            .Select(line => new ChatData(actorId, line) { actorName = actorName })];
}
