/*
 * Turns blows into lost health and, once none is left, into a fall. OnHurt passes the damage on to
 * the base, lets ReactToHit show it, and at zero starts DeathAction, which ends in Fall;
 * FallFarAway goes to the death state without any show. Both ways set isFalling, which keeps out
 * further blows and a return to the field. OnDeath then clears up what battery, camp and team hold
 * of it.
 */
using static Lamplight.Game.People.ActionState;

namespace Lamplight.Game.Combat;

// What a blow does to it, and how it falls.
public partial class Soldier
{
    const float Reacts = 0.2f, Road = 31;

    public MonBloodUnit? bloodUnit; // its health, while something is lacking
    public Shield? shield; // takes half of every blow that is weaker than it

    /// <summary>
    /// Damage since the last number shown; ReactToHit shows the sum and begins again at zero.
    /// </summary>
    float hitRefTime = -1, totalHurV;
    bool isFalling;

    /// <summary>Full health shows no bar.</summary>
    public override void FlashHP()
    {
        var whole = data.GetDefHP(team);
        if (data.curHp >= whole || data.curHp <= 0)
        {
            bloodUnit?.Object.Destroy();
            bloodUnit = null;
            return;
        }
        // Made at the first wound and kept until health is full or gone; Make may yield nothing,
        // and then there is no bar.
        bloodUnit ??= Stage.Resources.Make("Prefabs/People/Health", Object)?.Get<MonBloodUnit>();
        if (bloodUnit == null) return;
        (bloodUnit.health, bloodUnit.level, bloodUnit.Object.Active) = (data.curHp / whole, (team?.level ?? data.level) + 1, show);
    }

    public override void ShowOrHide(bool isShown)
    {
        base.ShowOrHide(isShown);
        bloodUnit?.Object.Active = isShown;
    }

    public override void OnHurt(float hurtV)
    {
        if (isFalling || isDead) return;
        // Against a shield of 10 a blow of 8 costs 4, but one of 10 goes through whole.
        var isBlocked = shield != null && hurtV < shield.sheildV;
        if (isBlocked) hurtV /= 2;
        base.OnHurt(hurtV);
        totalHurV += hurtV;
        // Blows of 4 at 0, 0.1 and 0.25 seconds show 4, nothing, then 8: health falls each time,
        // only the reaction waits.
        if (Now - hitRefTime >= Reacts) ReactToHit(hurtV, isBlocked);
        if (data.curHp > 0) return;
        isFalling = true;
        // Attacks and walks end first, so they can't move it during the fall; DeathAction starts
        // after that and isn't stopped with them.
        StopRoutines();
        Run(DeathAction());
    }

    void ReactToHit(float hurtV, bool isBlocked)
    {
        hitRefTime = Now;
        mAnimator?.Play("hited");
        // Pushed back by the share of full health it lost, 10 of 40 being 0.25, and never by more
        // than 1.
        if (!inAir && !inClimb) Position -= new Vector3(MathF.Min(hurtV / data.GetDefHP(team), 1), 0, 0);
        EffectPool.Here.Play(VFX.fx_hited, Position + Vector3.UnitY);
        var over = Position + new Vector3(0, 2.4f, 0);
        BattleTips.Here.Show(over, $"- {totalHurV:0}", Tones.Bad);
        if (shield != null) BattleTips.Here.Show(over + 0.7f * Vector3.UnitY, Text(isBlocked ? "盾防" : "盾破"), Tones.Amber);
        totalHurV = 0;
    }

    /// <summary>Thrown back, or down from the sky; then it lies there for a moment.</summary>
    IEnumerable<Wait> DeathAction()
    {
        Release();
        inAirTween?.Stop();
        StandStill();
        if (inAir)
        {
            MyTool.SetVFX(Object, VFX.fx_monDestroyTailInAir, Position, isSub: true);
            // From 43 down to 31 at 12 a second takes one second; after 3 it ends at any height.
            for (var began = Now; Now - began < 3 && Position.Y > Road; Position -= new Vector3(0, 12 * Delta, 0)) yield return NextFrame;
            EffectPool.Here.Play(VFX.fx_monExploreDestroy, Position);
        }
        else yield return ToEnd(Leap(Position - 2 * Vector3.UnitX, Chance.Range(1f, 2)));
        Fall();
    }

    void Fall()
    {
        isFalling = true;
        TransState(death, true);
        DoDestroyDelay(2.5f);
    }

    /// <summary>On an errand, where nobody of us sees it.</summary>
    public void FallFarAway()
    {
        isFalling = true;
        TransState(death, true);
        DoDestroy();
    }

    protected override void OnDeath()
    {
        // FallFarAway can come with health left; at zero FlashHP removes the bar.
        data.curHp = 0;
        FlashHP();
        GameInfo.Instance.battery?.RemoveSholdier(this);
        if (ActorData.IsSoldier(data.ID) && data.dateStamp > 0)
        {
            Fallen.Remember(data);
            (belongHouse as Camp ?? GameInfo.Instance.camp)?.Mourn(data);
        }
        Log($"{Name}  死亡  {belongHouse?.Name}");
        GameInfo.Instance.camp?.OnSoldierFallen(this);
        LeaveTeam();
        base.OnDeath();
        Object.Layer = Layers.deathLayer;
    }

    /// <summary>A team without anybody is none.</summary>
    void LeaveTeam()
    {
        // Goes on only if this was the last name on the list: of three, two remain and the team
        // stays.
        if (team is not { } squad || !squad.actorDateStampList.Remove(data.dateStamp) || squad.actorDateStampList.Count > 0) return;
        ProjectTeamManager.InstanceOrNull?.OnRomveTeam(squad);
        DefenceGround.InstanceOrNull?.Leave(squad);
        Notices.ShowLine(Text("队伍所有成员都牺牲了,部队取消!"));
    }
}
