namespace Lamplight.Game.People;

/// <summary>The stamina of an administrator, or of a crew over its leader.</summary>
public sealed class MoodUnit_Admin : Bubble
{
    const int FirstPlayer = 901000, LastPlayer = 901999;

    public ActorBase? actor;
    public Label nameLabel = null!;
    public Bar fellingSlider = null!;

    Every second = new(1);
    (string Name, float Stamina) shown;

    public override float Scale => 0.8f;
    public override bool StaysPut => true;
    public override bool IsName => true;

    /// <summary>Names are mostly wider than the bar.</summary>
    public override Vector2 Room => new(MathF.Max(124, nameLabel.TextSize.X), 34);

    public override Vector3? Anchor =>
        !actor.Exists() || actor.inClimb || !actor.show || IsFreshAtHome ? null
        : actor.moodPosT.Exists() ? actor.moodPosT.WorldPosition : actor.Position;

    /// <summary>A full house would be covered with names; only those who are still tired matter there.</summary>
    bool IsFreshAtHome => actor is Administrator { mBuilding: null, data: var person } && person.physicalV >= person.GetMaxPhysicalV();

    protected override void Start()
    {
        if (actor.Exists()) ShowPhysical(actor);
    }

    protected override void Update()
    {
        if (!actor.Exists()) DoDestry();
        else if (second.Due()) ShowPhysical(actor);
    }

    /// <summary>Writes only what has changed.</summary>
    public void ShowPhysical(ActorBase actor)
    {
        this.actor = actor;
        if (actor.team is { } team) Show(team.teamName, team.physicalV, team.GetDefPhysicalV(), team.GetTireLableColor());
        else
        {
            var name = actor.ID is >= FirstPlayer and <= LastPlayer ? "我" : actor.data.actorName;
            Show(name, actor.data.physicalV, actor.data.GetMaxPhysicalV(), actor.data.GetTireLableColor());
        }
    }

    void Show(string name, float stamina, int most, Colour colour)
    {
        if (shown == (name, stamina)) return;
        shown = (name, stamina);
        nameLabel.text = Text(name);
        fellingSlider.value = stamina / MathF.Max(1, most);
        fellingSlider.colour = colour;
    }
}
