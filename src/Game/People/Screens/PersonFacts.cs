namespace Lamplight.Game.People;

/// <summary>What people say about somebody, what that person makes best or has a gift for, and what air, food and wages it takes.</summary>
public sealed class PersonFacts : Script
{
    public SceneObject specialG = null!, gift = null!;
    public Frame heard = null!;
    public ObjUnit specalObj = null!;
    public Label effRate = null!, attrAContent = null!, oxygenUsedV = null!, foodUsedV = null!, salaryV = null!, salaryContent = null!;
    public Sprite oxygenStar = null!, foodStar = null!, giftIcon = null!;
    public Label giftName = null!, giftEffect = null!;

    /// <param name="mates">Who comes along, and eats and breathes as well.</param>
    public void Show(ActorData person, params IEnumerable<ActorData> mates)
    {
        specialG.Active = person.objA > 0;
        if (specialG.Active)
        {
            specalObj.FlashData(person.objA);
            effRate.text = string.Format(Text("staff_good_at"), GUItool.NameOf(person.objA), person.effRate);
        }
        ShowGift(person);
        ShowTraits(person.attrList);
        List<ActorData> fed = ActorData.IsHero(ActorData.KindOf(person.ID)) ? [] : [person, .. mates]; // heroes bring their own
        oxygenUsedV.text = ADay($"{fed.Sum(GameInfo.Instance.CansADay):0}");
        foodUsedV.text = ADay($"{fed.Sum(one => one.GetFoodNumPreDay()):0.#}");
        (oxygenStar.sprite, foodStar.sprite) = ("superAttr_" + person.oxygenStep, "superAttr_" + person.footStep);
        ShowWage(person, ActorData.KindOf(person.ID));
        Get<Grid>()!.FitHeight();
    }

    void ShowGift(ActorData person)
    {
        var known = LineKeepers.GiftOf(person);
        gift.Active = known != null;
        if (known is not { } line) return;
        (giftIcon.sprite, giftName.text, giftEffect.text) = line;
    }

    /// <summary>The box is as high as there is to tell.</summary>
    void ShowTraits(List<attrType> traits)
    {
        const float title = 62, line = 36;
        attrAContent.text = string.Join("\n", traits.Select(trait => "· " + Text(trait.ToString())));
        (heard.Active, heard.size.Y) = (traits.Count > 0, title + line * traits.Count);
    }

    /// <summary>Managers of no renown, and soldiers, are content with less than money.</summary>
    void ShowWage(ActorData person, int kind)
    {
        var isWeekly = kind >= 900 && person.defWeekSalary > 0;
        salaryContent.text = isWeekly ? Text("每周结算") : "";
        salaryV.text = isWeekly ? $"{Short(person.defWeekSalary)}/{Text("week")}"
            : Text(ActorData.IsCrew(kind) ? "根据具体指派事务收费" : "为人类生存战斗不息");
    }
}
