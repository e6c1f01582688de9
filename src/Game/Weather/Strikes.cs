namespace Lamplight.Game.Weather;

/// <summary>What gale, rain and lightning do to those who are outside, each second.</summary>
static class Strikes
{
    const float Road = 31, Surface = 30, Reach = 3;
    const float BoltsPerSecond = .3f, PowerOfBolt = .05f;
    const int RustsEvery = 10; // seconds; one would see nothing but numbers else

    static Chance Chance => Stage.Current.Chance;
    static GameInfo Game => GameInfo.Instance;
    static List<Monster> Raiders => HomeBattle.InstanceOrNull?.baseMonsList ?? [];

    /// <summary>Whoever flies is blown away first; then a gust takes somebody off the road.</summary>
    public static void Gale()
    {
        Raiders.FindLast(raider => raider.Exists() && raider.data.Flies && Chance.Roll(.1f))?.OnWindFly();
        var place = SomewhereOnTheRoad();
        MyTool.SetVFX(null, VFX.fx_hugeWind, place);
        if (WhoIsAt(place) is not { } victim || victim.actionState == ActionState.dizzy) return;
        victim.OnWindFly();
        TellOf(victim, "有人被飓风卷走");
    }

    /// <summary>Rain eats at the turret. A crew with wrenches is cheaper than a new one.</summary>
    public static void Rust()
    {
        if (HomeWeatherManager.Instance.curDisaster.curCycle % RustsEvery == 0 && Game.battery is { } turret && turret.Exists())
            turret.OnHurt(RustsEvery * (.3f * Game.ResearchLevel + .5f));
    }

    /// <summary>The turret catches some of the bolts, and fills the stores with them.</summary>
    public static void Lightning()
    {
        if (!Chance.Roll(BoltsPerSecond)) return;
        if (Visitors.Instance.allClientsList.FindLast(person => IsOutside(person) && Chance.Roll(.1f)) is { } walker)
        {
            TellOf(walker, "有人被闪电击中");
            Bolt(walker.Position + Chance.Range(-.5f, 1) * Vector3.UnitY);
            walker.OnFlashHurt();
        }
        Raiders.FindLast(raider => raider.Exists() && Chance.Roll(.2f))?.OnFlashHurt();
        var place = SomewhereOnTheRoad();
        Bolt(place);
        WhoIsAt(place)?.OnFlashHurt();
        if (Chance.Roll(.5f)) CatchBolt();
        if (Chance.Roll(.1f)) Airships.InstanceOrNull?.CatchBolt();
    }

    static void CatchBolt()
    {
        if (Game.battery is not { } turret || !turret.Exists() || Game.powerStation is not { } power) return;
        Bolt(turret.Position + new Vector3(Chance.Range(-3f, 3), Chance.Range(-.5f, 5) + 6, -3));
        // What is full stays full: a day of storms would fill the stores four times over.
        var gain = Math.Clamp(power.GetMaxCapcity() - power.GetCurCapcity(), 0, PowerOfBolt * power.GetMaxCapcity());
        if (gain < 1) return;
        power.AddOrSubCapcity(gain);
        MainUIPanel.InstanceOrNull?.ShowAddPower((int)gain);
    }

    static void Bolt(Vector3 place)
    {
        MyTool.SetVFX(null, VFX.fx_lightningB, place);
        MyTool.HearAt(Chance.Roll(.5f) ? "thunderA" : "thunderB", place);
    }

    static Vector3 SomewhereOnTheRoad() => new(Chance.Range(-10f, 25), Road + Chance.Range(0f, 2), 4);

    static ActorBase? WhoIsAt(Vector3 place) => Visitors.Instance.allClientsList.Where(IsOutside).Concat<ActorBase>(Raiders)
        .FirstOrDefault(person => person.Lives() && Vector3.Distance(person.Position, place) < Reach);

    /// <summary>
    /// The bunker's own people have tied themselves to something. Whoever wants to become one of them, or has sent its heroes off, does
    /// as they do.
    /// </summary>
    static bool IsOutside(Client person) => person.Lives() && person.team == null && person.Position.Y >= Surface && !person.StandsFast;

    /// <summary>A storm takes many. Nobody wants to hear of each.</summary>
    static void TellOf(ActorBase victim, string words)
    {
        if (InfoTipManager.IsNewsThat(words, quiet: 120))
            InfoTipManager.Instance.InsetOneInfoTip(new InfoTipData(OwnWords.Anew(words), 7, infoTipType.warning) { showLastTime = false }, victim);
    }
}
