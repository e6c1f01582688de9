namespace Lamplight.Game.Buildings;

/// <summary>
/// The trunk of a hero who has just moved in. It stands closed beside its owner until somebody taps it: the lid creaks, light
/// comes out, and after it what this hero has a nose for.
/// </summary>
public sealed class HeroTrunk : Script, ITapped
{
    const float Creaks = .5f, Between = .16f, Reading = 1.1f;
    const float Near = 23, NearInWide = 20, GoesHome = 1.2f;
    const float Asks = 9; // every so many seconds the owner waves somebody over
    static readonly Vector3 IsOpen = new(112, 0, 0);

    public Model box = null!;
    public SceneObject lid = null!, glow = null!;
    public List<Billboard> finds = [];

    ActorBase? owner;
    bool isOpen;
    Every call = new(Asks);

    protected override void Awake()
    {
        box.power = 0;
        foreach (var find in finds) find.Object.Active = false;
    }

    /// <summary>Set down, not without a bump.</summary>
    public void Put(ActorBase owner)
    {
        this.owner = owner;
        Object.Scale = Vector3.Zero;
        Object.ScaleTo(1, .3f).Ease(Ease.OutBack);
        MyTool.HearAt("doorOpen", Position);
        owner.TransState(ActionState.waitForCommand);
    }

    /// <summary>A little light gets out through the keyhole.</summary>
    protected override void Update()
    {
        if (isOpen || !owner.Exists()) return;
        box.power = .35f + .25f * MathF.Sin(4 * Now);
        if (!call.Due()) return;
        owner.Face(Position - 4 * Vector3.UnitZ);
        owner.mAnimator?.Play("wave");
        owner.Say("hero_look");
    }

    void ITapped.OnTapped()
    {
        if (isOpen || !owner.Exists()) return;
        owner.Face(Position - 4 * Vector3.UnitZ);
        owner.mAnimator?.Play("cheer");
        Open(owner.data);
        Run(ShowOwner(owner));
    }

    IEnumerable<Wait> ShowOwner(ActorBase hero)
    {
        (hero.data.hasUnpacked, hero.belongHouse!.needSave) = (true, true);
        var eye = ComeNear();
        yield return Seconds(Reading);
        if (HeroCard.InstanceOrNull is { } card)
        {
            card.Welcome(hero);
            yield return Until(() => !card.IsOpen);
        }
        if (hero.Exists()) hero.TransState(ActionState.rest);
        Object.ScaleTo(0, .3f).Ease(Ease.InBack);
        MainUIPanel.InstanceOrNull?.ShowOrHide(true);
        eye?.GoHome();
        eye?.Object.Destroy(GoesHome);
        Object.Destroy(GoesHome);
    }

    /// <summary>The card takes the lower half of the picture, or the left one of a wide window.</summary>
    StoryEye? ComeNear()
    {
        if (CamContrallor.InstanceOrNull?.homeCam is not { } home) return null;
        if (Stage.Resources.Make("Prefabs/Scence/StoryStand")?.Get<StoryEye>() is not { } eye) return null;
        MainUIPanel.InstanceOrNull?.ShowOrHide(false);
        var stand = home.Object.WorldPosition;
        eye.Cut(stand with { Z = 0 }, -stand.Z);
        var beside = Vector3.Lerp(new Vector3(.4f, -.6f, 0), new Vector3(-3.2f, 1.8f, 0), Stage.Screen.Breadth);
        eye.Glide(Position + beside, float.Lerp(Near, NearInWide, Stage.Screen.Breadth));
        return eye;
    }

    void Open(ActorData hero)
    {
        isOpen = true;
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
}
