namespace Lamplight.Game.World;

/// <summary>
/// A fight out in the country, as figures: first those who shoot, then rounds in which everybody strikes at once. The two
/// dictionaries say who still stands.
/// </summary>
public sealed class ArmyBattle(Dictionary<int, int> soldiers, Dictionary<int, int> monsters, int level)
{
    public const int Rounds = 10;

    /// <summary>What one beaten monster teaches, by how far out it lived.</summary>
    static readonly int[] Lessons = [1, 10, 100];

    public Dictionary<int, int> Soldiers { get; } = soldiers;
    public Dictionary<int, int> Monsters { get; } = monsters;

    /// <summary>What the survivors have learnt so far.</summary>
    public int Exp { get; private set; }

    public bool IsDecided => Soldiers.Count == 0 || Monsters.Count == 0;

    public static ActorData? Monster(int id) => GameInfo.Instance.monsterDefData.GetValueOrDefault(id);

    public static bool Shoots(ActorData monster) => monster.motionType == 1 || monster.type == 1;

    /// <summary>Adds up one value over all monsters.</summary>
    public static float Sum(IEnumerable<KeyValuePair<int, int>> monsters, Func<ActorData, float> value) =>
        monsters.Sum(kind => Monster(kind.Key) is { } row ? kind.Value * value(row) : 0);

    static float AttackOf(Dictionary<int, int> soldiers, Predicate<ActorData> which) =>
        (int)soldiers.Sum(kind => which(kind) ? kind.GetDefAttack() : 0);

    /// <summary>The army's own shots, and how many they bring down.</summary>
    public int Shoot()
    {
        var fallen = FellInOrder(Monsters, AttackOf(Soldiers, SoldierKinds.IsRanged), id => Monster(id)?.GetDefHP() ?? 1);
        Learn(fallen);
        return fallen;
    }

    public bool ArmyShoots => AttackOf(Soldiers, SoldierKinds.IsRanged) >= 1;
    public bool MonstersShoot => Sum(Monsters, kind => Shoots(kind) ? kind.GetDefAttack() : 0) > 0;

    /// <summary>Theirs, and how many soldiers are lost.</summary>
    public int BeShotAt() =>
        FellInOrder(Soldiers, Sum(Monsters, kind => Shoots(kind) ? kind.GetDefAttack() : 0), id => SoldierKinds.Of(id)?.GetDefHP() ?? 1);

    /// <summary>Both sides strike with the strength they had when the round began.</summary>
    public void Round()
    {
        var attack = AttackOf(Soldiers, kind => !SoldierKinds.IsMedic(kind));
        var care = AttackOf(Soldiers, SoldierKinds.IsMedic);
        var theirs = (int)Sum(Monsters, kind => kind.GetDefAttack());
        LoseSoldiers(attack, care, theirs);
        Learn(FellInOrder(Monsters, attack, id => Monster(id)?.GetDefHP() ?? 1));
    }

    /// <summary>The best stand in front. The stronger the army beside its enemy, and the more medics it has, the more each of them bears.</summary>
    void LoseSoldiers(float attack, float care, float theirs)
    {
        if (theirs <= 0) return;
        var bears = attack / theirs * (1 + (attack + care > 0 ? care / (attack + care) : 0));
        foreach (var id in Soldiers.Keys.OrderDescending().ToList())
            for (var left = Soldiers[id]; left > 0; left--)
            {
                var toughness = bears * (SoldierKinds.Of(id)?.GetDefHP() ?? 1);
                theirs -= toughness;
                if (theirs > 0 || -theirs < toughness / 2) Soldiers.Change(id, -1);
                if (theirs <= 0) return;
            }
    }

    /// <summary>One after another falls as long as there is strength left; the last one takes more than there was.</summary>
    static int FellInOrder(Dictionary<int, int> side, float strength, Func<int, int> health)
    {
        var fallen = 0;
        foreach (var id in side.Keys.ToList())
            while (strength > 0 && side.ContainsKey(id))
            {
                side.Change(id, -1);
                strength -= health(id);
                fallen++;
            }
        return fallen;
    }

    void Learn(int beaten) => Exp += beaten * Lessons.ElementAtOrDefault(level);
}
