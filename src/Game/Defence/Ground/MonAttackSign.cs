/*
 * Blinks three arrows at the field's edge after a wave begins. Awake makes them hidden, FlashData
 * notes the time and shows them, and Update hides them once 20 seconds have passed or the fight is
 * over.
 */
namespace Lamplight.Game.Defence;

/// <summary>Arrows that blink at the edge of the field when a wave begins: from there they come.</summary>
public sealed class MonAttackSign : Script
{
    const float Lasts = 20;
    const int Arrows = 3;

    public List<Billboard> monAttckList = [];
    public bool monAttack;

    float monRefTime;

    protected override void Awake()
    {
        for (var i = 0; i < Arrows; i++)
        {
            var arrow = new SceneObject("arrow", Object) { Position = new Vector3(28 - 1.4f * i, 2.4f, 4), Active = false }.Add<Billboard>();
            (arrow.picture, arrow.size) = ("left", 1.6f);
            monAttckList.Add(arrow);
        }
    }

    public void FlashData()
    {
        (monRefTime, monAttack) = (Now, true);
        foreach (var arrow in monAttckList) arrow.Object.Active = true;
    }

    protected override void Update()
    {
        if (!monAttack) return;
        var t = Now - monRefTime;
        monAttack = t <= Lasts && HomeBattle.Instance.IsFought;
        for (var i = 0; i < monAttckList.Count; i++)
        {
            monAttckList[i].Object.Active = monAttack;
            // The opacity swings between 0.25 and 1.25 and is cut at 1, so an arrow dims but
            // doesn't vanish; minus i makes each one lag a little behind the one before.
            monAttckList[i].colour = new Colour(1, .8f, .3f, MathF.Min(1, (MathF.Sin(12 * t - i) + 1.5f) * .5f));
        }
    }
}
