/*
 * Counts the shown number towards the wanted one, a step at a time. SetNum only sets the goal;
 * Update then moves shown by one whenever step is due, and Show deals the digits out to the cards,
 * where FlashNum flips those that change.
 */
namespace Lamplight.Game.Battle;

/// <summary>How many lucky coins are left: four cards that flip from one number to the next.</summary>
public sealed class LuckCoinNumG : Script
{
    const float Every = .09f;
    const int Farthest = 5; // further away it jumps

    public List<LuckCoinNum> numRnederList = [];

    int shown, wanted;
    Every step = new(Every);

    public void SetNum(int num)
    {
        wanted = num;
        // From 2 to 20 it jumps to 15 and counts up; from 20 to 2 it jumps to 7 and counts down.
        if (Math.Abs(num - shown) > Farthest) shown = num + (shown > num ? Farthest : -Farthest);
    }

    public void SetAtOnce(int num)
    {
        shown = wanted = num;
        Show();
    }

    protected override void Update()
    {
        if (shown == wanted || !step.Due()) return;
        shown += Math.Sign(wanted - shown);
        Show();
    }

    void Show()
    {
        var rest = Math.Max(0, shown) % 10000;
        for (var i = numRnederList.Count - 1; i >= 0; i--, rest /= 10) numRnederList[i].FlashNum(rest % 10);
    }
}

/// <summary>One card of it.</summary>
public sealed class LuckCoinNum : Script
{
    const float Half = .07f;

    public Text3D digit = null!;

    /// <summary>
    /// No digit is -1, so the first one flips in, even a 0.
    /// </summary>
    int preNum = -1;
    Tween? flip;

    public void FlashNum(int num)
    {
        if (num == preNum) return;
        preNum = num;
        flip?.Finish();
        flip = Object.ScaleTo(new Vector3(1, .05f, 1), Half).Then(() =>
        {
            digit.text = num.ToString();
            flip = Object.ScaleTo(1, Half);
        });
    }
}
