namespace Lamplight.Game.Buildings;

/// <summary>
/// Speaks for all rooms that wait for materials, and for all shelves that are nearly empty: one line each, now and then,
/// however many rooms there are. A tap leads to where the thing comes from that is wanted most.
/// </summary>
public sealed class Scarcity : Manager<Scarcity>
{
    const float SecondsBetweenWords = 150;
    const int MostNamed = 3;
    const float PlentyOfMeals = 10; // days that they last

    Every look = new(5);
    List<Building> waitedBefore = [];
    float factoriesSpeak, shopsSpeak; // not before
    InfoTipUnit? ofShops;

    protected override void Update()
    {
        if (!look.Due() || !GameInfo.IsAtHome) return;
        LookAtFactories();
        LookAtShelves();
    }

    /// <summary>Whoever gets something a moment later hasn't really waited.</summary>
    void LookAtFactories()
    {
        var waiting = HomeFieldManager.Instance.GetActivedBuildingList().FindAll(room => room.AwaitedMaterial > 0);
        var patient = waiting.FindAll(waitedBefore.Contains);
        waitedBefore = waiting;
        if (patient.Count == 0 || Now < factoriesSpeak) return;
        factoriesSpeak = Now + SecondsBetweenWords;
        var lacking = patient.GroupBy(room => room.AwaitedMaterial).OrderByDescending(rooms => rooms.Count()).Select(rooms => rooms.Key).ToList();
        Remind(patient.Count == 1 ? patient[0].NumberedName + Text("缺少材料") + GUItool.NameOf(lacking[0])
            : string.Format(Text("factories_lack"), patient.Count, NamesOf(lacking)), () => GameBeginFlow.InstanceOrNull?.ShowSource(lacking[0]));
    }

    void LookAtShelves()
    {
        var scarce = HomeFieldManager.Instance.GetWarehouseList().OfType<WareHouse>().SelectMany(shop => shop.Scarce).Distinct().ToList();
        if (scarce.Count == 0)
        {
            if (ofShops.Exists()) ofShops.DoDestroy();
            ofShops = null;
        }
        else if (Now >= shopsSpeak)
        {
            shopsSpeak = Now + SecondsBetweenWords;
            ofShops = Remind(Text("售卖货物存量不足！") + NamesOf(scarce), () => ShowSource(scarce[0])) ?? ofShops;
        }
    }

    /// <summary>The kitchen feeds the bunker before it cooks for the shop.</summary>
    static void ShowSource(int goods)
    {
        if (GameInfo.Instance.GetFoodLastDay() > PlentyOfMeals) GameBeginFlow.InstanceOrNull?.ShowSource(goods);
        else ItemInfoWin.InstanceOrNull?.FlashDataById(goods);
    }

    static string NamesOf(List<int> things) => string.Join(Text("，"), things.Take(MostNamed).Select(GUItool.NameOf));

    /// <summary>The very same words once a day.</summary>
    static InfoTipUnit? Remind(string words, Action opens) => InfoTipManager.IsNewsThat(words) ? InfoTipManager.Remind(words, opens) : null;
}
