using static Lamplight.Game.People.ActionState;

namespace Lamplight.Game.People;

// Below ground everybody breathes, eats and stays healthy out of the bunker's stores.
public partial class ActorBase
{
    const float NoRation = 0.1f;

    Routine? suffering;
    Every breath = new(1);

    /// <summary>Lacks something badly.</summary>
    bool inLuckResAction => suffering is { IsRunning: true };

    bool IsResident => IsStaff || ActorData.IsSoldier(data.ID);

    /// <summary>How long this person endures, drawn once.</summary>
    public virtual void InitResFelling() => DrawFeelings((50, 249), (50, 199));

    protected void DrawFeelings((int Least, int Most) air, (int Least, int Most) others)
    {
        data.oxyenFelling = data.maxOxygenFellingV = Chance.Range(air.Least, air.Most);
        data.foodFelling = data.maxFoodFellingV = Chance.Range(others.Least, others.Most);
        data.hygienceFelling = data.maxHygienceFellingV = Chance.Range(others.Least, others.Most);
    }

    /// <summary>Once a second: what this person uses, and how it feels about it.</summary>
    public virtual void UseRes()
    {
        if (!breath.Due() || !IsUnderground || isDead || GameInfo.BunkerRests) return;
        if (!inLuckResAction && FallsShort()) return;
        data.inBateryTime++;
        if (InWork()) data.workedTime++;
        FlashOxygenFeeling();
        FlashDrugFeeling();
        FlashFoodFeeling();
    }

    bool FallsShort()
    {
        if (data.oxyenFelling <= 0) return Suffer(Shortage.Air);
        if (data.foodFelling <= 0) return data.ID < 700 || Suffer(Shortage.Food);
        if (data.hygienceFelling > 0) return false;
        return this is Client && Chance.Roll(0.05f) || Suffer(Shortage.Medicine);
    }

    public virtual void FlashOxygenFeeling()
    {
        if (!GameInfo.AirCounts) return;
        var game = GameInfo.Instance;
        var used = game.GetOxygenRate() * data.oxygenPoint;
        game.FlashActorAndPowerUsedOxygen(-0.2f * used, false);
        if (data.ID is >= 300 and <= 399) game.SetClientUsedOxygen(used);
        var cans = game.CansADay(data) / TimeSystem.Instance.oneDayTime;
        if (data.airUsedV == 0) data.airUsedV = cans * data.inBateryTime; // nobody has counted them before
        data.airUsedV += cans;
        data.oxyenFelling = Drift(data.oxyenFelling, game.GetOxygenRate(), data.maxOxygenFellingV);
        StandUp();
    }

    public virtual void FlashDrugFeeling()
    {
        if (!GameInfo.HygieneCounts || !IsResident) return;
        data.hygienceFelling = Drift(data.hygienceFelling, GameInfo.Instance.GetHygienicRate(), data.maxHygienceFellingV);
        if (data.hygienceFelling <= 0) TakeFromTheShelf();
    }

    /// <summary>
    /// Nobody has filled the cabinet for a while. Before people die beside a full warehouse, they
    /// help themselves, the ill as well.
    /// </summary>
    void TakeFromTheShelf()
    {
        var game = GameInfo.Instance;
        if (game.curDrugNum > 0 || game.GetObjStoredNum(game.curDrugId) < 1) return;
        game.SubObjFormWareHouse(game.curDrugId, 1);
        data.hygienceFelling = data.maxHygienceFellingV;
    }

    /// <summary>Down by one where hardly anything is given out, else up to the most.</summary>
    static float Drift(float feeling, float ration, int most) => ration <= NoRation ? feeling - 1 : MathF.Min(feeling + 1, most);

    /// <summary>Half a ration keeps the feeling, more lifts it. Hunger needs an empty store.</summary>
    public virtual void FlashFoodFeeling()
    {
        if (!GameInfo.FoodCounts || !IsResident) return;
        var ration = GameInfo.Instance.GetFoodRate();
        if (ration >= 0.5f) Eat(ration);
        else GoHungry(ration);
        if (ration > NoRation && data.foodFelling <= 0) data.foodFelling = 10;
    }

    void GoHungry(float ration)
    {
        if (data.foodFelling <= 0) EatAnythingElse();
        if (data.foodFelling <= 0) return;
        data.foodFelling -= 5 * (1 - 2 * ration);
        if (ration >= 0.3f || !Chance.Roll(0.1f)) return;
        if (Chance.Roll(0.7f)) Say("好饿！！");
        else ShowMood(Mood.food);
    }

    void EatAnythingElse()
    {
        if (GameInfo.Instance.EatAnythingElse()) data.foodFelling = data.maxFoodFellingV;
    }

    void Eat(float ration)
    {
        data.foodUsedV += data.foodPoint * GameInfo.UsedAt(GameInfo.Instance.autoSetedFoodRateV);
        if (data.foodFelling < data.maxFoodFellingV) data.foodFelling += (2 * ration - 1) * 10;
        StandUp();
        if (actionState is idle or randomMove && !IsSeated && Chance.Roll(0.02f)) mAnimator?.Play("eat");
    }

    void StandUp()
    {
        if (!inLuckResAction) StandOrFall(false);
    }

    /// <summary>Portions of the basic food a day.</summary>
    public float GetFoodNumPreDay() => data.GetFoodNumPreDay();

    /// <summary>Outside, people lean into the wind.</summary>
    public void InDisasterAction()
    {
        if (HomeWeatherManager.Current != Disaster.inWind || !mAnimator.Exists()) return;
        if (inLuckResAction || inFlyAndFall || actionState == dizzy) return;
        var lean = 0;
        if (Position.Y > Surface
            && actionState is goWaitForEvent or goToBuilding or waitForEvent or leave or goFindActor or follow or escape or randomRun)
        {
            lean = Object.Forward.X switch { < -0.77f => -30, > 0.87f => 30, _ => 0 };
        }
        TiltBody(lean);
    }
}
