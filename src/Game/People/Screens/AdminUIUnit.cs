namespace Lamplight.Game.People;

/// <summary>
/// A manager in a list: where they are, how tired they are and what they can do. Opened, it also promotes them and puts them
/// back on their feet. While the player looks for somebody for a room, it says what this person would add there.
/// </summary>
public sealed class AdminUIUnit : Script
{
    public PersonFace face = null!;
    public Label actorName = null!, trade = null!, workStateTip = null!, feeling = null!, gain = null!;
    public Label wage = null!, food = null!, exp = null!, effRate = null!;
    public ObjUnit specalObj = null!; // the goods this person is good at
    public Sprite gift = null!; // a way with customers who wait, which few have
    public Bar feelingSlider = null!;
    public List<PersonTalent> talents = [];
    public SceneObject upgradeSign = null!, mask = null!, rocketTicket = null!, bestSign = null!;
    public Button infoBut = null!, posBut = null!, idleBut = null!, fireBut = null!;
    public AdminAttr_upgradeUnit upgradeUnit = null!;
    public AdminAddTail_Unit addTailUnit = null!;
    public Fold fold = null!;

    public Administrator? actor;

    Every refresh = new(.3f);

    protected override void Awake()
    {
        (infoBut.Click, posBut.Click, idleBut.Click, fireBut.Click) = (ShowInfo, GoCurPos, OnIdle, OnFire);
        idleBut.Enabled = () => actor.Exists() && actor.mBuilding.Exists();
        idleBut.Why = () => Text("休息中");
        (upgradeUnit.Changed, addTailUnit.Changed, addTailUnit.stamina) = (FlashNoramlInfo, FlashNoramlInfo, feelingSlider);
        fold.Opens = ShowDitail;
    }

    /// <param name="help">Percent that this person would add to the room for which somebody is looked for, if any.</param>
    public void FlashData(Administrator actor, int? help = null, bool isBest = false)
    {
        this.actor = actor;
        FlashNoramlInfo();
        (gain.Active, bestSign.Active, gain.text) = (help != null, isBest, $"+{help}%");
        fold.Set(fold.isOpen);
    }

    public void OnClick(bool isChosen) => mask.Active = isChosen;

    protected override void Update()
    {
        if (!actor.Exists() || !refresh.Due()) return;
        FlashNoramlInfo();
        if (fold.isOpen) ShowDitail(); // also after a promotion on the person's own page
    }

    void FlashNoramlInfo()
    {
        var person = actor!.data;
        face.Show(person);
        actorName.text = person.actorName;
        trade.text = GUItool.NameOf(person.ID);
        (workStateTip.text, workStateTip.colour) = StateOf(actor);
        feeling.text = GUItool.Stamina(person);
        feelingSlider.value = person.physicalV / person.GetMaxPhysicalV();
        feelingSlider.colour = Tones.Stamina(feelingSlider.value);
        foreach (var talent in talents) talent.Show(person);
        upgradeSign.Active = talents.Exists(talent => person.CanUpgrade(talent.type));
        rocketTicket.Active = person.hasRockedTicket;
        ShowGift(person);
        ShowFacts(person);
    }

    void ShowGift(ActorData person)
    {
        var known = LineKeepers.GiftOf(person);
        gift.Active = known != null;
        if (known is { } line) (gift.sprite, gift.Tip) = (line.Icon, () => $"{line.Name}\n{line.Effect}");
    }

    void ShowFacts(ActorData person)
    {
        wage.text = ADay(person.GetAdminDaySalary());
        food.text = ADay($"{actor!.GetFoodNumPreDay():0.0}");
        exp.text = $"{(int)person.exp}/{person.GetDefExp()}";
        specalObj.Object.Active = effRate.Active = person.objA > 0;
        if (person.objA > 0) specalObj.FlashData(person.objA);
        effRate.text = $"+{person.effRate}%";
    }

    void ShowDitail()
    {
        if (!actor.Exists()) return;
        upgradeUnit.FlashData(actor.data);
        addTailUnit.FlashData(actor.data);
    }

    /// <summary>"Food factory, 1.2d" for those at work; who rests is free.</summary>
    public static (string Words, Colour Colour) StateOf(Administrator person)
    {
        var (data, room) = (person.data, person.mBuilding);
        var isAtWork = room.Exists() && !room.IsHome;
        var seconds = data.curTrainingV > 0 ? data.curTrainingV : isAtWork ? data.curWorkV : data.curRestV;
        var days = seconds / TimeSystem.Instance.oneDayTime;
        var doing = data.curTrainingV > 0 ? Text("训练中") : isAtWork ? GUItool.NameOf(room!.ID) : Text("休息中");
        return (days < .05f ? doing : string.Format(Text("staff_for"), doing, Days(days)), isAtWork ? Tones.Amber : Tones.Good);
    }

    void ShowInfo()
    {
        if (actor.Exists()) CharacterInfoWin.Instance.FlashData(actor);
    }

    void OnFire()
    {
        ShowInfo();
        CharacterInfoWin.Instance.OnFireAdmin();
    }

    /// <summary>The camera goes to the person, and the panel makes way.</summary>
    void GoCurPos()
    {
        if (!actor.Exists()) return;
        Object.GetAbove<PanelBase>()?.OnExit();
        CamContrallor.InstanceOrNull?.FllowActor(actor);
    }

    void OnIdle()
    {
        if (!actor.Exists()) return;
        actor.mBuilding?.OnAddOrSubAdminForFactory(actor, false);
        FlashNoramlInfo();
    }
}
