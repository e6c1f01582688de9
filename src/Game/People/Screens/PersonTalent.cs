namespace Lamplight.Game.People;

/// <summary>One of the three things that managers get better at: its level, and how gifted somebody is for it.</summary>
public sealed class PersonTalent : Script
{
    public int type; // 0 making, 1 endurance, 2 research
    public Sprite icon = null!, gift = null!;
    public Label level = null!;
    public Label? title;

    static readonly string[] Pictures = ["produce", "bolt", "reseach"];

    protected override void Awake()
    {
        icon.sprite = Pictures[type];
        var name = "staff_talent_" + type;
        if (title != null) title.key = name;
        else Get<Widget>()!.tip = name;
    }

    public void Show(ActorData person)
    {
        level.text = (person.GetAttrLv(type) + 1).ToString();
        gift.sprite = "superAttr_" + person.superAttrList[type].ToString();
    }
}
