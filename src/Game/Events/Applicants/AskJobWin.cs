namespace Lamplight.Game.Events;

/// <summary>Somebody asks for work: who they are, what they are good at and what they cost. Others who wait have a tab each.</summary>
public sealed class AskJobWin : Script
{
    const int MostTabs = 10, Crowd = 3;

    public Grid tabs = null!;
    public Button agreeBut = null!, refuseBut = null!, neverMetBut = null!;
    public PersonHead head = null!;
    public PersonFacts facts = null!;
    public Label waitTime = null!, crewNote = null!, home = null!, payrollV = null!;
    public SceneObject adminG = null!, payroll = null!;
    public List<PersonTalent> attrVList = [];

    public EventData? eventData; // the applicant on show
    public List<ActorBase> actorList = []; // who waits for an answer

    Every refresh = new(.5f);

    protected override void Awake()
    {
        (agreeBut.Click, refuseBut.Click) = (() => OnAgree(true), () => OnAgree(false));
        neverMetBut.Click = OnNeverMet;
        agreeBut.Enabled = () => eventData != null && AdminstorManager.CanTakeIn(eventData);
        agreeBut.Why = () => eventData == null ? "" : Text(AdminstorManager.WhyNoHome(eventData));
        agreeBut.Lead = LeadToBeds;
    }

    public void FlashData(EventData eventData)
    {
        agreeBut.about = refuseBut.about = neverMetBut.about = this.eventData = eventData; // the next one needs an answer of his own
        var person = eventData.actorData!;
        GetAskJobActors();
        FlashActorTabs();
        FlashWaitTimeSlider();
        home.text = HomeOf(eventData);

        var kind = ActorData.KindOf(person.ID);
        var isManager = ActorData.IsStaff(kind);
        var isLeader = !isManager && eventData.building?.ID == Ids.trainRoomID;
        head.Show(person, isLeader ? Text("工程队:") + eventData.actorName : $"{GUItool.NameOf(kind)}{Text("，")}{person.age}", OwnWords.Of(eventData));
        (adminG.Active, crewNote.Active) = (isManager, !isManager);
        foreach (var talent in attrVList) talent.Show(person);
        crewNote.text = isLeader ? Text("staff_crew_of_three") : GameInfo.Instance.heroDefData.TryGetValue(kind, out var hero)
            ? string.Format(Text("staff_hero"), hero.GetDefAttack(), hero.baseHp, hero.GetHeroAppearanceFee()) : Text("staff_adventurer");
        facts.Show(person, isLeader ? AdminstorManager.MatesOf(person) : []);
        neverMetBut.Active = person.superAdminIndex > 0;
        var refuse = refuseBut.Get<Widget>()!;
        var (place, width) = neverMetBut.Active ? (-325, 290) : (-238, 464); // beside the smaller one
        (refuse.At, refuse.size) = (new Vector2(place, 0), new Vector2(width, 110));
        payroll.Active = isManager;
        if (isManager) ShowPayroll(Payday.WagesOfAWeek + person.defWeekSalary, TimeSystem.Instance.salesOfWeek);
    }

    /// <summary>What everybody costs if this one stays, beside what last week's customers have paid.</summary>
    void ShowPayroll(int wages, int sales)
    {
        payrollV.text = string.Format(Text(sales > 0 ? "staff_payroll_of" : "staff_payroll_sum"), Short(wages), Short(sales));
        payrollV.colour = sales < 1 || 3 * wages < sales ? Colour.White : 3 * wages < 2 * sales ? Tones.Amber : Tones.Bad;
    }

    /// <summary>A higher level of the home has more of them.</summary>
    bool LeadToBeds()
    {
        if (eventData?.building is not { } room || !room.Exists() || BuildingUpgradeWin.InstanceOrNull is not { } window) return false;
        window.FlashData(room, null);
        return true;
    }

    /// <summary>Where they will really sleep; the room they came for, as long as no bed is free anywhere.</summary>
    static string HomeOf(EventData application) => (AdminstorManager.HomeFor(application) ?? application.building) is { } room && room.Exists()
        ? string.Format(Text("staff_beds"), GUItool.NameOf(room.ID), room.actorList.Count, room.data.GetMaxActorNum())
        : Text(ActorData.IsHero(ActorData.KindOf(application.actorId)) && GameInfo.Instance.barracks != null ? "staff_in_barracks" : "staff_no_home");

    public void GetAskJobActors()
    {
        actorList.Clear();
        actorList.AddRange(Applicants());
    }

    /// <summary>Everybody who wants an answer. Followers leave the talking to their leader.</summary>
    public static IEnumerable<Client> Applicants() => HomeFieldManager.Instance.allClientsList.Where(visitor =>
        visitor.Exists() && visitor.AsksForWork && visitor.actionState is not (ActionState.leave or ActionState.escape or ActionState.follow));

    public void FlashActorTabs()
    {
        tabs.Object.Active = actorList.Count > 1;
        // The last tab of a crowd is the way home for all of them.
        IEnumerable<ActorBase?> shown = actorList.Count < Crowd ? actorList : actorList.Take(MostTabs - 1).Append(null);
        tabs.Fill(shown, (SceneObject tab, ActorBase? applicant) =>
        {
            var button = tab.Get<Button>()!;
            button.selected = applicant != null && applicant.eventData == eventData;
            button.icon = applicant == null ? "exit" : $"actor/{applicant.eventData!.actorData!.GetLook()}";
            button.Tip = applicant == null ? () => Text("staff_all_home") : null;
            // Among ten, whoever is rare or known by name is worth hearing first.
            tab.Find("star")!.Active = applicant?.eventData!.actorData is { step: > 0 } or { superAdminIndex: > 0 };
            button.Click = applicant == null ? AskAllToGo : () => EventShowPanel.Instance.ShowEvent(applicant.eventData!);
        });
    }

    /// <summary>Most were called for pure water, so one tap isn't enough for that.</summary>
    void AskAllToGo() => Stage.Messages.Send<string, Action>(Notices.waringWin, "staff_all_home_sure", () =>
    {
        foreach (var applicant in Applicants().ToList()) applicant.OnResPonseEvent(false);
        EventShowPanel.Instance.OnExit();
    });

    public void FlashWaitTimeSlider()
    {
        if (eventData?.actor is { } applicant && applicant.Exists()) waitTime.text = GUItool.TimeDispley(applicant.GetWaitTimeForEvent());
    }

    /// <summary>Who has lost patience makes room for the next one.</summary>
    protected override void Update()
    {
        if (eventData == null || !refresh.Due()) return;
        GetAskJobActors();
        FlashActorTabs();
        FlashWaitTimeSlider();
        if (eventData.actor is { } applicant && !actorList.Contains(applicant)) ShowNext();
    }

    void ShowNext()
    {
        if (actorList.FirstOrDefault()?.eventData is { } next) EventShowPanel.Instance.ShowEvent(next);
        else EventShowPanel.Instance.OnExit();
    }

    /// <summary>Somebody known by name is turned away for good.</summary>
    void OnNeverMet()
    {
        if (eventData?.actorData is { superAdminIndex: > 0 } person) RandomSystem.Instance.OnRefuseAskJob(person.superAdminIndex);
        OnAgree(false);
    }

    public void OnAgree(bool isAgree)
    {
        if (eventData?.actor is not { } applicant || !applicant.Exists()) return;
        if (isAgree && !AdminstorManager.Instance.FindHome(eventData)) return;
        if (isAgree) Deeds.Tell(Deed.AgreedToWork, about: eventData.actorData!.step);
        applicant.OnResPonseEvent(isAgree);
        GetAskJobActors();
        actorList.Remove(applicant);
        ShowNext();
    }
}
