namespace Lamplight.Game.Defence;

/// <summary>Which button would help just now: a pulsing frame round it, and one sentence. Nobody who does well sees any of it.</summary>
public sealed class BattleAdvice : Script
{
    const int CrewsForGuns = 2;
    const int Group = 3, Crowd = 8, Learnt = 2; // who has thrown so often knows how
    const float InSight = 31, CrowdRound = 4;
    static readonly Vector2 CrowdSize = new(240, 130);
    const float FromBars = 32, FromGuns = 60; // the words stand beside the row of buttons, never on it or on its heading
    const float LeftColumn = 290; // who is at the wall, and the squads
    const float Patience = 4; // seconds before somebody who thinks is helped
    const float Soon = 1; // a crowd is on its way
    const float ReadWithin = 10; // then the frame alone reminds, and nothing hangs over the fight
    const float LookoutWaits = 12;
    const float LooksEvery = .5f; // also while the game all but stands still

    public Frame frame = null!;
    public Label words = null!;

    float looked;
    (Widget? Button, string Key)? now; // without a button it is about the crowd
    float since;

    static BatterBattlePanel Display => BatterBattlePanel.Instance;
    static Battery Turret => GameInfo.Instance.battery!;

    protected override void Update()
    {
        if (Clock.RealNow - looked < LooksEvery) return;
        looked = Clock.RealNow;
        // Under a window no button can be pressed.
        var next = Display.enterBattle && Display.clickieWeaponUnit == null && Panels.OverGame == 0 ? Find() : null;
        if (next?.Key != now?.Key) since = Now;
        now = next;
        if (now?.Key == "advice_auto" && Now - since > LookoutWaits && RaidCalendar.IsFirstRaid) LetLookoutHelp();
        var patience = now?.Button == null ? Soon : Patience;
        var shows = now != null && Now - since >= patience;
        (frame.Active, words.Active) = (shows, shows && Now - since < patience + ReadWithin);
        if (!shows) return;
        words.text = Text(now!.Value.Key);
        frame.alpha = 1;
        frame.FadeTo(.35f, .45f).RealTime();
        if (now.Value.Button is not { } button)
        {
            ShowCrowd();
            return;
        }
        if (Stage.Widgets.PlaceOf(button) is not { } place) return;
        (frame.Object.WorldPosition, frame.size) = (new Vector3(place.Middle, 0), place.Size + new Vector2(18));
        var isLow = place.Middle.Y < 0;
        var row = Stage.Widgets.PlaceOf(isLow ? Display.weaponG : Display.topLine)!.Value;
        var leftmost = words.TextSize.X / 2 + (isLow ? 30 : LeftColumn) - Stage.Screen.Width / 2;
        words.Object.WorldPosition = new Vector3(MathF.Max(place.Middle.X, leftmost),
            row.Middle.Y + (isLow ? row.Size.Y / 2 + FromGuns : -row.Size.Y / 2 - FromBars), 0);
    }

    /// <summary>Round those who stand thickest, with the words above them.</summary>
    void ShowCrowd()
    {
        if (PlaceOfCrowd(atLeast: 1) is not { } place) return;
        (frame.Object.WorldPosition, frame.size) = (new Vector3(place, 0), CrowdSize);
        var room = Stage.Screen.Width / 2 - words.TextSize.X / 2 - 30;
        words.Object.WorldPosition = new Vector3(Math.Clamp(place.X, -MathF.Max(0, room), MathF.Max(0, room)), place.Y + CrowdSize.Y / 2 + FromBars, 0);
    }

    /// <summary>Where on the screen they stand thickest, once so many are in reach.</summary>
    internal static Vector2? PlaceOfCrowd(int atLeast)
    {
        var near = HomeBattle.Instance.Alive.Where(monster => monster.Position.X < InSight).Select(monster => monster.Position).ToList();
        if (near.Count < atLeast || Stage.Current.Shown.MainEye is not { } eye) return null;
        var middle = near.MaxBy(place => near.Count(other => Vector3.DistanceSquared(place, other) < CrowdRound * CrowdRound));
        var seen = Stage.Current.Screen.ToUi(middle + Vector3.UnitY, eye);
        return new(seen.X, seen.Y);
    }

    /// <summary>Nobody loses the first raid for not knowing a button: the lookout presses it, and says so.</summary>
    void LetLookoutHelp()
    {
        Display.weaponUnitList.Find(gun => gun.data != null)?.OnSwith();
        Notices.ShowTip(Text("battle_lookout"));
    }

    /// <summary>The most urgent first.</summary>
    static (Widget? Button, string Key)? Find()
    {
        if (HomeBattle.Instance.LastMonNum() == 0) return null;
        if (!Display.weaponUnitList.Exists(gun => gun.data is { isAuto: true }) && Display.weaponUnitList.Find(gun => gun.CanShot()) is { } idle)
            return (idle.autoBut, "advice_auto");
        if (Display.lackBulletBut.Active) return (Display.lackBulletBut, "advice_bullets");
        if (Display.lackPowerBut.Active && BatterBattlePanel.ChosenGuns().Any(gun => gun.GetPowerV() > 0))
            return (Display.lackPowerBut, "advice_power");
        if (Turret.data.hp < Turret.data.GetDefHP() * .6f && Turret.repairTeams.Count == 0 && Display.turretCard.CanCallCrew)
            return (Display.turretCard.repairBut, "advice_repair");
        if (Turret.guns.Down > 0 && Turret.repairTeams.Count < CrewsForGuns && Display.turretCard.CanCallCrew)
            return (Display.turretCard.repairBut, "advice_guns");
        if (Turret.data.hp < Turret.data.GetDefHP() * .4f && Display.helpBut.Active && HelpInBattleBut.Cost.CanPay())
            return (Display.helpBut, "advice_help");
        if (Display.pointed < Learnt && InReach >= Group) return (null, "advice_point");
        if (Display.thrown < Learnt && IsCrowded && Display.weaponUnitListB.Find(gun => gun.data is { isAuto: false } && gun.CanShot()) is { } thrown)
            return (thrown.Get<Widget>()!, "advice_drop");
        return null;
    }

    static bool IsCrowded => InReach >= Crowd;

    static int InReach => HomeBattle.Instance.Alive.Count(monster => monster.Position.X < InSight);
}
