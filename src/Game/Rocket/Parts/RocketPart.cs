namespace Lamplight.Game.Rocket;

/// <summary>A part of the Ember. It can be used once the boulders above it are gone, and lacks three components.</summary>
public partial class RocketPart : UnitBase, ITapped
{
    public const int EscapePod = 200, ControlRoom = 201, Archive = 202, PassengerDeck = 203, Hold = 204, Tanks = 205, Engine = 206;

    Every second = new(1);
    bool preIsActive; // the player knows that it can be reached

    public override void Init()
    {
        base.Init();
        preIsActive = CanShowUI();
        InitLights();
        Run(CallAgain());
    }

    /// <summary>Those who hadn't paid yet when the game was left, or when a raid turned everybody back, set out again.</summary>
    IEnumerable<Wait> CallAgain()
    {
        while (true)
        {
            yield return Until(() => GameInfo.Instance.isInit && HomeBattle.InstanceOrNull is not { IsFought: true });
            var missing = data.calledGuests - Visitors.Instance.allClientsList
                .Count(guest => guest.Lives() && guest.rocketPart == this && guest.team == null && !IsOnTheWayHome(guest));
            if (missing > 0) RocketGuests.AskLotsClientToRocketByRadio(this, missing);
            yield return Until(() => HomeBattle.InstanceOrNull is { IsFought: true });
        }
    }

    /// <summary>Each part further down puts up with one more boulder.</summary>
    public bool CanShowUI() => ID - EscapePod >= RocketManager.Instance.stoneManager.CountAbove(Position.Y - 1);

    /// <summary>What it draws in a day.</summary>
    public int Power => data.GetCurDefPower(false);

    protected override void Update()
    {
        if (HasData && second.Due() && !GameInfo.BunkerRests) UpdateFunction();
    }

    /// <summary>One second has passed.</summary>
    public virtual void UpdateFunction()
    {
        if (preIsActive || !CanShowUI()) return;
        preIsActive = true;
        var news = (ID == EscapePod ? GUItool.NameOf(499) : GUItool.NameOf(ID)) + Text("激活"); // 200 is a traveller's name
        InfoTipManager.Tell(news, infoTipType.gather);
        Notices.ShowLine(news);
        Unwrap();
    }

    /// <summary>A new week begins.</summary>
    public virtual void ResetWeekProfit()
    {
        if (data.weekProfitV < 1) return;
        (data.weekProfitV, needSave) = (0, true);
    }

    void ITapped.OnTapped() => OnClick();

    /// <summary>Opens its window, or says why not.</summary>
    public void OnClick()
    {
        if (WhyClosed() is { } reason) Notices.ShowLine(Text(reason));
        else RocketPanel.Of(ID)?.FlashData();
    }

    /// <summary>What keeps its window shut, as the key of a warning.</summary>
    public virtual string? WhyClosed() =>
        !CanShowUI() ? "当前部件周围还有巨石未清理，不能交互"
        : inBuilding ? "建筑在维护中！"
        : ID == EscapePod ? "逃生舱，暂无交互。"
        : null;

    /// <summary>Calls guests over the radio for whom the player has paid.</summary>
    public void CallGuests(int num)
    {
        (data.calledGuests, needSave) = (data.calledGuests + num, true);
        RocketGuests.AskLotsClientToRocketByRadio(this, num);
    }

    /// <summary>On the landing before the door.</summary>
    public override Vector3 GetRandomPos() => Position + new Vector3(Chance.Range(-12f, -7), .1f, Chance.Range(-.5f, .8f));

    /// <summary>A guest stands at the door. <see cref="CountOff"/> tells when the visit has brought what it can.</summary>
    public virtual void OnActorReched(Client actor) { }

    /// <summary>This guest has paid, was refused or has found no place, and isn't called again.</summary>
    protected void CountOff(Client guest)
    {
        guest.rocketPart = null;
        (data.calledGuests, needSave) = (Math.Max(0, data.calledGuests - 1), true);
    }

    protected static bool IsOnTheWayHome(Client guest) => guest.actionState is ActionState.leave or ActionState.escape;

    /// <summary>What a guest pays here.</summary>
    public virtual int GetOriPriceV() => 0;

    /// <summary>What guests really pay of the full price; a fifth more for something of which the papers have written.</summary>
    protected static int GuestPrice(float rate, int research, int full)
    {
        const float famous = 1.2f;
        return (int)MathF.Round(full * rate * (GameInfo.Instance.researchCenter?.ItemIsActived(research) == true ? famous : 1));
    }
}
