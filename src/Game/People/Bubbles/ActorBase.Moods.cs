using static Lamplight.Game.People.ActionState;

namespace Lamplight.Game.People;

// The bubble over a head: when there is one, and how long it stays.
public partial class ActorBase
{
    const float RemarkInterval = 5, RemarkLasts = 3;
    const float WordsLast = 2, WordsOutside = 4, MarksLast = 30;
    protected const float ThickAir = 900;

    public MoodUnit? moodUnit;
    public MoodUnit? leaderMood; // the mark over a leader
    public bool needShakeAsMood = true;
    public float moodRadomV; // how high its voice is, from 0 to 1
    public Sound? speakAudio;

    Tween? bodyShake, moodShake;
    (string Words, int Before) said;
    float moodSince;
    float showOtherChatRefTime = -RemarkInterval;

    /// <summary>Goods that are wanted hang low, so that they can be told apart in a queue.</summary>
    static readonly Dictionary<Mood, float> Heights = new()
    {
        [Mood.waitForOrder] = -0.5f, [Mood.stealing] = -2.2f, [Mood.robbing] = -1.5f, [Mood.point] = -0.7f,
    };

    /// <summary>Experience for the next level has been gathered.</summary>
    public bool CanLearn => team != null ? team.exp >= team.GetDefExp() : data.exp >= data.GetDefExp();

    /// <summary>The thing that it wants.</summary>
    public void ShowMood(int itemId) => ShowMood(itemId.ToString(), Mood.waitForOrder);

    /// <summary>Words, a thing by its number, or a mood; each in place of the last.</summary>
    public void ShowMood(string text, Mood mood)
    {
        if (inClimb || !this.Exists() || isDead && IsStaff) return;
        ClearMood();
        if (text.Length == 0 && mood == Mood.none || MainUIPanel.InstanceOrNull is not { } hud) return;
        var bubble = hud.CreateMood(this, curBuilding);
        bubble.ShowMood(text, mood);
        bubble.moodOffset = new Vector3(0, Heights.TryGetValue(mood, out var height) ? height : 0.4f * Chance.Value, 0);
        Shake(needShakeAsMood);
        moodSince = Now;
        if (bubble.showItem > 0) MyTool.SetVFX(Object, VFX.fx_MakeNoise, Position + Vector3.UnitY, true, 2);
        else if (text.Length > 0) Mutter();
    }

    /// <summary>How often it has said this already, and nothing else in between.</summary>
    internal int TimesSaid(string words) => (said = (words, words == said.Words ? said.Before + 1 : 0)).Before;

    void Mutter()
    {
        if (!IsSeated) mAnimator?.Play("talk");
        if (BubbleLayer.Here.MayBeHeard()) Voice(speakAudio);
    }

    /// <summary>Everybody speaks at a pitch of their own, and only while the player looks at the bunker.</summary>
    protected void Voice(Sound? voice)
    {
        if (!voice.Exists() || !GameInfo.Instance.InHome) return;
        voice.pitch = 0.85f + 0.45f * moodRadomV;
        voice.Play();
    }

    public void Say(string text) => ShowMood(text, Mood.none);
    public void ShowMood(Mood mood) => ShowMood("", mood);

    /// <summary>What it has come for; a tap on it opens the matter.</summary>
    public void ShowMood(EventData eventData)
    {
        if (MainUIPanel.InstanceOrNull is not { } hud) return;
        var bubble = moodUnit.Exists() ? moodUnit : hud.CreateMood(this, GameInfo.Instance.battery);
        bubble.ShowMood(eventData);
        if (eventData.type is not (infoType.wasteGas or infoType.upgrade)) hud.CreatRightMood(bubble);
        bubble.moodOffset = new Vector3(0, -0.5f, 0);
        Shake(alsoBody: true);
        moodSince = Now;
    }

    public void ShowMoodDelay(string text, float delay) => Run(SayLater(text, delay));

    IEnumerable<Wait> SayLater(string text, float delay)
    {
        yield return Seconds(delay);
        Say(text);
    }

    /// <summary>Words or a number that rise over its head, with a picture or without.</summary>
    public void ShowRising(string text, Colour colour, string picture = "") =>
        MainUIPanel.InstanceOrNull?.ShowRisingText(this, text, colour, picture);

    public void ClearMood()
    {
        if (moodUnit.Exists()) moodUnit.DoDestry();
        moodUnit = null;
    }

    /// <summary>A remark that doesn't come too often and leaves the bubble alone.</summary>
    public void ShowOtherChat(string text)
    {
        if (Now - showOtherChatRefTime <= RemarkInterval || MainUIPanel.InstanceOrNull is not { } hud) return;
        showOtherChatRefTime = Now;
        var bubble = hud.CrateOhterMood(this);
        bubble.ShowMood(text, Mood.none);
        bubble.moodOffset = new Vector3(0, 0.4f * Chance.Value, 0);
        bubble.Object.Destroy(after: RemarkLasts);
        ShakeMood();
        Mutter();
    }

    /// <summary>A leader's mark goes with the team.</summary>
    public virtual void FlashMoodAction()
    {
        if (team != null || leaderMood == null) return;
        leaderMood.DoDestry();
        leaderMood = null;
    }

    public void ShakeMood()
    {
        if (!moodUnit.Exists()) return;
        moodShake?.Stop();
        var icon = moodUnit.picture.Object;
        icon.Scale = Vector3.One;
        moodShake = icon.ShakeScale(0.5f, 0.5f);
    }

    void Shake(bool alsoBody)
    {
        ShakeMood();
        if (!alsoBody || !mAnimator.Exists()) return;
        bodyShake?.Stop();
        mAnimator.Object.Scale = Vector3.One;
        bodyShake = mAnimator.Object.ShakeScale(0.6f, 0.12f);
    }

    /// <summary>Asked by the bubble itself: routines of people end when they are called away.</summary>
    internal bool IsMoodOver => moodUnit is { mood: not Mood.upgrade and var mood } && !IsStillTrue(mood, Now - moodSince);

    bool IsStillTrue(Mood mood, float age) => mood switch
    {
        Mood.waitForOrder => actionState is idle or waitForOrder && age <= MarksLast,
        Mood.waitForEvent => actionState is waitForEvent or doProtestForWage && age <= MarksLast,
        Mood.wasteGas => mBuilding is not { data.wastesGasV: < ThickAir } && age <= MarksLast,
        Mood.point or Mood.upgrade => age <= MarksLast,
        _ => age <= (BubbleLayer.IsOutside ? WordsOutside : WordsLast), // few are said there
    };
}
