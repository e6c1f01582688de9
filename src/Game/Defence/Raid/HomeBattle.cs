namespace Lamplight.Game.Defence;

/// <summary>
/// The bunker under attack: who attacks, in which wave, what it has cost and brought. How a battle goes, who attacks and what
/// follows has files of its own.
/// </summary>
public sealed partial class HomeBattle : Manager<HomeBattle>
{
    const float FellOutOfTheWorld = 25;

    public List<Monster> baseMonsList = []; // everybody who came, alive or not yet gone
    /// <summary>The attack: its waves, each a list of groups, a group being kinds and their number.</summary>
    public List<List<Dictionary<int, int>>> monDicListList = [];
    public int maxWave, curWave = -1; // -1 while there is peace
    public bool enterBattle; // the player has begun the fight
    public int battleScore;
    public int lightShowType; // 1 to 3 when the searchlights have drawn them, else below 1
    public Dictionary<int, int> usedBulletDic = []; // by their number, in this battle
    public readonly WaysOfFighting ways = new();
    public readonly Dictionary<int, int> felledBy = []; // how many, by the kind of gun that struck last
    public int felledWherePointed;
    public int killed => felledBy.Values.Sum(); // in this battle

    public bool isWildFieldAttack; // whoever loses to them pays at once
    public Gangs? curGangs; // who sent them
    public bool isRobBattle; // a gang sent them: whoever beats it is talked about
    public bool isOfTheDead; // not a fight against the living
    public int attackingTribe; // whose people they are, from 0 to 4
    public RaidToOrder? order; // how they differ from all others
    float beganAt;

    /// <summary>Whose war it is; none when the dead attack, a gang, or people who want their money.</summary>
    public Tribe? Neighbour => isOfTheDead || isWildFieldAttack || curGangs != null ? null : TribeSystem.InstanceOrNull?.GetTibeByTribeId(attackingTribe);

    protected override void Awake()
    {
        Object.GetOrAdd<RaidCalendar>();
        Object.GetOrAdd<NightWalkers>();
        Object.GetOrAdd<RaidNoise>();
        Object.GetOrAdd<LongNight>();
        Object.GetOrAdd<StandardBearer>();
    }

    /// <summary>From the horn until the player is home again. Nothing of it is saved: a game that is left in it begins before it.</summary>
    public bool IsFought { get; private set; }

    public float Minutes => (Now - beganAt) / 60;

    /// <summary>Somebody attacks, and the turret still stands.</summary>
    public static bool IsOn => InstanceOrNull?.InBattle() == true;

    public bool InBattle() => curWave >= 0 && GameInfo.InstanceOrNull?.battery is not { InBattleMode: true, data.hp: <= 0 };

    /// <summary>The attackers who are alive.</summary>
    public IEnumerable<Monster> Alive => baseMonsList.Where(monster => monster.Exists() && monster.IsAlive);

    /// <summary>How far the first of them has come along the road; none while nobody is there.</summary>
    public float? Foremost
    {
        get
        {
            float? first = null;
            foreach (var monster in baseMonsList)
                if (monster.Exists() && monster.IsAlive && !(monster.Position.X >= first)) first = monster.Position.X;
            return first;
        }
    }

    /// <summary>How many attackers are alive. Those who fell out of the world die.</summary>
    public int LastMonNum()
    {
        var alive = 0;
        for (var i = baseMonsList.Count - 1; i >= 0; i--)
        {
            var monster = baseMonsList[i];
            if (!monster.Exists() || !monster.IsAlive) continue;
            if (monster.Position.Y < FellOutOfTheWorld) monster.OnHurt(10_000_000);
            else alive++;
        }
        return alive;
    }

    /// <summary>Forgets those who are gone.</summary>
    public void FlashBaseMon() => baseMonsList.RemoveAll(monster => !monster.Exists());

    /// <summary>One of them has fallen.</summary>
    public event Action<ActorData>? Fell;

    internal void CountFallen(ActorData monster, int gun, bool isPointedOut)
    {
        if (curWave < 0) return;
        if (isPointedOut) felledWherePointed++;
        felledBy[gun] = felledBy.GetValueOrDefault(gun) + 1;
        Fell?.Invoke(monster);
    }

    /// <summary>A weapon has used ammunition.</summary>
    public void SetBulletUsed(int bulletId, int usedNum) => usedBulletDic[bulletId] = usedBulletDic.GetValueOrDefault(bulletId) + usedNum;

    /// <summary>Changes how much of this week's safety is left.</summary>
    public void SetWeekSaveV(int v)
    {
        var home = HomeFieldManager.Instance;
        (home.weekSaveV, home.needSave) = (Math.Clamp(home.weekSaveV + v, 0, 100), true);
    }

    public int GetBattleScore(int maxWave, int lightShowType) =>
        maxWave * 10 * lightShowType switch { 1 => 2, 2 => 4, 3 => 8, _ => 1 };
}
