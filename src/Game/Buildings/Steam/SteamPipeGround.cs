namespace Lamplight.Game.Buildings;

/// <summary>One stretch of the steam pipes, from its lower to its upper end. It grows while somebody works on it, and puffs under pressure.</summary>
public sealed class SteamPipeGround : Script
{
    const int maxHp = 200;
    const float Takes = 5, PuffsEvery = 10;

    public SceneObject? upT, downT;
    public SteamPipeGround? nextGround;
    public SceneObject? lowSteamSys, hightSteamSys; // the pipes at low and at high pressure; their children are laid in order
    public int hp;
    public int steamLevel; // that it shows

    bool needShowSteam;
    float refTime, refRepairTime;
    SceneObject? steamVfx;

    public SteamPipeGround? GetNextSteamGround() => nextGround;

    public void SwithSteam(int steamLevel)
    {
        this.steamLevel = steamLevel;
        Show(lowSteamSys, steamLevel == 1);
        Show(hightSteamSys, steamLevel == 2);
        steamVfx?.Destroy();
        steamVfx = null;
    }

    static void Show(SceneObject? pipes, bool isShown)
    {
        if (pipes == null) return;
        pipes.Active = isShown;
        foreach (var piece in pipes.Children) piece.Active = true;
    }

    public bool IsRepairIsOver() => hp >= maxHp;

    internal void Finish() => hp = maxHp;

    /// <summary>One blow at it. Some seconds after the first it is whole, and until then it grows piece by piece.</summary>
    public void OnRepairSteam()
    {
        if (IsRepairIsOver()) return;
        if (hp == 0) refRepairTime = Now;
        hp = Now - refRepairTime > Takes ? maxHp : hp + 1;
        var pipes = steamLevel == 0 ? lowSteamSys : hightSteamSys;
        if (pipes == null) return;
        pipes.Active = true;
        var pieces = pipes.Children.ToList();
        for (var i = 0; i < pieces.Count; i++) pieces[i].Active = IsRepairIsOver() || Laid >= (float)i / pieces.Count;
    }

    float Laid => MathF.Min((Now - refRepairTime) / Takes, 1);

    /// <summary>Where the pipe has grown to, seen from its lower or upper end; somebody hangs on there.</summary>
    public Vector3 GetPipePos(bool isBeginBelow)
    {
        var (down, up) = (downT?.WorldPosition ?? Position, upT?.WorldPosition ?? Position);
        var place = isBeginBelow ? Vector3.Lerp(down, up, Laid) : Vector3.Lerp(up, down, Laid);
        return place + new Vector3(Chance.Range(-1.2f, 1.2f), Chance.Range(-2f, 1), -1);
    }

    protected override void Update()
    {
        if (steamLevel < 1 || Now - refTime <= PuffsEvery) return;
        refTime = Now + Chance.Range(-3f, 3);
        if (Boiler.Here is { IsHot: true })
        {
            if (needShowSteam && !steamVfx.Exists()) Puff();
            return;
        }
        steamVfx?.Destroy();
        steamVfx = null;
        needShowSteam = Chance.Roll(.5f); // not every one of them
    }

    void Puff()
    {
        var pieces = (steamLevel == 1 ? lowSteamSys : hightSteamSys)?.Children.ToList() ?? [];
        if (pieces.Count == 0) return;
        steamVfx = MyTool.SetVFX(Object, steamLevel == 1 ? VFX.fx_steam0 : VFX.fx_steam1,
            Chance.Pick(pieces).WorldPosition + new Vector3(.3f, 1, .3f), true);
        steamVfx?.Angles = new Vector3(0, 0, Chance.Range(-30f, 30));
    }
}
