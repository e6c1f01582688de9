namespace Lamplight.Game.Buildings;

/// <summary>A pipe that hisses. A tap on it lets off steam; after three minutes it lets go by itself.</summary>
public sealed class SteamLeak : Script, ITapped
{
    const float WreckLies = 40;

    public SceneObject leak = null!, burst = null!;
    public Sound hiss = null!;

    protected override void Start() => BubbleLayer.Here.Make<TroubleMark>().Show(Object, "steamBurst");

    public void OnTapped() => Boiler.Here?.LetOff();

    /// <summary>It lies about for a while; the caretaker has chewing gum.</summary>
    public void Burst()
    {
        (leak.Active, burst.Active) = (false, true);
        hiss.Stop();
        hiss.use = "steamRoar";
        hiss.Play();
        MyTool.HearAt("pipeBursts", Position);
        Object.Destroy(after: WreckLies);
        var witness = Visitors.Instance.allClientsList.Find(person => person.Exists() && Vector3.Distance(person.Position, Position) < 10);
        witness?.Say(Chance.Pick(RogueTalk.AtSteam));
    }
}
