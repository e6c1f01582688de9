using System.Numerics;
using Lamplight.Engine.Input;
using Lamplight.Engine.Tweens;

namespace Lamplight.Engine.Widgets;

/// <summary>A plate to press. With a text, a key or an icon it makes its label and sprite itself.</summary>
public class Button : Frame
{
    /// <summary>The plate stands higher than its base, and sinks when it is pressed.</summary>
    const float Raised = 4, Sunk = -3;
    const float AskInterval = .1f;

    static readonly Colour Dim = Colour.Parse("9FB0C4");

    public string text = "", key = "", icon = "";
    public float fontSize = 30;
    /// <summary>Played at each click; none if empty.</summary>
    public string sound = "click";

    /// <summary>What stands on it, asked several times a second; it goes before text and key.</summary>
    public Func<string>? Text;
    /// <summary>Asked several times a second and before each click. When it says no, the button is dark and does nothing.</summary>
    public new Func<bool>? Enabled;
    /// <summary>Why it can't be used ("Not enough scrap"); stands on the button meanwhile, or beside one that has only a picture.</summary>
    public Func<string>? Why;

    /// <summary>Where a tap leads while it can't be used, such as to what is missing; false where it leads nowhere.</summary>
    public Func<bool>? Lead;
    /// <summary>When a tap last led on from here, in real seconds.</summary>
    public float LedAt { get; private set; } = float.NegativeInfinity;

    /// <summary>Called for a tap, and again and again while the button is held.</summary>
    public Action? Hold;
    public float holdInterval = .2f;
    /// <summary>What it acts upon. When that changes under a finger that holds it or clicks twice, the finger has to begin anew.</summary>
    public object? about;

    Label? label;
    Sprite? picture;
    bool isUsable = true;
    float askedAt = float.NegativeInfinity, usedAt = float.NegativeInfinity;
    float height = Raised;
    int holds;
    object? heldFor;
    (object? About, string? Words) usedFor;

    public Button() => style = "button";

    /// <summary>The label on it.</summary>
    public Label Label => label ??= MakeLabel();
    public Sprite Icon => picture ??= MakeIcon();

    public bool CanBeUsed => Enabled?.Invoke() ?? true;

    public override bool CatchesTaps => true;
    internal override bool TakesHolding => Hold != null || base.TakesHolding;

    /// <summary>It has no words on which to say why it can't be used.</summary>
    bool KeepsItsReason => !isUsable && Why != null && label == null;
    internal override bool IsExplained => KeepsItsReason || base.IsExplained;
    internal override string Explanation =>
        !KeepsItsReason ? base.Explanation : base.Explanation is { Length: > 0 } what ? $"{what}\n[FFC45A]{Why!()}[-]" : Why!();

    private protected override string? State =>
        !isUsable ? "disabled" : selected ? "selected" : IsPressed ? "pressed" : IsHovered ? "hover" : null;

    protected override void OnEnable()
    {
        base.OnEnable();
        askedAt = float.NegativeInfinity;
        height = Raised;
    }

    protected override void LateUpdate()
    {
        if (Clock.RealNow - askedAt >= AskInterval) Ask();
        if (icon.Length > 0 || picture != null) Icon.sprite = icon;
        if (text.Length > 0 || key.Length > 0 || Text != null) _ = Label;
        if (label != null || picture != null) Arrange();
    }

    internal override void Pressed()
    {
        base.Pressed();
        (holds, heldFor) = (0, about);
        Ask();
        if (isUsable) Sink(Sunk, .06f, Ease.OutQuad);
    }

    internal override void Released()
    {
        base.Released();
        Sink(Raised, .12f, Ease.OutBack);
    }

    internal override void Held(float seconds)
    {
        if (Hold == null || seconds <= (holds + 1) * holdInterval || !Equals(about, heldFor) || !CanBeUsed) return;
        holds++;
        Hold();
    }

    internal override void Clicked()
    {
        if (!CanBeUsed)
        {
            // Its first click has used up what it takes; the second one meant no more than that.
            if (Clock.RealNow - usedAt < InputState.DoubleClick) return;
            if (Lead?.Invoke() == true)
            {
                LedAt = Clock.RealNow;
                return;
            }
            Stage.Widgets.PlaySound("refused");
            if (KeepsItsReason) Stage.Tips.Tell(this);
            return;
        }
        // Nor does it mean the next level, at another price.
        var meaning = (about, label?.Shown);
        if (Hold == null && Clock.RealNow - usedAt < InputState.DoubleClick && !meaning.Equals(usedFor)) return;
        (usedAt, usedFor) = (Clock.RealNow, meaning);
        if (sound.Length > 0) Stage.Widgets.PlaySound(sound);
        if (holds == 0) Hold?.Invoke();
        Click?.Invoke();
    }

    void Ask()
    {
        askedAt = Clock.RealNow;
        isUsable = CanBeUsed;
    }

    void Sink(float to, float seconds, Ease ease) =>
        this.Count(height, to, seconds, value => height = value).Ease(ease).RealTime();

    string Caption() =>
        !isUsable && Why != null ? Why()
        : Text != null ? Text()
        : text.Length > 0 ? text
        : key.Length > 0 ? Stage.Texts[key] : "";

    Label MakeLabel()
    {
        var made = Part<Label>("label");
        (made.Text, made.outline) = (Caption, true);
        return made;
    }

    Sprite MakeIcon() => Part<Sprite>("icon");

    /// <summary>Picture and words stand side by side in the middle.</summary>
    void Arrange()
    {
        var (hasWords, hasPicture) = (label != null && label.Shown.Length > 0, icon.Length > 0);
        var pictureSize = !hasPicture ? 0 : hasWords ? fontSize * 1.5f : MathF.Min(size.X, size.Y) * .62f;
        var gap = hasPicture && hasWords ? fontSize * .25f : 0;
        var words = 0f;
        if (label != null)
        {
            label.fontSize = fontSize;
            label.size = new Vector2(MathF.Max(20, size.X - 28 - pictureSize - gap), 0);
            label.colour = isUsable ? Colour.Parse("F4E9CF") : Dim;
            words = label.TextSize.X;
        }
        var left = -(pictureSize + gap + words) / 2;
        if (picture != null)
        {
            picture.size = new Vector2(pictureSize);
            picture.grey = !isUsable;
            Place(picture, left + pictureSize / 2);
        }
        if (label != null) Place(label, left + pictureSize + gap + words / 2);
    }

    void Place(Widget part, float x)
    {
        var place = new Vector2(x, height);
        if (part.At != place) part.At = place;
    }
}
