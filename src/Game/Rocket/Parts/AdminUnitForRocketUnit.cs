namespace Lamplight.Game.Rocket;

/// <summary>A seat on the Ember: who has the ticket for it, or the way to give it to somebody.</summary>
public sealed class AdminUnitForRocketUnit : Script
{
    public SceneObject addActorG = null!, adminG = null!;
    public PersonFace face = null!;
    public Label actorName = null!;
    public Bar feelingSlider = null!;
    public Button addBut = null!, subBut = null!;

    ActorData? actorData;

    static RockHotalOrDormancy_Panel Panel => RockHotalOrDormancy_Panel.Instance;

    protected override void Awake()
    {
        addBut.Click = Panel.OnAddActor;
        subBut.Click = () => Panel.OnSubActor(actorData!);
        face.actorIcon.Click = ShowSheet;
    }

    public void FlashData(ActorData? actorData)
    {
        this.actorData = actorData;
        (addActorG.Active, adminG.Active) = (actorData == null, actorData != null);
        if (actorData == null) return;
        face.Show(actorData);
        actorName.text = actorData.actorName;
        feelingSlider.value = actorData.physicalV / actorData.GetMaxPhysicalV();
        feelingSlider.colour = Tones.Stamina(feelingSlider.value);
    }

    /// <summary>What somebody can do is written on their sheet.</summary>
    void ShowSheet()
    {
        if (AdminstorManager.Instance.adminstorList.Find(person => person.data.dateStamp == actorData!.dateStamp) is not { } passenger) return;
        Panel.OnExit();
        CharacterInfoWin.Instance.FlashData(passenger);
    }
}
