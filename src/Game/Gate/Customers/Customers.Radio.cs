namespace Lamplight.Game.Gate;

// The player calls customers by radio. The neighbourhood hears at most six calls in a minute and a half.
public sealed partial class Customers
{
    const int MostCalls = 6, MostRefugees = 20;
    const float CallIsHeard = 90;

    public int callLotsClientNum; // calls that are still being heard

    /// <summary>What a call costs in pure water. The warehouse's own radio takes power instead, a hundred times as much.</summary>
    public static int WaterForCall => Game.ResearchLevel switch { < 5 => 1, < 10 => 2, < 15 => 3, _ => 5 };

    /// <summary>Whether another call would bring anybody; if not, says so. Callers ask before they take a price.</summary>
    public bool CanCallLotsClient()
    {
        if (!HasShops()) return false;
        if (callLotsClientNum < MostCalls) return true;
        Notices.ShowLine("当前区域没有更多顾客！");
        return false;
    }

    bool HasShops()
    {
        if (Home.GetCanDealBuildingList().Count > 0) return true;
        var isFull = Home.GetWarehouseList().Exists(room => room.data.isSale && room.HaveGoodForSale());
        Notices.ShowLine(isFull ? "call_queue_full" : "暂无可以出售货物的仓库！");
        return false;
    }

    /// <summary>Calls a crowd. False when nobody sells anything: then the call costs nothing.</summary>
    /// <param name="isDiamandCall">A paid call brings twice as many.</param>
    public bool AskALotsClientByRadio(bool isDiamandCall)
    {
        if (!HasShops()) return false;
        var shops = Home.GetCanDealBuildingList();
        Run(LotsClientAction());
        var callers = CustomersPerCall * (isDiamandCall ? 2 : 1);
        for (var i = 0; i < callers; i++) Run(CrateSysClientAgain(Chance.Pick(shops), -1, true));
        ShowCall(HasBadWeather ? string.Format(Text("call_in_weather"), callers) : "");
        Deeds.Tell(Deed.CalledByRadio);
        SendRefugeesShopping(shops);
        return true;
    }

    public static int CustomersPerCall => HomeWeatherManager.InstanceOrNull?.GetCallClientNum() ?? 10;

    void SendRefugeesShopping(List<Building> shops)
    {
        var sent = 0;
        foreach (var room in Home.GetAllBuilding())
        {
            if (sent >= MostRefugees) return;
            if (room.outsideAsylumA is { } leader && leader.Exists()) sent += leader.GoSendCrewToBuy(Chance.Pick(shops));
        }
    }

    public IEnumerable<Wait> LotsClientAction()
    {
        callLotsClientNum++;
        yield return Seconds(CallIsHeard);
        callLotsClientNum--;
    }

    internal void ComeForWaiting() => Run(CallWaiterClients());

    /// <summary>Customers who have waited for the player's return: up to three crowds, one for each half hour.</summary>
    public IEnumerable<Wait> CallWaiterClients()
    {
        const int halfHour = 1800;
        var away = TimeAway.Seconds(Stage);
        if (away <= halfHour) yield break;
        var crowds = Math.Min((away - halfHour) / halfHour + 1, 3);
        for (var crowd = 0; crowd < crowds; crowd++)
        {
            yield return Seconds(1);
            Run(LotsClientAction());
            if (Home.GetWarehouseList() is not { Count: > 0 } warehouses) continue;
            for (var i = 0; i < 2 * CustomersPerCall; i++) Run(CrateSysClientAgain(Chance.Pick(warehouses), -1, true));
        }
        InfoTipManager.Tell(Text("你终于回来了，等待的人们飞奔而来"), infoTipType.gather, seconds: 20,
            (Home.researchCenter.Exists() ? Home.researchCenter : (Script)Home).Position);
    }

    internal void ShowCall(string howMany = "")
    {
        Notices.ShowTip(Text("呼叫顾客信息发送成功！") + howMany);
        MyTool.SetAudio(Audio.radio);
        if (Game.battery is { } turret && turret.Exists()) turret.OnSendRadioMes();
    }
}
