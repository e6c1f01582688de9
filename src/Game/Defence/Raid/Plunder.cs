namespace Lamplight.Game.Defence;

/// <summary>After a lost raid a band carries off what a factory has made.</summary>
public sealed class Plunder : Script
{
    const int Robbers = 30, WorthTheWay = 30;
    const float Lasts = 25, Grabs = .2f;

    readonly List<Client> band = [];
    readonly Dictionary<int, int> stolen = [];
    Building target = null!;

    static HomeFieldManager Home => HomeFieldManager.Instance;

    /// <summary>They choose a factory whose goods fill a shelf; without any factory they go home.</summary>
    public static Plunder? Begin()
    {
        var game = GameInfo.Instance;
        var factories = Home.GetActivedBuildingList().FindAll(room => room.isFactory && room.data is { hasBuilded: true, isLock: false });
        var rich = factories.FindAll(room => game.wareHouse.warehouseObjDic.Any(
            stock => stock.Value >= WorthTheWay && game.itemDefData.TryGetValue(stock.Key, out var item) && item.building == room.data.ID));
        if (factories.Count == 0) return null;
        var plunder = new SceneObject("plunder", stage: Stage.Current).Add<Plunder>();
        plunder.target = Stage.Current.Chance.Pick(rich.Count > 0 ? rich : factories);
        plunder.Run(plunder.ClientRobAction());
        return plunder;
    }

    IEnumerable<Wait> ClientRobAction()
    {
        for (var i = 0; i < Robbers; i++)
        {
            if (Home.CreatClient(Home.GetSysClientClientId(Chance.Range(0, 3)), null) is not { } robber) continue;
            robber.Position = new Vector3(Chance.Range(15, 39), 30.1f, Chance.Range(0f, 3));
            (robber.isBad, robber.curBuilding) = (true, target);
            robber.TransState(ActionState.goDoBadThing);
            robber.SetMaxSpeed(Chance.Range(5f, 8));
            robber.SetTarget(target.GetRandomPos());
            band.Add(robber);
        }
        Tell("过来一批人，他们要进行抢劫！");
        yield return Seconds(3);
        InfoTipManager.Tell(Text("过来一批人，他们要进行抢劫！"), infoTipType.warning, 7, target.Position);
        CamContrallor.InstanceOrNull?.SliderToPos(target.Position, false);
        for (var until = Now + Lasts; Now < until && target.Exists();)
        {
            foreach (var robber in band)
                if (robber.Exists() && !robber.isDead && Vector3.Distance(robber.Position, target.Position) < 12) Grab(robber);
            yield return Seconds(1);
        }
        Tell("家园被蛮荒土匪洗劫了！");
        foreach (var robber in band)
        {
            if (!robber.Exists() || robber.isDead) continue;
            robber.TransState(ActionState.leave, true);
            robber.SetMaxSpeed(Chance.Range(5f, 8));
            yield return NextFrame;
        }
        if (stolen.Count > 0) InfoTipManager.Tell(string.Join("  ", stolen.Select(loss => $"{GUItool.NameOf(loss.Key)} -{loss.Value}")), infoTipType.warning, 20);
        Object.Destroy();
    }

    void Grab(Client robber)
    {
        robber.mAnimator?.Play("attackAdmin");
        if (Chance.Roll(Grabs) && Home.GetItemFormBuildingByRob(robber, target) is > 0 and var item)
        {
            stolen[item] = stolen.GetValueOrDefault(item) + 1;
            robber.Say(Chance.Roll(.5f) ? "抢啊！" : "好多好吃的！");
        }
        robber.SetTarget(target.GetRandomPos());
    }

    void Tell(string key) => Stage.Messages.Send(Notices.showTip, Text(key));
}
