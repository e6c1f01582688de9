namespace Lamplight.Game.Tutorial;

// Everybody on the road who had other plans for the evening.
public sealed partial class Landing
{
    const int Raider = 500, Survivors = 25, Raiders = 20;

    readonly List<Client> people = [];
    readonly List<Monster> dead = [];

    IEnumerable<Wait> FillRoad()
    {
        for (var i = 0; i < Survivors; i++) AddSurvivor();
        for (var i = 0; i < Raiders; i++)
        {
            AddRaider(i);
            yield return NextFrame;
        }
        foreach (var runner in people.Where(runner => runner.Exists())) runner.SetTarget(Around(Ground, 3));
    }

    Vector3 Around(Vector3 place, float reach) => place + new Vector3(Chance.Range(-reach, reach), 0, Chance.Range(-1f, 1));

    void AddSurvivor()
    {
        var kind = Visitors.Instance.GetSysClientClientId(Chance.Range(0, 3));
        if (Home.CreatClient(kind, null) is not { } runner) return;
        runner.Position = new Vector3(Chance.Range(-40f, 40), Altitude.Road, Chance.Range(1f, 5));
        runner.TransState(ActionState.randomRun);
        runner.SetTarget(Around(Ground, 30));
        runner.SetMaxSpeed(Chance.Range(2f, 8));
        people.Add(runner);
    }

    /// <summary>They come from both sides at once.</summary>
    void AddRaider(int number)
    {
        var record = Game.monsterDefData[Raider].Clone();
        var side = number % 2 == 1 ? Chance.Range(20, 29) : Chance.Range(-30, -21);
        record.pos = new Vector3(side, 30.5f, Chance.Range(2f, 5));
        if (MyTool.InsNewActor(record)?.Get<Monster>() is not { } raider) return;
        raider.TransState(ActionState.goFindActor);
        raider.SetTarget(Ground + new Vector3(Chance.Range(-10, 9), 0, 0));
        raider.SetMaxSpeed(4);
        dead.Add(raider);
    }

    /// <summary>Neither the living nor the dead want to know what is in there.</summary>
    void Scatter()
    {
        foreach (var raider in dead.Where(raider => raider.Exists()))
        {
            raider.Say(Chance.Roll(.5f) ? "？？" : "跑");
            Flee(raider, ActionState.leave, 6);
            raider.DoDestroyDelay(Chance.Range(15f, 22));
        }
        foreach (var runner in people.Where(runner => runner.Exists()))
        {
            if (runner.actionState == ActionState.bited)
            {
                runner.HP = 0;
                runner.OnAttAckedAndFly(runner.Position - Vector3.UnitY);
                continue;
            }
            Flee(runner, ActionState.randomRun, 8); // who leaves chooses his own way
            runner.DoDestroyDelay(Chance.Range(5f, 6)); // out of sight, and before curiosity brings them back
        }
    }

    /// <summary>Each to the nearer end of the road, and nobody through the pod.</summary>
    static void Flee(ActorBase who, ActionState state, float pace)
    {
        who.TransState(state);
        who.SetTarget(who.Position with { X = who.Position.X < Ground.X ? -58 : 58 });
        who.SetMaxSpeed(pace);
    }
}
