namespace Lamplight.Game.People;

/// <summary>Over a thief who has been seen: his face, and the taps that it still takes until he gives up. A tap on it is one on him.</summary>
public sealed class CatchMark : Bubble
{
    const int TapsToCatch = 5;

    /// <summary>Whom it hangs over.</summary>
    public ActorBase? thief;
    public Sprite ring = null!, face = null!;
    public Label taps = null!;

    public override Vector2 Room => Widget.size;
    public override float Scale => .56f;
    public override bool StaysPut => true;
    public override Vector3? Anchor => thief.Exists() ? thief.Position + new Vector3(0, 3.3f, 0) : null;

    public void Show(ActorBase thief, int id, int beClickedNum)
    {
        this.thief = thief;
        Widget.Click = thief.BeClickedByPlayer;
        face.sprite = "actor/" + id;
        ring.fill = beClickedNum / (float)TapsToCatch;
        taps.text = (TapsToCatch - beClickedNum).ToString();
    }

    protected override void Update()
    {
        if (!thief.Exists()) DoDestry();
    }
}
