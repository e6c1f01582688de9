/*
 * Lets the player fill up to three places with soldiers and weighs them against the area's
 * strength before they march. Each pick or change goes through Set, which stores it and has
 * FlashAttack redraw the places, the odds and the foretold losses. FlashData must name the area
 * first, since the sums read its strength. EnterBattle hands the troop to the battle window and
 * waits for that to close.
 */
namespace Lamplight.Game.World;

/// <summary>Which soldiers are sent to take an area, and whether that is wise.</summary>
public sealed class SoldierSetWin : PanelBase<SoldierSetWin>, IAreaWindow
{
    const float Hopeless = .8f, Safe = 1.2f;

    public Window window = null!;
    public List<GarrisonUnit> playedUnitList = [];
    public Label ours = null!, theirs = null!, tipLabel = null!, losses = null!;
    public Bar odds = null!;
    public Button enterBut = null!;

    /// <summary>
    /// Both arrays share one index, the place. Kind 0 means an empty place, and no kind may stand
    /// in two places, or ToDictionary in soldierDic throws.
    /// </summary>
    readonly int[] kinds = new int[3], nums = new int[3];
    AreaUIUnit area = null!;

    Dictionary<int, int> soldierDic => Enumerable.Range(0, kinds.Length).Where(i => kinds[i] > 0).ToDictionary(i => kinds[i], i => nums[i]);

    protected override void Start()
    {
        for (var i = 0; i < playedUnitList.Count; i++)
        {
            // Copies for the handlers below: they would all share the loop's i, which has run past
            // the end by the time they are called.
            var (place, unit) = (i, playedUnitList[i]);
            (unit.Ready, unit.Posted) = (Ready, () => soldierDic);
            unit.Picked = soldier =>
            {
                nums[place] = 0; // whoever stood there makes way
                Set(place, soldier, Enough(soldier));
            };
            unit.Changed = change => Set(place, kinds[place], nums[place] + change);
        }
        enterBut.Click = EnterBattle;
        (enterBut.Enabled, enterBut.Why) = (() => WhyNot == null, () => Text(WhyNot));
    }

    /// <summary>Somebody goes, and nobody who has left the camp meanwhile.</summary>
    string? WhyNot =>
        soldierDic.Count == 0 ? "未设置士兵"
        : soldierDic.Any(kind => Reserve.Ready().GetValueOrDefault(kind.Key) < kind.Value) ? "兵营没有更多的士兵！" : null;

    public void FlashData(AreaUIUnit area)
    {
        this.area = area;
        Array.Clear(kinds);
        Array.Clear(nums);
        FlashData();
        (window.Title, window.Note, window.photo.sprite, window.AtTop) = (area.Name, Text("area_take"), area.Photo, area.pepleMapData.IsInTheSouth);
        FlashAttack();
    }

    /// <summary>Who is still at home, with these away.</summary>
    Dictionary<int, int> Ready()
    {
        var (ready, troop) = (Reserve.Ready(), soldierDic);
        return ready.ToDictionary(kind => kind.Key, kind => kind.Value - troop.GetValueOrDefault(kind.Key));
    }

    /// <summary>So many more of this kind make it a safe thing, or else all there are.</summary>
    int Enough(int soldier)
    {
        var (all, lacking) = (Ready().GetValueOrDefault(soldier), Safe * area.Strength - AreaBattle.Strength(soldierDic));
        // With an enemy of 100, 60 already posted and a worth of 7 each, 120 - 60 = 60 is lacking,
        // so 9 go, or 5 if only 5 are left. The inner Max keeps the upper bound from falling under
        // 1, where Clamp would throw; WhyNot still stops a soldier who isn't there.
        return Math.Clamp((int)MathF.Ceiling(lacking / AreaBattle.WorthOf(soldier)), 1, Math.Max(1, all));
    }

    void Set(int place, int soldier, int num)
    {
        (kinds[place], nums[place]) = num > 0 ? (soldier, num) : default;
        FlashAttack();
    }

    public void FlashAttack()
    {
        for (var i = 0; i < playedUnitList.Count; i++) playedUnitList[i].FlashData(kinds[i], nums[i]);
        var (strength, enemy) = (AreaBattle.Strength(soldierDic), area.Strength);
        (ours.text, theirs.text) = (Short(strength), Short(enemy));
        // Against an enemy of 100, a strength of 79 is hopeless, 100 uncertain and 130 sure.
        var (words, colour) = strength < Hopeless * enemy
            ? ("凶多吉少", Tones.Bad)
            : strength < Safe * enemy ? ("胜负未知", Tones.Amber) : ("胜券在握", Tones.Good);
        (tipLabel.text, tipLabel.colour, odds.colour) = (strength > 0 ? Text(words) : "", colour, colour);
        losses.text = strength > enemy ? string.Format(Text("area_foretold"), AreaBattle.Losses(soldierDic, enemy)) : "";
        odds.value = strength / (float)(strength + enemy);
    }

    void EnterBattle()
    {
        // soldierDic builds a new dictionary at each read, so later changes to the places don't
        // reach the troop in battle.
        var troop = soldierDic;
        OnExit();
        InfoTipManager.Tell(area.Name + Text("勇敢的战士们开始了探索！！"));
        FieldBattleWin.Instance.FlashBattle(area, troop);
        Run(Supply());
    }

    /// <summary>Whoever stays there has nothing but a ration in the pocket.</summary>
    IEnumerable<Wait> Supply()
    {
        // This has to start after FlashBattle: while the battle window is still closed the
        // condition already holds, and the wait would end at once.
        yield return Until(() => !FieldBattleWin.Instance.IsOpen);
        if (area.IsNew) MapInfoWinB.Instance.FlashData(area);
    }
}
