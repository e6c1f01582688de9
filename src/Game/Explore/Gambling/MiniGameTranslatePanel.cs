/*
 * Plays the passage to or from the gambling table. Flash starts Play, which shows the view, sets
 * the masks going .1 seconds apart, sends out rings with the first two and hides the view at the
 * end. The flag inFlash is shared: while it is set, Update turns the masks and Start leaves the
 * view alone.
 */
namespace Lamplight.Game.Explore;

/// <summary>The door between the bunker and the gambling table: masks that turn and grow, or shrink, and rings between them.</summary>
public sealed class MiniGameTranslatePanel : Script
{
    const float TurnsBy = 720;

    public SceneObject view = null!;
    public List<Widget> tranlateMaskList = [];
    public Widget FlashedMask = null!;
    public bool inFlash;

    protected override void Start()
    {
        FlashedMask.Active = false;
        // Flash may already be running when Start comes; hiding the view then would swallow the
        // animation.
        if (!inFlash) view.Active = false;
    }

    public Routine Flash(bool isEnter)
    {
        MyTool.SetAudio(Audio.transnate);
        return Run(Play(isEnter));
    }

    IEnumerable<Wait> Play(bool isEnter)
    {
        view.Active = inFlash = true;
        foreach (var mask in tranlateMaskList) (mask.alpha, mask.Object.Scale, mask.Object.Angles) = (0, new Vector3(isEnter ? 1 : 60), default);
        for (var i = 0; i < tranlateMaskList.Count; i++)
        {
            var mask = tranlateMaskList[i];
            // Not waited for, so the rings run alongside the masks.
            if (i < 2) Run(Rings(isEnter));
            mask.FadeTo(1, .3f).Then(() => mask.FadeTo(0, .3f));
            // On entering, the masks grow from 1 to 30, 50, 70 and so on; on leaving, each shrinks
            // from 60 to .1.
            mask.Object.ScaleTo(isEnter ? i * 20 + 30 : .1f, .5f);
            yield return Seconds(.1f);
        }
        yield return Seconds(isEnter ? .3f : .2f);
        view.Active = inFlash = false;
    }

    IEnumerable<Wait> Rings(bool isEnter)
    {
        for (var i = 0; i < 3; i++)
        {
            // FlashedMask itself stays hidden and only lends its size and colour.
            var ring = new Sprite { sprite = "ring", size = FlashedMask.size, colour = FlashedMask.colour };
            new SceneObject("ring", view).Add(ring);
            ring.Object.Scale = new Vector3(isEnter ? 0 : 7);
            ring.Object.ScaleTo(isEnter ? 7 : 0, .3f);
            ring.FadeTo(0, .3f);
            // Later than the .3 seconds that scaling and fading take, so both can finish.
            ring.Object.Destroy(after: .5f);
            yield return Seconds(.07f);
        }
    }

    protected override void Update()
    {
        if (!inFlash) return;
        foreach (var mask in tranlateMaskList) mask.Object.Angles += new Vector3(0, 0, TurnsBy * Delta);
    }
}
