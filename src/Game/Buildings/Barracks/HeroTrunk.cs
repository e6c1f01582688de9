namespace Lamplight.Game.Buildings;

/// <summary>
/// The trunk of a hero who has just moved in. Call <see cref="Open"/> once the hero stands beside it: the lid creaks, light comes
/// out, and after it what this hero has a nose for.
/// </summary>
public sealed class HeroTrunk : Script, IHasSample
{
    const float Creaks = .5f, Between = .16f;
    static readonly Vector3 IsOpen = new(112, 0, 0);

    public Model box = null!;
    public SceneObject lid = null!, glow = null!;
    public List<Billboard> finds = [];
    public int sampleHero = 810;

    protected override void Awake()
    {
        box.power = 0;
        foreach (var find in finds) find.Object.Active = false;
    }

    public void Open(ActorData hero)
    {
        MyTool.HearAt("signCreaks", Position);
        lid.TurnTo(IsOpen, Creaks).Ease(Ease.OutBack).Then(() => glow.Active = true);
        this.Count(0, 1, Creaks, power => box.power = power);
        int[] things = [hero.objA, hero.objC, hero.objB];
        for (var i = 0; i < finds.Count; i++)
            if (things[i] > 0) Rise(finds[i], things[i], Creaks + i * Between);
    }

    static void Rise(Billboard find, int thing, float after)
    {
        var place = find.Object.Position;
        (find.picture, find.Object.Position, find.Object.Scale, find.Object.Active) = (thing.ToString(), new Vector3(0, .8f, 0), Vector3.Zero, true);
        find.Object.ScaleTo(1, .4f).After(after).Ease(Ease.OutBack);
        find.Object.MoveTo(place, .5f).After(after).Ease(Ease.OutBack);
    }

    void IHasSample.ShowSample() => SampleRoom.Show(this, () => Open(GameInfo.Instance.heroDefData[sampleHero]));
}
