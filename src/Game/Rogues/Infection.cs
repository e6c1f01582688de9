using static Lamplight.Game.People.ActionState;

namespace Lamplight.Game.Rogues;

/// <summary>
/// Somebody has been bitten and said it was nothing. First comes a bandage, then a blanket, then the eyes; until then medicine
/// helps. After that it hunts, until it is driven out. There is never more than one, and nobody turns while the player is out.
/// </summary>
public sealed class Infection : Script
{
    const int NotBefore = 14, ComesInFrom = 28, Medicine = 3;
    const float Likely = .3f, ComesIn = .08f, Walks = 25;
    internal const int TurnsAfter = 60; // seconds
    const int Stages = 3;
    const float DirtOfOne = 100; // each second, before he turns
    const int MostOfOne = 3; // then everybody has learnt how to bandage a bite

    /// <summary>All who fell ill of one another.</summary>
    internal sealed class Outbreak
    {
        public int ill;
    }

    static readonly Colour[] Skins = [Colour.White, Colour.Parse("DDF5D6"), Colour.Parse("A9DDA2"), Colour.Parse("E3DC86")];

    ActorBase person = null!;
    ActionState before;
    TroubleMark? mark;
    InfoTipUnit? notice;
    Routine? course;
    Outbreak outbreak = null!;
    int stage;

    static GameInfo Game => GameInfo.Instance;

    static bool CanBeCaredFor => Game.InHome && !HomeBattle.IsOn;

    /// <summary>Whoever has just wrestled with a night raider may have brought something along. Never in the first two weeks.</summary>
    public static void AfterBite(Client victim)
    {
        if (TimeSystem.Instance.curDay < NotBefore || victim is not { team: null, isBad: false, eventData: null, isDead: false }) return;
        if (Stage.Current.Chance.Roll(Likely * Game.GetIllRateByDrug()) && Worries.HasRoomForMore) Spread(victim, Walks, new Outbreak());
    }

    /// <summary>Once in a while one of the day's customers was bitten on the way here. He wears a bandage and wants no fuss.</summary>
    public static void PerhapsComesIn(int day)
    {
        if (day >= ComesInFrom && Stage.Current.Chance.Roll(ComesIn * Game.GetIllRateByDrug())) RandomSystem.Instance.Run(ComeIn());
    }

    static IEnumerable<Wait> ComeIn()
    {
        yield return Wait.Seconds(Stage.Current.Chance.Range(.2f, .9f) * TimeSystem.Instance.oneDayTime);
        Client? bitten;
        while ((bitten = Visitors.Instance.allClientsList.Find(IsOnTheRoad)) == null || !CanBeCaredFor || !Worries.HasRoomForMore)
            yield return Wait.Seconds(1);
        Spread(bitten, Walks, new Outbreak());
    }

    static bool IsOnTheRoad(Client person) =>
        person.Exists() && person is { actionState: goToBuilding, team: null, isBad: false, eventData: null } && person.Position.Y >= ActorBase.Surface;

    /// <summary>One bad night must not empty the bunker: as long as somebody is ill, everybody else is spared.</summary>
    internal static void Spread(ActorBase victim, float after, Outbreak outbreak)
    {
        if (outbreak.ill < MostOfOne && !Stage.Current.Objects.Every<Infection>().Any(ill => ill.Exists())) Begin(victim, after, outbreak);
    }

    /// <param name="after">Seconds until one can see it.</param>
    public static Infection Begin(ActorBase person, float after) => Begin(person, after, new Outbreak());

    static Infection Begin(ActorBase person, float after, Outbreak outbreak)
    {
        var illness = person.Object.Add<Infection>();
        (illness.person, illness.outbreak, person.data.ill) = (person, outbreak, Math.Max(person.data.ill, 0));
        outbreak.ill++;
        illness.course = illness.Run(illness.InfectedModeAction(after));
        return illness;
    }

    /// <summary>An order to a soldier stops whatever he does, but not his illness: it goes on after the battle.</summary>
    protected override void Update()
    {
        if (course is { IsRunning: false } && CanBeCaredFor && !person.isDead) course = Run(InfectedModeAction(after: 0));
    }

    IEnumerable<Wait> InfectedModeAction(float after)
    {
        ShowStage(0);
        yield return Seconds(after);
        if (person.actionState != inVariation) before = person.actionState;
        person.TransState(inVariation, true);
        person.StandStill();
        if (!mark.Exists()) mark = BubbleLayer.Here.Make<TroubleMark>();
        mark.Show(Object, "sick");
        var isTold = false;
        for (; person.data.ill < TurnsAfter; person.data.ill++)
        {
            if (!CanBeCaredFor)
            {
                isTold = false;
                yield return Until(() => CanBeCaredFor);
            }
            if (!isTold) TellWhoIsIll(TurnsAfter - person.data.ill);
            isTold = true;
            ShowStage(Stages * person.data.ill / TurnsAfter);
            Suffer();
            yield return Seconds(1);
        }
        Turn();
    }

    void TellWhoIsIll(int secondsLeft)
    {
        if (notice.Exists()) notice.DoDestroy();
        var words = string.Format(Text("ill_notice"), person.data.actorName, Medicine, GUItool.NameOf(Ids.drugId));
        notice = InfoTipManager.InstanceOrNull?.InsetOneInfoTip(new InfoTipData(words, true, secondsLeft) { type = infoTipType.warning }, person);
    }

    void ShowStage(int now)
    {
        if (person.mAnimator is not { } body || !body.Exists()) return;
        stage = now;
        body.figure.back = $"wear.ill.{now + 1}";
        person.ChengeColor(Skins[now]);
    }

    void Suffer()
    {
        if (Chance.Roll(.15f)) person.Say(Chance.Pick(RogueTalk.Ill));
        else if (Chance.Roll(.2f)) MyTool.HearAt(stage < 2 ? "cough" : "teethChatter", person.Position);
        if (Chance.Roll(.1f)) person.Hop();
        var friend = Chance.Roll(.05f) ? Visitors.Instance.allClientsList.Find(other =>
            other.Exists() && other != person && Vector3.Distance(other.Position, person.Position) < 6) : null;
        friend?.Say(Chance.Pick(RogueTalk.FriendOfIll));
        foreach (var camp in Camp.All) camp.FindIllActor(person);
        if (stage == Stages - 1) Game.AddDirtyV(DirtOfOne);
    }

    /// <summary>A tap: with medicine it is over at once. Without any, a kind word helps now and then.</summary>
    public void Treat()
    {
        var price = Price.Of(Ids.drugId, Medicine);
        if (price.CanPay()) price.Pay();
        else
        {
            Notices.ShowLine($"{GUItool.NameOf(Ids.drugId)} {Game.GetObjStoredNum(Ids.drugId)}/{Medicine}");
            person.ShowMood(Mood.cry);
            if (!Chance.Roll(.1f)) return;
        }
        Heal();
    }

    void Heal()
    {
        LookWell(person);
        person.Say("多谢，我得救了");
        Game.AddOrSubPopularity(5);
        InfoTipManager.Tell(string.Format(Text("ill_healed"), person.data.actorName), infoTipType.gather, place: person.Position);
        if (person.actionState == inVariation) person.TransState(before, true);
        person.WalkOn();
        End();
    }

    /// <summary>By a medic on patrol, who then shows him the door.</summary>
    public void Cure()
    {
        LookWell(person);
        End();
    }

    internal static void LookWell(ActorBase person)
    {
        person.mAnimator?.figure.back = "";
        person.ChengeColor(Colour.White);
        MyTool.SetVFX(person.Object, VFX.fx_health, person.Position + Vector3.UnitY, true);
    }

    void Turn()
    {
        ShowStage(Stages);
        MyTool.HearAt("lastBreath", person.Position);
        InfoTipManager.InstanceOrNull?.InsetOneInfoTip(new InfoTipData(Text("有人员病毒感染导致变异！"), false, 7) { type = infoTipType.warring }, person);
        End();
        Variation.Begin(person, before, outbreak);
    }

    /// <summary>Healed, turned, or out of the door.</summary>
    public void End()
    {
        if (mark.Exists()) mark.DoDestry();
        if (notice.Exists()) notice.DoDestroy();
        person.data.ill = -1;
        Remove();
        course?.Stop();
    }
}
