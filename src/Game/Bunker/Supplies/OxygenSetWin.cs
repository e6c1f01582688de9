/*
 * Shows one supply at a time, chosen by type, and keeps its figures current. FlashData switches on
 * the parts that belong to the type, fills in the fixed words and refreshes at once; Update then
 * repeats Refresh whenever the timer is due. Refresh goes by the type that FlashData stored, so
 * the two stay in step.
 */
namespace Lamplight.Game.Bunker;

/// <summary>The window of one supply: what it does, how long it lasts, and how much of it everybody gets.</summary>
public sealed class OxygenSetWin : Script
{
    public Label unitName = null!, unitInfo = null!;
    public Sprite unitIcon = null!;
    public SceneObject rateG = null!; // who uses it
    public Bar peopleRate = null!;
    public Label peopleRateV = null!, powerRateV = null!;
    public AddOxygenWin addOxygenWin = null!;
    public FoodUsedObjUnit addFoodUnit = null!;
    public DrugUsedObjUnit addDrugUnit = null!;
    public ChoiceItemWinForPower choiceTypeWin = null!;
    public int type;

    Every second = new(1);

    sealed record Words(string Title, string Icon, string Info);

    static readonly Dictionary<int, Words> Supplies = new()
    {
        [MainUIInfoShowWin.Food] = new("地堡食物供给", "type_food",
            "地堡里的工作人员及驻守士兵，需要食物供给。\n食物供给的设定会影响人员的状态。\n管理员良好的的饮食情况会有效提升其相关建筑的效率。\n士兵饥饿状态会严重影响其战力情况。"),
        [MainUIInfoShowWin.Drugs] = new("地堡卫生指数", "type_drug",
            "外部人员进入地堡，工厂的生产货物，会带来大量的污染及病毒。\n糟糕的卫生环境也会降低人们的免疫能力，引发人们的病变。\n高质量的卫生环境可以有效降低地堡内人群发生病变的几率。\n高质量的卫生环境也是提高人们对地堡的声望加成。"),
        [MainUIInfoShowWin.Oxygen] = new("地堡氧气指数", "oxygen",
            "外部空气核污染严重，地堡需要建立无污染的氧气环境。\n氧气含量可以有效影响日常顾客的数量。\n尽量减少无关人员在地堡的呼吸，消耗宝贵的氧气。"),
    };

    public void FlashData(int type)
    {
        this.type = type;
        (addOxygenWin.Object.Active, rateG.Active) = (type == MainUIInfoShowWin.Oxygen, type == MainUIInfoShowWin.Oxygen);
        addFoodUnit.Object.Active = type == MainUIInfoShowWin.Food;
        addDrugUnit.Object.Active = type == MainUIInfoShowWin.Drugs;
        // Coins, popularity and water have no entry. For them the method ends with the three parts
        // switched off and the old words left in place, no deed is told, and the stored type keeps
        // Refresh idle too.
        if (!Supplies.TryGetValue(type, out var words)) return;
        (unitName.text, unitIcon.sprite, unitInfo.text) = (Text(words.Title), words.Icon, Text(words.Info));
        Deeds.Tell(Deed.SawSupply, about: type);
        Refresh();
    }

    protected override void Update()
    {
        if (second.Due()) Refresh();
    }

    void Refresh()
    {
        if (type == MainUIInfoShowWin.Food) addFoodUnit.FlashData();
        if (type == MainUIInfoShowWin.Drugs) addDrugUnit.FlashData();
        if (type != MainUIInfoShowWin.Oxygen) return;
        addOxygenWin.Flash();
        GameInfo.Instance.FlashPersonOxygenRate();
        var people = GameInfo.Instance.GetPersonOxygenRate();
        // The bar takes the exact share, the texts whole percents. Power gets what the truncated
        // share of the people leaves, so both add up to 100: 0.376 gives 37% and 63%.
        peopleRate.value = people;
        (peopleRateV.text, powerRateV.text) = ($"{(int)(100 * people)}%", $"{100 - (int)(100 * people)}%");
    }
}
