namespace Lamplight.Game.People;

/// <summary>
/// All managers of the bunker. Opened for a room, it shows what each of them would add there and puts the chosen one to work.
/// </summary>
public sealed class CharacterPanel : PanelBase<CharacterPanel>
{
    public Label title = null!, adminNum = null!, choiceName = null!, choiceGain = null!;
    public StaffOrder order = null!;
    public ScrollView mScrollView = null!;
    public Grid uiUnitBG = null!;
    public SceneObject noAdmin = null!, belowBG = null!, noChoiceTip = null!, choiceG = null!;
    public Sprite choiceIcon = null!, photo = null!;
    public Button choiceActorBut = null!, contractsBut = null!;

    public Building? curBuilding; // for which somebody is looked for
    ActorBase? inPlaceOf; // whoever shall go home for it
    public RockHotalOrDormancy? curDeck; // or who gets a ticket for the Ember
    public AdminUIUnit? curChoiceUnit;
    public List<AdminUIUnit> charUnitList = [];

    protected override void Start()
    {
        choiceActorBut.Click = OnChoiceActorAndSet;
        choiceActorBut.Text = () => Text(curDeck.Exists() ? "ember_give_ticket" : "staff_send");
        contractsBut.Click = () => CrewManagerWin.Instance.FlashData();
        order.Changed = FlashScrollviewByType;
    }

    public override void FlashDataAdmin(Building building) => FlashData(building);

    /// <param name="inPlaceOf">Who is to be replaced; otherwise somebody new takes a free place, if there is one.</param>
    public void FlashData(Building curBuilding, ActorBase? inPlaceOf = null)
    {
        (this.curBuilding, this.inPlaceOf) = (curBuilding, inPlaceOf);
        FlashData();
    }

    public void FlashData(RockHotalOrDormancy deck)
    {
        curDeck = deck;
        FlashData();
    }

    public override void FlashData()
    {
        base.FlashData();
        mScrollView.Reset();
        var isForRoom = curBuilding.Exists();
        title.text = isForRoom
            ? string.Format(Text(curBuilding!.OpenPlaces > 1 ? "staff_who_joins" : "staff_who_for"), GUItool.NameOf(curBuilding.ID))
            : Text(curDeck.Exists() ? "ember_who_flies" : "staff_everybody");
        photo.sprite = isForRoom ? "room/" + curBuilding!.ID : curDeck.Exists() ? "photo/ember/203" : "room/" + Ids.adminHouseID;
        FlashScrollviewByType();
    }

    public void FlashScrollviewByType()
    {
        // One seat each: whoever has a ticket isn't offered another.
        var people = order.Sort(AdminstorManager.Instance.adminstorList.FindAll(IsOffered));
        var best = curBuilding.Exists() ? people.Where(IsFree).MaxBy(HelpOf) : null;
        if (curBuilding.Exists()) people = [.. people.OrderBy(person => person == best ? 0 : IsFree(person) ? 1 : 2)];
        charUnitList.Clear();
        (noAdmin.Active, mScrollView.Active) = (people.Count == 0, people.Count > 0);
        belowBG.Active = people.Count > 0 && (curBuilding.Exists() || curDeck.Exists());
        order.Object.Active = people.Count > 1;
        contractsBut.Active = !curBuilding.Exists() && !curDeck.Exists() && CrewManagerWin.HasContracts;
        noChoiceTip.Get<Label>()!.key = curDeck.Exists() ? "ember_choose" : "staff_choose";
        uiUnitBG.Fill(people, (AdminUIUnit card, Administrator person) =>
        {
            card.fold.isOpen = false;
            card.FlashData(person, curBuilding.Exists() ? HelpOf(person) : null, person == best);
            card.Get<Widget>()!.Click = () => DoChoiceUnit(card);
            charUnitList.Add(card);
        });
        adminNum.text = $"{Text("screen_crews_free")} {people.Count(person => !person.mBuilding.Exists())}/{people.Count}"
            + $"    {Text("staff_payroll")} {Short(Payday.WagesOfAWeek)}/{Text("week")}";
        DoChoiceUnit(null);
    }

    /// <summary>Who has a ticket gets no other one, and where several work together nobody is sent who is there already.</summary>
    bool IsOffered(Administrator person) =>
        curDeck.Exists() ? !person.data.hasRockedTicket : curBuilding is not { OpenPlaces: > 1 } || person.mBuilding != curBuilding;

    int HelpOf(Administrator person) => curBuilding!.HelpOf(person.data, inPlaceOf);

    /// <summary>Whoever runs another room would be missed there.</summary>
    bool IsFree(Administrator person) => !person.mBuilding.Exists() || person.mBuilding == curBuilding;

    public void DoChoiceUnit(AdminUIUnit? unit)
    {
        curChoiceUnit = unit;
        foreach (var card in charUnitList) card.OnClick(card == unit);
        (noChoiceTip.Active, choiceG.Active) = (unit == null, unit != null);
        belowBG.Get<Frame>()!.style = unit == null ? "note" : "card.selected";
        if (unit?.actor is not { } person || !curBuilding.Exists() && !curDeck.Exists()) return;
        choiceIcon.sprite = "actor/" + person.data.GetLook();
        choiceName.text = person.data.actorName;
        choiceGain.text = !curBuilding.Exists()
            ? GUItool.NameOf(person.data.ID)
            : $"{GUItool.NameOf(curBuilding.ID)} +{HelpOf(person)}%";
    }

    public void OnChoiceActorAndSet()
    {
        if (curChoiceUnit?.actor is not { } person) return;
        if (!AdminstorManager.Instance.adminstorList.Contains(person))
        {
            FlashScrollviewByType(); // has gone since
            return;
        }
        if (curDeck.Exists()) GiveTicket(curDeck, person.data);
        if (!curBuilding.Exists()) return;
        if (person.mBuilding == curBuilding)
        {
            Notices.ShowLine("角色已经在当前建筑里工作");
            return;
        }
        if (person.mBuilding.Exists()) person.mBuilding.OnAddOrSubAdminForFactory(person, false);
        curBuilding.Employ(person, inPlaceOf);
        OnExit();
    }

    /// <summary>The seats are shown again, with one more taken.</summary>
    void GiveTicket(RockHotalOrDormancy deck, ActorData person)
    {
        deck.OnAddOrSubActor(person, true);
        OnExit();
        deck.OnClick();
    }

    public override void OnExit()
    {
        base.OnExit();
        if (curBuilding.Exists()) curBuilding.homeClickUnit?.ShowOrHideDetail(false);
        (curBuilding, inPlaceOf, curDeck, curChoiceUnit) = (null, null, null, null);
    }

    public override void CloseWithAll()
    {
        if (IsOpen) OnExit();
    }
}
