/*
 * FlashData shows the stock, use and production of the current food, all read anew from GameInfo
 * and HomeFieldManager. The slider sets the ration through OnAutoSet, which redraws the panel, and
 * the switch button opens the choice window for food.
 */
namespace Lamplight.Game.Bunker;

/// <summary>How much everybody eats. The food itself comes out of the store.</summary>
public sealed class FoodUsedObjUnit : Script
{
    public Sprite itemIcon = null!;
    public Label objNum = null!, lastDayNum = null!, targetRate = null!, curFoodUsed = null!, buffTip = null!;
    public Bar objSlider = null!;
    public Slider refSlider = null!;
    public Button moreBut = null!, switchBut = null!;
    public OxygenSetWin oxygenSetWin = null!;

    static GameInfo Game => GameInfo.Instance;

    protected override void Awake()
    {
        refSlider.Changed = OnAutoSet;
        moreBut.Click = ShowWays;
        switchBut.Click = () => oxygenSetWin.choiceTypeWin.FlashData(MainUIInfoShowWin.Food);
    }

    /// <summary>Where food comes from: the kitchen, what it cooks, and who sells some.</summary>
    static void ShowWays()
    {
        MainUIInfoShowWin.Instance.OnExit();
        ItemInfoWin.Instance.FlashDataById(Game.curFoodId);
    }

    public void FlashData()
    {
        var stock = Game.GetObjStoredNum(Game.curFoodId);
        // Use is divided by MealsInPiece to be counted in pieces like production: 30 a day at 3 to
        // a piece makes 10, which is green from 10 made upwards.
        var (made, eaten) = (HomeFieldManager.Instance.GetProduceObjNumPreDay(Game.curFoodId), Game.GetUseFoodNumPreDay() / Game.MealsInPiece);
        itemIcon.sprite = Game.curFoodId.ToString();
        objNum.text = stock + Text("份");
        // The cast keeps the fraction that whole numbers would lose, and the lower bound of 1
        // prevents a division by zero.
        objSlider.value = (float)stock / Math.Max(Game.GetMaxFoodStoriedV(), 1);
        lastDayNum.text = Days(Game.GetFoodLastDay());
        curFoodUsed.text = $"{eaten:0.0} / {made:0.0}";
        curFoodUsed.colour = eaten <= made ? Tones.Good : Tones.Bad;
        refSlider.value = Game.autoSetedFoodRateV;
        targetRate.text = $"{100 * Game.autoSetedFoodRateV:0}%";
        // The bounds belong to the better colour: 0.2 is already amber and 0.7 already good.
        targetRate.colour = Game.autoSetedFoodRateV < 0.2f ? Tones.Bad : Game.autoSetedFoodRateV < 0.7f ? Tones.Amber : Tones.Good;
        buffTip.text = $"{Text("休息时,体力降低效率")}  {100 * Game.GetTireDownRateByFood(false):0}%\n"
            + $"{Text("工作中,体力增加效率")}  {100 * Game.GetTireDownRateByFood(true):0}%";
    }

    void OnAutoSet(float set)
    {
        // FlashData sets the slider too, so an unchanged value must stop here.
        if (set == Game.autoSetedFoodRateV) return;
        Game.OnSetAutoAddFoodRate(set);
        FlashData();
    }
}
