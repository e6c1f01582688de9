namespace Lamplight.Game.Tribes;

/// <summary>A piece of a tribe's land: what grows there, and the two treaties that can be signed about it.</summary>
public sealed class LandLine : Script
{
    const int ForPassage = 10, ForSupply = 50;

    public Label place = null!;
    public List<Sprite> things = [];
    public Button passBut = null!, supplyBut = null!;

    public static List<int> Of(Tribe tribe) =>
        [.. GameInfo.Instance.mapDefData.Values.Where(map => map.trideId == tribe.ID).Select(map => map.areaId).Distinct()];

    /// <param name="changed">Called after something has been signed or torn up.</param>
    public void FlashData(Tribe tribe, int area, Action changed)
    {
        place.text = Text("area_" + area);
        var found = GameInfo.Instance.mapDefData.Values.First(map => map.areaId == area);
        Things.ShowIcons(things, [.. found.Materials]);
        Offer(passBut, AgreementData.RightOfWay, ForPassage);
        Offer(supplyBut, AgreementData.Supply, ForSupply);

        // A friend signs at once. For anybody else there is somebody who knows somebody.
        void Offer(Button button, int kind, int friends)
        {
            var treaties = AgreeMentSystem.Instance;
            var signed = kind == AgreementData.Supply ? treaties.GetGoodsAgreenment(tribe, area) : treaties.GetAreaAgreenment(tribe, area);
            var isFriend = tribe.Friendliness >= friends;
            var isForSale = kind == AgreementData.RightOfWay && !isFriend;
            button.style = signed != null ? "button.yes" : "button";
            button.icon = signed != null ? "check" : isForSale ? "radio" : "";
            button.Enabled = () => signed != null || isFriend || isForSale;
            button.Why = () => string.Format(Text("treaty_needs"), friends);
            button.Click = () =>
            {
                if (signed != null) AgreementInfoShow.Instance.FlashData(signed, changed);
                else if (isFriend) Sign(new AgreementData(tribe.ID, area, kind));
                else CallLittlebirdG.Instance.FlashData(tribe, area);
            };
        }

        void Sign(AgreementData treaty) => SignAgreementWin.Instance.FlashData(treaty, () =>
        {
            AgreeMentSystem.Instance.AgreeOneAgreement(treaty);
            changed();
            return "";
        });
    }
}
