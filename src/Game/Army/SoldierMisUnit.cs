/*
 * Shows one errand and lets the player start it or finish it at once. FlashData keeps the errand
 * and paints the row, while the buttons, bound once in Start, read the kept errand whenever they
 * are asked. The rules and the prices come from Errands; the row only displays them and passes
 * clicks on. The panel refreshes open rows every second, so FlashData must bear being called again
 * with the same errand.
 */
namespace Lamplight.Game.Army;

/// <summary>An errand outside, for a squad that is big enough.</summary>
public sealed class SoldierMisUnit : Script
{
    public Sprite soldierIcon = null!, getObjIcon = null!, other = null!, joins = null!;
    public Widget brings = null!;
    public Label misName = null!, friendness = null!, otherNum = null!, joinNum = null!, soldierNum = null!, deathRateTip = null!,
        needTimeLabel = null!, cost = null!, timeLabel = null!, atOnceCost = null!;
    public SceneObject starG = null!, actionG = null!;
    public Button starBut = null!, atOnceBut = null!;
    public Bar timeSlider = null!;

    /// <summary>
    /// Null until the first FlashData, which is why the button's conditions check it.
    /// </summary>
    ExploreDataB? exploerData;

    static Errands Errands => Errands.Instance;

    protected override void Start()
    {
        starBut.Click = OnStar;
        // Obstacle gives the key of a text, or null when nothing stands in the way; Why shows that
        // same key.
        starBut.Enabled = () => exploerData != null && Errands.Obstacle(exploerData) == null;
        starBut.Why = () => exploerData != null && Errands.Obstacle(exploerData) is { } why ? Text(why) : "";
        starBut.Lead = LeadOn;
        atOnceBut.Click = OnAtOnce;
    }

    /// <summary>To the camp where squads are made, or to what is lacking.</summary>
    bool LeadOn()
    {
        var errand = exploerData!;
        // A number here means a fitting squad exists, so only supplies can be lacking. Without one
        // the way leads to the camp, or to building it.
        if (Errands.GetTeamActorNumByType(errand) is { } team) return Errands.SuppliesFor(errand, team).LeadToLacking();
        ExplorePanelB.InstanceOrNull?.OnExit();
        if (GameInfo.Instance.camp is { } camp && camp.Exists()) CampPanelB.InstanceOrNull?.FlashData(camp);
        else GameBeginFlow.InstanceOrNull?.ShowHowToBuild(Ids.campID);
        return true;
    }

    public void FlashData(ExploreDataB errand)
    {
        // A death rate divisible by ten, 0 included, gets a small random surplus below. It is
        // written into the errand itself, so 20 may become 23 and then stays 23 through later
        // refreshes.
        exploerData = errand;
        // Nobody knows exactly how dangerous it is until somebody has asked.
        if (errand.deathRate % 10 == 0) errand.deathRate += Chance.Range(1, 6);
        // An errand under way counts as having its squad, whatever GetTeamActorNumByType would
        // find now.
        var hasSquad = errand.isStar || Errands.GetTeamActorNumByType(errand) != null;
        (soldierIcon.sprite, misName.text) = ($"figure/{errand.soldierId % 1000}", Text(errand.name));
        (soldierNum.text, soldierNum.colour) = ($"x{errand.soldierNum}", hasSquad ? Tones.Amber : Tones.Bad);
        getObjIcon.sprite = errand.getObjId switch { Errands.Friendship => "heart", Errands.Safety => "shield", var thing => thing.ToString() };
        friendness.text = $"+{errand.getObjNum}";
        brings.tip = errand.getObjId switch { Errands.Friendship => "army_tip_goodwill", Errands.Safety => "errand_tip_safety", _ => "" };
        other.Object.Parent!.Active = errand.otherId > 0;
        (other.sprite, otherNum.text) = (errand.otherId.ToString(), $"+{errand.otherNum}");
        (joins.sprite, joinNum.text) = (errand.soldierId.ToString(), $"+{errand.soldierNum}");
        deathRateTip.text = $"{Text("战损率：")}{errand.deathRate}%";
        (starG.Active, actionG.Active) = (!errand.isStar, errand.isStar);
        needTimeLabel.text = GUItool.TimeDispley(errand.exploreCycle);
        // An errand that costs nothing passes this test, and its price is hidden altogether.
        var hasCrystals = Price.StockOf(Ids.enengyID) >= errand.costNum;
        (cost.text, cost.colour, cost.Object.Parent!.Active) = (errand.costNum.ToString(), hasCrystals ? Tones.Text : Tones.Bad, errand.costNum > 0);
        timeLabel.text = GUItool.TimeDispley(errand.SecondsLeft);
        (timeSlider.value, atOnceCost.text) = (errand.curCycle / (float)errand.exploreCycle, Errands.PriceOfHurry(errand).ToString());
    }

    void OnStar()
    {
        // The panel closes only if the errand really started; otherwise the player stays on it.
        if (Errands.OnStar(exploerData!)) ExplorePanelB.InstanceOrNull?.OnExit();
    }

    void OnAtOnce()
    {
        // Finishing can hand back an errand to show in this same row; null leaves the row as it
        // is.
        if (Errands.AtOnceExpedition(exploerData!) is { } next) FlashData(next);
    }
}
