/*
 * Shows one crew of a building, or an add button where there is none, and lets the player refill
 * its stamina, spend its experience on levels and send the camera to its leader. FlashData stores
 * the crew, then redraws the part that is in sight even when closed, then the detail. Update
 * repeats this whenever refresh falls due, and lessons and refills end with it, so labels and
 * prices follow the crew's numbers. The building must be set before a crew is shown, because the
 * food sum reads it.
 */
using System.Globalization;
using Lamplight.Game.Buildings;
using Lamplight.Game.Common;
using Lamplight.Game.Explore;
using Lamplight.Game.People;
using Lamplight.Game.State;

namespace Lamplight.Game.Screens;

/// <summary>
/// A work crew in the panel of its home: who leads it, what it is doing and how tired it is. Opened, it also trains the crew
/// and puts it back on its feet. The card grows when it opens; a grid makes room for it.
/// </summary>
public sealed class TeamUIUnit : Script, IHasSample
{
    /// <summary>
    /// Levels are stored from zero, so 9 is the last one and shows as 10.
    /// </summary>
    const int MostLevels = 9, Refill = GameInfo.ChocolateID;
    const float ClosedHeight = 210, DetailHeight = 300;

    public SceneObject addBut = null!, infoG = null!, detialG = null!, mask = null!;
    public Sprite face = null!;
    public Label teamName = null!, stateTip = null!, tireV = null!, foodNum = null!, effectV = null!;
    public Bar tireSlider = null!, expSlider = null!;
    public Label expV = null!, produceLv = null!, phyciaclLv = null!, restedTip = null!, subTireCost = null!, subTireCostB = null!;
    public Button detailBut = null!, posBut = null!, subTireBut = null!, subTireButB = null!, upgradeProduceLvBut = null!, upgradPhycialLvBut = null!;

    public Building? building; // where the crew lives
    /// <summary>
    /// Null stands for an empty place: the detail then stays shut even while showDetail is true.
    /// </summary>
    public ProjectTeamData? team;
    public int foodCost = 1;
    public bool showDetail;

    /// <summary>The player has opened or closed the card.</summary>
    public Action<TeamUIUnit>? DetailToggled;

    Every refresh = new(1);

    static GameInfo Game => GameInfo.Instance;

    /// <summary>
    /// Reads the crew unchecked, as WaterPrice does through it, so callers rule out a null crew
    /// first.
    /// </summary>
    float Missing => team!.GetDefPhysicalV() - team.physicalV;
    bool CanLearn => team!.exp >= team.GetDefExp();
    Price FoodPrice => Price.Of(Refill, foodCost);
    Price WaterPrice => Price.Water(MyTool.GetResetTireCost(Missing, isFood: false));

    protected override void Awake()
    {
        (detailBut.Click, posBut.Click) = (OnShowDetail, GoCurPos);
        (subTireBut.Hold, subTireButB.Click) = (() => OnAddPhysicalByPay(false), () => OnAddPhysicalByPay(true));
        (upgradeProduceLvBut.Click, upgradPhycialLvBut.Click) = (() => OnUpgradeAttr(true), () => OnUpgradeAttr(false));
        foreach (var button in new[] { upgradeProduceLvBut, upgradPhycialLvBut })
        {
            // The null check comes first because CanLearn reads the crew.
            button.Enabled = () => team != null && CanLearn;
            button.Why = () => Text("screen_learns");
        }
    }

    public void FlashData(ProjectTeamData? team)
    {
        this.team = team;
        FlashNoramlInfo();
        ShowDitail();
    }

    public void OnClick(bool isChosen) => mask.Active = isChosen;

    /// <summary>The room that an open card takes below a closed one.</summary>
    public int GetDetailY() => (int)DetailHeight;

    protected override void Update()
    {
        if (building.Exists() && refresh.Due()) FlashData(team);
    }

    void FlashNoramlInfo()
    {
        (addBut.Active, infoG.Active) = (team == null, team != null);
        if (team == null) return;
        teamName.text = Text(team.teamName);
        face.sprite = team.GetLeader() is { } leader ? "actor/" + Number(ActorData.KindOf(leader.data.ID)) : "crew";
        stateTip.text = Text(team.state == ActionState.idle ? "等待指令中" : team.state.ToString());
        stateTip.colour = team.InWork ? Tones.Amber : Tones.Good;
        tireV.text = $"{Number((int)team.physicalV)}/{Number(team.GetDefPhysicalV())}";
        tireSlider.value = team.physicalV / team.GetDefPhysicalV();
        tireSlider.colour = Tones.Stamina(tireSlider.value);
        var eaten = building!.teamList.SelectMany(each => each.GetTeamActor()).Sum(member => member.GetFoodNumPreDay());
        foodNum.text = $"{eaten.ToString("0.0", CultureInfo.InvariantCulture)}/{Text("day")}";
        effectV.text = Number(team.GetEffectV()) + "%";
    }

    void ShowDitail()
    {
        var isOpen = showDetail && team != null;
        detialG.Active = isOpen;
        detailBut.icon = isOpen ? "fold" : "unfold";
        // 210 closed, 510 open; the mask takes the same height below, so that it covers the whole
        // card.
        Get<Widget>()!.size.Y = ClosedHeight + (isOpen ? DetailHeight : 0);
        // The card's middle moves down as it grows.
        infoG.Get<Widget>()!.At = new(0, isOpen ? DetailHeight / 2 : 0);
        mask.Get<Widget>()!.size.Y = Get<Widget>()!.size.Y;
        if (isOpen) ShowTraining(team!);
    }

    void ShowTraining(ProjectTeamData crew)
    {
        expSlider.value = crew.exp / crew.GetDefExp();
        // Both levels must have reached the end: with one at 9 and the other at 8, the numbers
        // still show.
        var isTrained = crew.produceLV >= MostLevels && crew.physicalLv >= MostLevels;
        expV.text = isTrained ? Text("已达最大") : $"{Number((int)crew.exp)}/{Number(crew.GetDefExp())}";
        produceLv.text = Number(crew.produceLV + 1);
        phyciaclLv.text = Number(crew.physicalLv + 1);
        upgradeProduceLvBut.Active = crew.produceLV < MostLevels;
        upgradPhycialLvBut.Active = crew.physicalLv < MostLevels;

        // A gap of one point or less counts as rested. Above it the water button shows, and the
        // sweet one only if a research centre exists and has the item activated; a null centre
        // compares as false.
        restedTip.Active = Missing <= 1;
        subTireButB.Active = Missing > 1;
        subTireBut.Active = Missing > 1 && Game.researchCenter?.ItemIsActived(Refill) == true;
        ShowPrice(subTireCost, FoodPrice, $"{Number(foodCost)}/{MyTool.GetNumMathStr(Game.GetObjStoredNum(Refill), 1)}");
        ShowPrice(subTireCostB, WaterPrice, Number(MyTool.GetResetTireCost(Missing, isFood: false)));
    }

    static void ShowPrice(Label label, Price price, string words) => (label.text, label.colour) = (words, price.CanPay() ? Tones.Text : Tones.Bad);

    /// <summary>Either lesson costs the same experience, and the crew gains a level.</summary>
    public void OnUpgradeAttr(bool produce)
    {
        // Checked here too, since the method is public and can be called without the button. Only
        // the chosen level has to be below 9.
        if (team == null || !CanLearn || (produce ? team.produceLV : team.physicalLv) >= MostLevels) return;
        team.exp -= team.GetExpCost(team.produceLV);
        team.level++;
        if (produce) team.produceLV++;
        else team.physicalLv++;
        FlashData(team);
    }

    /// <summary>Pure water brings back all stamina, something sweet a part of it.</summary>
    public void OnAddPhysicalByPay(bool byWater)
    {
        if (team == null || Missing <= 0) return;
        // Taken before the stamina changes: WaterPrice is worked out from Missing at each read and
        // would differ after the refill.
        var price = byWater ? WaterPrice : FoodPrice;
        if (!price.Ask()) return;
        // For water, dropping the fraction and adding one covers the whole gap: 70.4 missing gives
        // 71, and so does 70. For food the gain depends on foodCost, not on the gap.
        var gain = byWater ? (int)Missing + 1 : MyTool.GetResetTireNumByPay(foodCost, isFood: true);
        price.Pay();
        team.ChengePhysical(gain);
        FlashData(team);
        ShowAddFeeling(gain);
    }

    void ShowAddFeeling(int gain)
    {
        var risen = tireV.Object.Copy(tireSlider.Object).Get<Label>()!;
        (risen.text, risen.colour, risen.At) = ($"+{Number(gain)}", Tones.Good, new(0, 46));
        risen.Object.ScaleTo(2, .3f).RealTime();
        risen.FadeTo(0, .5f).After(.3f).RealTime();
        // Outlives the fade, which starts at 0.3 and ends at 0.8.
        risen.Object.Destroy(1);
        // A refill can come while the bar still shakes; without the stop and the reset, the next
        // shake would start from a scale caught midway.
        tireSlider.Object.StopTweens();
        tireSlider.Object.Scale = System.Numerics.Vector3.One;
        tireSlider.Object.ShakeScale(.2f, .1f).RealTime();
    }

    public void OnShowDetail()
    {
        showDetail = !showDetail;
        // The card has its new height before the event goes out, so a listener can arrange the
        // cards by it.
        ShowDitail();
        DetailToggled?.Invoke(this);
    }

    /// <summary>The camera goes to the crew, and the panel makes way.</summary>
    public void GoCurPos()
    {
        if (team?.GetLeader() is not { } leader) return;
        Object.GetAbove<PanelBase>()?.OnExit();
        CamContrallor.InstanceOrNull?.FllowActor(leader);
    }

    static string Text(string key) => GUItool.LabeStrSet(key);
    static string Number(int value) => value.ToString(CultureInfo.InvariantCulture);

    void IHasSample.ShowSample()
    {
        if (Parent != null) return;
        SampleRoom.Show(this, GameInfo.trainRoomID, home =>
        {
            (building, showDetail) = (home, true);
            // Comes after building and showDetail are set, as drawing reads both.
            FlashData(new ProjectTeamData { physicalV = 1130, exp = 260, belongBuilding = home });
        });
    }
}
