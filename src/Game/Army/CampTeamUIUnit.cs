namespace Lamplight.Game.Army;

/// <summary>A squad of the camp: who, what it is doing, how good it is; and the places to which it can be sent.</summary>
public sealed partial class CampTeamUIUnit : Script
{
    public SceneObject infoG = null!, misG = null!, detailG = null!;
    public Button addBut = null!, showMisBut = null!, detailBut = null!, posBut = null!, atOnceMisBut = null!;
    public Label teamName = null!, stateTip = null!, actorNum = null!, expV = null!;
    public Sprite soldierIcon = null!;
    public List<Sprite> helmets = [];
    public Bar expSlider = null!;
    public Grid attrList = null!, missions = null!, details = null!;
    public CampTeamChengeNumUnit chengNumUnit = null!;
    public Building? building;
    public ProjectTeamData? data;
    public bool showMis, showDeitail;
}
