/*
 * Gives the stage its player-facing services, from screen and input to scenes and resources. Those
 * that need the stage itself are made in AddInterface, which has to run before anyone reads them:
 * until then they are null, although their types don't say so.
 */
using Lamplight.Engine.Input;
using Lamplight.Engine.Loading;
using Lamplight.Engine.Tweens;
using Lamplight.Engine.Widgets;

namespace Lamplight.Engine;

public sealed partial class Stage
{
    public Screen Screen { get; } = new();
    public InputState Input { get; private set; } = null!;
    public WidgetTree Widgets { get; private set; } = null!;
    public FadingWidgets FadingWidgets { get; private set; } = null!;
    public TweenRunner Tweens { get; } = new();

    /// <summary>Every word the player reads, in the player's language.</summary>
    public TextTable Texts { get; } = new();
    public Scenes Scenes { get; private set; } = null!;
    public Resources Resources { get; private set; } = null!;

    void AddInterface()
    {
        Input = new InputState(this);
        Widgets = new WidgetTree(this);
        FadingWidgets = new FadingWidgets(this);
        Scenes = new Scenes(this);
        Resources = new Resources(this);
        // FadingWidgets and Resources are only created; these four are also handed to Add.
        Add(Scenes);
        Add(Widgets);
        Add(Input);
        Add(Tweens);
    }
}
