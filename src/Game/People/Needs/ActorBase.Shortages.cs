using static Lamplight.Game.People.ActionState;

namespace Lamplight.Game.People;

// The course of a shortage: discomfort, collapse, death, and somebody has to clear up.
public partial class ActorBase
{
    const float BitesLip = 10; // seconds before anybody hears of it: early enough to bring something, late enough to be serious
    static readonly Colour Grey = new(0.5f, 0.5f, 0.5f);

    bool isMissed; // the player knows by name who is ill
    string? knownAs; // the name of somebody who lives here, or of the crew; strangers have none

    static bool IsUnderFire => HomeBattle.IsOn;

    /// <summary>
    /// People of the bunker go one at a time, half a day apart: whoever comes back to empty shelves finds
    /// a sick ward and not a graveyard.
    /// </summary>
    bool HoldsOn => IsResident && Now < AdminstorManager.Instance.nextMayDie;

    bool Suffer(Shortage shortage)
    {
        GetUpFromSeat();
        knownAs = IsResident ? data.actorName : team is { } crew && crew.actorDateStampList.Contains(data.dateStamp) ? crew.teamName : null;
        suffering = Run(LuckAction(shortage));
        return true;
    }

    IEnumerable<Wait> LuckAction(Shortage shortage)
    {
        var (step, began) = (0, Now);
        void Enter(int next)
        {
            (step, began) = (next, Now);
            if (step == 2 && IsResident) AdminstorManager.Instance.nextMayDie = Now + TimeSystem.Instance.oneDayTime / 2;
        }

        while (!IsOver(shortage))
        {
            // Nobody dies of something that the player, out on a journey, can't do anything about.
            if (!GameInfo.Instance.InHome || shortage.HoldsInBattle && IsUnderFire) began++;
            else
            {
                if (Now - began > shortage.StepSeconds && !(step == 1 && HoldsOn)) Enter(step + 1);
                if (Now - began > BitesLip && knownAs != null && !isMissed)
                {
                    isMissed = true;
                    TellFate(shortage.Illness);
                }
                if (step == 1 && !HoldsOn && Chance.Roll(0.1f))
                {
                    if (IsStaff) yield return ToEnd(Rage(shortage.Rage));
                    if (IsOver(shortage)) continue; // all that shouting has helped
                    if (!HoldsOn && GivesUp(shortage)) Enter(2);
                }
                SufferOn(shortage, step, (Now - began) / shortage.StepSeconds);
            }
            yield return Seconds(1);
        }
        if (!isDead && (shortage.Feeling(data) > 0 || !IsUnderground)) Recover(shortage);
    }

    /// <summary>A second of discomfort (0), collapse (1), dying (2), or of lying about dead (3).</summary>
    void SufferOn(Shortage shortage, int step, float part)
    {
        var isTime = part > 0.9f || Chance.Roll(0.1f);
        if (step == 0) BeUnwell(shortage, part);
        else if (step == 1) Collapse(shortage);
        else if (isDead) EffectAroundOnDeath();
        else if (isTime) DieOf(shortage);
        if (step < 3 || !isTime) return;
        DoDestroy();
    }

    bool IsOver(Shortage shortage) =>
        shortage.Feeling(data) > 0 || !IsUnderground || actionState == inVariation || !shortage.HoldsInBattle && IsUnderFire;

    /// <summary>People of the bunker have names, and such news stays until it has been read. A crew makes it once for all its members.</summary>
    void TellFate(string key)
    {
        const int Stays = 600;
        var news = string.Format(Text(key), Text(knownAs!), GUItool.NameOf(ActorData.KindOf(data.ID)));
        if (!IsResident && !InfoTipManager.IsNewsThat(key + knownAs)) return;
        var notice = InfoTipManager.Tell(news, infoTipType.warning, Stays, Position);
        if (!isDead && notice.Exists()) notice.actor = this;
    }

    void Recover(Shortage shortage)
    {
        isMissed = false;
        if (shortage.Relief is { } words) Say(words);
        ChengeColor(Colour.White);
        StandOrFall(false);
        SetMaxSpeed(4);
    }

    void BeUnwell(Shortage shortage, float part)
    {
        if (Chance.Roll(0.2f)) Moan(shortage, shortage.Complaint);
        if (Chance.Roll(0.02f)) LieDown();
        ChengeColor(shortage.Tint(part));
    }

    void Collapse(Shortage shortage)
    {
        LieDown();
        if (Chance.Roll(0.2f)) Moan(shortage, "不行了 ！！");
    }

    /// <summary>One at a time: where everybody suffers, nobody could read a choir.</summary>
    void Moan(Shortage shortage, string text)
    {
        if (!BubbleLayer.Here.IsQuietAround(Position)) return;
        Say(text);
        if (GameInfo.Instance.InHome) MyTool.SetAudio(shortage.Moan, Object, is3D: true);
    }

    void LieDown()
    {
        StandOrFall(true);
        SetMaxSpeed(0.5f);
    }

    IEnumerable<Wait> Rage(Shortage.Outburst rage)
    {
        StandOrFall(false);
        for (var round = 0; round < rage.Rounds && !isDead; round++)
        {
            Say(rage.Words);
            mAnimator?.Play("attackAdmin");
            yield return Seconds(0.3f);
            if ((mBuilding ?? curBuilding ?? belongHouse) is { } room && room.Exists()) SetTarget(room.GetRandomPos());
            SetMaxSpeed(Chance.Range(rage.Slowest, rage.Fastest));
            yield return Seconds(rage.Pause);
        }
    }

    /// <summary>From here on there is little hope. Some leave while they can.</summary>
    bool GivesUp(Shortage shortage)
    {
        if (shortage.GivesUp is not { } news) return IsStaff;
        if (data.ID == Ids.researcherID || actionState == leave || shortage.SparesSoldiers && ActorData.IsSoldier(data.ID)) return false;
        if (shortage.Parting != null) AdminstorManager.Instance.OnSubActor(this);
        SetMaxSpeed(1.5f);
        if (knownAs != null) TellFate(shortage.Parting ?? shortage.Illness);
        else Warn(news);
        return true;
    }

    void DieOf(Shortage shortage)
    {
        Say(shortage.LastWords);
        TransState(death, true);
        var body = mAnimator.Exists() ? mAnimator.Object.WorldPosition : Position;
        MyTool.SetVFX(Object, VFX.fx_actorDeath, body + Vector3.UnitX, true);
        MyTool.SetVFX(Object, shortage.Trace, body - Vector3.UnitX, true, -1);
        if (knownAs != null) TellFate(shortage.Fate);
        else if (Chance.Roll(0.5f)) Warn(shortage.Death);
        if (shortage.TurnsGrey) ChengeColor(Grey);
    }

    /// <summary>A notice that leads to this person.</summary>
    protected void Warn(string key, infoTipType type = infoTipType.warning) => Tell(Text(key), type);

    protected void Tell(string words, infoTipType type = infoTipType.info, float seconds = 7)
    {
        var notice = InfoTipManager.Tell(words, type, (int)seconds, Position);
        if (notice.Exists()) notice.actor = this;
    }
}
