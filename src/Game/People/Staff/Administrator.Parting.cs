namespace Lamplight.Game.People;

// Somebody leaves for good.
public partial class Administrator
{
    const int Compensation = 1000;

    public bool wasDismissed; // nobody looks for another one

    /// <summary>The wages that are owed, and something for the trouble.</summary>
    public Price PartingPay => Price.Coins(data.weekSalary + Compensation);

    /// <summary>Without the money nobody goes.</summary>
    public bool BeFired()
    {
        if (!PartingPay.Ask()) return false;
        PartingPay.Pay();
        Notices.ShowTip(DisplayName + Text("失望的离开了！"));
        Say("以后再也别找我了！！！");
        MyTool.SetAudio(Audio.goodBye);
        (data.weekSalary, wasDismissed) = (0, true);
        Quit();
        return true;
    }

    /// <summary>Goes without the wages, and tells others who are owed something.</summary>
    public void LeaveUnpaid()
    {
        Committee.Here?.OnAcceptDemandPay(data.weekSalary, data);
        Say("太伤心了，居然拖欠工资！！！");
        InfoTipManager.Tell(data.actorName + Text("因为欠薪离开。"), infoTipType.warring, seconds: 20);
        Quit();
    }

    /// <summary>Nobody counts on them any more, and they walk out of the gate.</summary>
    public void Quit()
    {
        var home = mBuilding.Exists() ? null : belongHouse; // whoever has a job says goodbye there
        AdminstorManager.Instance.OnSubActor(this);
        home?.LeaveAdmin(this);
    }
}
