namespace Lamplight.Game.Screens;

/// <summary>
/// A place for somebody of the staff: who works there and how much that helps, or a button that fills it. The panel round it shows
/// each second how things are.
/// </summary>
public sealed class AdminUnitForBuilding : Script
{
    const int LongestName = 25;

    public SceneObject actorG = null!;
    public Label stateTitle = null!, actorName = null!, effRate = null!, effectV = null!;
    public Sprite actorIcon = null!, rareCircle = null!, effectType = null!, superSign = null!;
    public ObjUnit specalObj = null!; // the goods this person is good at
    public Bar feelingSlider = null!; // stamina
    public Button addBut = null!, idleBut = null!, infoBut = null!;

    public bool isActive; // the room's level allows it
    public ActorBase? actor;
    public Building? building;

    /// <summary>Somebody came or went; the panel round it shows that too.</summary>
    public Action? Changed;

    protected override void Awake()
    {
        (addBut.Click, idleBut.Click, infoBut.Click) = (OnChoice, OnIdle, ShowInfo);
        addBut.Enabled = () => isActive;
        addBut.Why = () => Text("建筑等级不足");
    }

    public void FlashData(ActorBase? actor, Building building, bool isActive)
    {
        (this.actor, this.building, this.isActive) = (actor, building, isActive);
        actorG.Active = actor.Exists();
        addBut.Active = !actorG.Active;
        addBut.icon = isActive ? "add1" : "lock";
        if (actor.Exists()) Show(actor.data, actor.InWork(), building.ID);
    }

    void Show(ActorData person, bool isAtWork, int room)
    {
        actorIcon.sprite = "actor/" + person.GetLook();
        rareCircle.colour = Tones.Rarity(person.step);
        // The names people bring fit in; those the player thinks up may not.
        (actorName.text, actorName.fit) = (person.actorName, person.actorName.Length > LongestName ? Fit.Clip : Fit.Shrink);
        stateTitle.text = isAtWork ? "" : Text("路途中");
        var talent = MyTool.GetFactoryTypeIndex(room);
        effectType.sprite = MyTool.GetFactoryTypeName(room);
        effectV.text = ((talent == 2 ? person.reseachV : person.produceV) + 1).ToString();
        superSign.sprite = "superAttr_" + person.superAttrList.ElementAtOrDefault(talent);
        ShowSpeciality(person);
        feelingSlider.value = person.physicalV / person.GetMaxPhysicalV();
        feelingSlider.colour = Tones.Stamina(feelingSlider.value);
    }

    void ShowSpeciality(ActorData person)
    {
        specalObj.Object.Active = effRate.Active = person.objA > 0;
        if (person.objA > 0) specalObj.FlashData(person.objA);
        effRate.text = $"+{person.effRate}%";
    }

    public void OnChoice()
    {
        if (!building.Exists()) return;
        if (isActive) Panels.Open("CharacterPanel", building);
        else Notices.ShowLine("建筑等级不足");
    }

    public void OnIdle()
    {
        if (!building.Exists()) return;
        if (actor.Exists() && actor.mBuilding == building) // or else he has gone to bed a moment ago
        {
            building.OnAddOrSubAdminForFactory(actor, false);
            Deeds.Tell(Deed.SentHome);
        }
        FlashData(null, building, isActive);
        Changed?.Invoke();
    }

    public void ShowInfo()
    {
        if (actor.Exists()) CharacterInfoWin.InstanceOrNull?.FlashData(actor);
    }
}
