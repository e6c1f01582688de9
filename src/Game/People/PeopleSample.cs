namespace Lamplight.Game.People;

/// <summary>
/// Puts people before the viewer, each with a state and something over its head: "200 waitForOrder 1000" wants a thing,
/// "904 inAdmin cool" shows a mood, "484 idle 让开" says something. "./play --look people" has some of each.
/// </summary>
public sealed class PeopleSample : Script, IHasSample
{
    public List<string> people = [];
    public float apart = 1.3f;

    public void ShowSample() => Run(Show());

    IEnumerable<Wait> Show()
    {
        yield return Until(() => GameInfo.InstanceOrNull is { loadDefDataTable: true });
        if (MainUIPanel.InstanceOrNull == null) Stage.Resources.Make("Hud/MainUIPanel");
        yield return Seconds(0.3f);
        GameInfo.Instance.wareHouse.warehouseObjDic[1000] = 50;
        for (var i = 0; i < people.Count; i++) Place(people[i].Split(' ', 3), Position + new Vector3(i * apart, 0, 0));
    }

    static void Place(string[] wish, Vector3 at)
    {
        var id = int.Parse(wish[0]);
        var table = ActorData.IsStaff(id) ? GameInfo.Instance.adminDefData : GameInfo.Instance.clientDefData;
        var record = table[id].Clone();
        (record.pos, record.physicalV) = (at, 700);
        if (MyTool.InsNewActor(record)?.Get<ActorBase>() is not { } person) return;
        person.StandStill();
        person.actionState = Enum.Parse<ActionState>(wish[1]);
        person.needShakeAsMood = false;
        if (person is Client client) client.waitRefTime = float.MaxValue; // or it would leave for want of a room
        if (wish.Length < 3) return;
        if (Enum.TryParse<Mood>(wish[2], out var mood) && !char.IsDigit(wish[2][0])) person.ShowMood(mood);
        else
        {
            person.curOrder = new OrderData { itemId = 1000, num = at.X > 0 ? 5 : 1 };
            person.ShowMood(wish[2], char.IsDigit(wish[2][0]) ? Mood.waitForOrder : Mood.none);
        }
    }
}
