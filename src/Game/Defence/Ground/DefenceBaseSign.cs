namespace Lamplight.Game.Defence;

/// <summary>A place before the turret: free, with a barrier, or with a squad.</summary>
public sealed class DefenceBaseSign : Script, ITapped
{
    const float Apart = 1.1f;
    static readonly Colour Chosen = Colour.White, Free = new(.5f, .5f, .5f, .5f);

    public DefenceUnit? curDefence;
    public ProjectTeamData? curTeam;
    public Model baseMesh = null!;
    public Billboard plus = null!;
    /// <summary>What could stand here, while the player chooses.</summary>
    public DefenceSignClickUnit? defenceSignMood;

    public bool IsFree => !curDefence.Exists() && curTeam == null;

    /// <summary>Nothing stands here any more.</summary>
    public void Init()
    {
        (curDefence, curTeam) = (null, null);
        OnClick(false);
    }

    /// <summary>Chooses the place or lets go of it; a taken one can't be chosen.</summary>
    public bool OnClick(bool clicked)
    {
        if (defenceSignMood.Exists()) defenceSignMood.Object.Destroy();
        defenceSignMood = null;
        var chosen = clicked && IsFree;
        Light(chosen);
        baseMesh.Object.Active = plus.Object.Active = IsFree;
        if (chosen) OnShowDefenseMood();
        return chosen;
    }

    public void Light(bool isMeant) => baseMesh.tint = plus.colour = isMeant ? Chosen : Free;

    /// <summary>The squad walks out, or over from where it stood, and holds this place.</summary>
    public void Send(ProjectTeamData team)
    {
        DefenceGround.Instance.Leave(team);
        var isOut = team.fightPosIndex >= 0;
        team.fightPosIndex = 0;
        foreach (var (i, member) in team.GetTeamActor().Index())
        {
            // In three rows, not quite straight
            var place = Position + (new Vector3(i / 3 % 3 - 1, 0, i % 3 - 1) * Apart + Chance.InSphere() * .2f) with { Y = .3f };
            if (isOut) (member as Soldier)?.Hold(place);
            else GameInfo.Instance.battery!.OnSendSodierB(member, place);
        }
        curTeam = team;
        OnClick(false);
    }

    /// <summary>A barrier from the warehouse.</summary>
    public void Set(int barrier)
    {
        var unit = DefenceGround.Instance.CreateDefenceUnit(barrier);
        unit.baseSign = this;
        unit.OnSeted();
        OnClick(false);
    }

    void OnShowDefenseMood()
    {
        defenceSignMood = Stage.Resources.Make("Defence/Ground/DefenceSignClickUnit",
            BatterBattlePanel.Instance.view.Object)!.Get<DefenceSignClickUnit>()!;
        defenceSignMood.FlashData(this);
    }

    void ITapped.OnTapped()
    {
        if (OnClick(true)) BatterBattlePanel.Instance.BackToNormalTimeScale(false);
    }

    public void OnSetDefence(DefenceUnit defenceUnit)
    {
        curDefence = defenceUnit;
        defenceUnit.Position = Position;
    }

    /// <summary>The battle is over: a barrier that still stands is carried home.</summary>
    public void Clean()
    {
        if (curDefence.Exists())
        {
            GameInfo.Instance.AddObjToWareHouse(curDefence.defenceId, 1, true);
            curDefence.Object.Destroy();
        }
        Init();
    }
}
