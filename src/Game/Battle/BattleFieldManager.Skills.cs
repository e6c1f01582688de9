namespace Lamplight.Game.Battle;

// What the faces of the slot machine do on the field.
public sealed partial class BattleFieldManager
{
    const int Soup = 100, LuckyShower = 101, LooseChange = 102, Whirlwinds = 103, Thunderstorm = 104, MostStacked = 100;

    /// <summary>Faces whose good grows until the fight is over: heroes hit harder, get a second go, and bear more.</summary>
    public const int GoodSpirits = 105, OldHands = 106, BacksToTheWall = 107;

    /// <summary>What has been stacked up in this fight in percent, by the face that brought it.</summary>
    public readonly Dictionary<int, int> slotTopSkillDic = [];

    /// <summary>How much of it there is, from 0 to 1.</summary>
    public float Stacked(int face) => .01f * slotTopSkillDic.GetValueOrDefault(face);

    /// <summary>A face has won; called once for each time that it strikes.</summary>
    public void SkillAction(SlotSkillData skill)
    {
        foreach (Hero hero in heroList.ToArray()) hero.DoSlotAction(skill);
        ShowFace(skill.ID);
        switch (skill.ID)
        {
            case < Soup: Run(DoWeaponShotActoin(skill)); break;
            case Soup: Feed(skill); break;
            case LuckyShower: CreateCoinFall(skill.GetCost(), isCoin: false); break;
            case LooseChange: CreateCoinFall(Chance.Range(1, 2) * CoinsInAShower, isCoin: true); break;
            case Whirlwinds: Run(DoTornado(skill)); break;
            case Thunderstorm: Run(DoFlash(skill)); break;
            default: Encourage(skill); break;
        }
    }

    const int CoinsInAShower = 10;

    /// <summary>Over those whom it helps or strikes.</summary>
    void ShowFace(int id)
    {
        var strikes = id is < Soup or Whirlwinds or Thunderstorm;
        if (MyTool.SetVFX(ScenceG, "skillVFX" + id, (strikes ? MonPost(1) : HeroPost(1)) + new Vector3(0, 4.7f, 0)) is not { } sign) return;
        sign.Scale = new Vector3(.5f);
        sign.Get<SkillVFX>()?.SetSkill(id);
    }

    /// <summary>Hot soup, for everybody.</summary>
    void Feed(SlotSkillData skill)
    {
        foreach (var hero in heroList)
        {
            hero.HP += skill.stepHP * .01f * hero.data.GetDefHP();
            MyTool.SetVFX(hero.Object, VFX.fx_health, hero.Position + Vector3.UnitY, true);
        }
        Display.FlashHero();
    }

    void Encourage(SlotSkillData skill)
    {
        slotTopSkillDic[skill.ID] = Math.Min(slotTopSkillDic.GetValueOrDefault(skill.ID) + skill.GetAttack(), MostStacked);
        foreach (var hero in heroList) hero.mAnimator?.Play("cheer");
        Display.FlashSkillTop();
    }

    /// <summary>Coins, or lucky coins, rain on the heroes. They are the player's at once.</summary>
    public void CreateCoinFall(int num, bool isCoin)
    {
        var id = isCoin ? Ids.coinID : Ids.luckyCoinID;
        if (isCoin) Game.AddOrSubCoin(num);
        else Game.AddOrSubLuckCoin(num);
        stage?.slot.luckCoinNum.SetNum(Game.curLuckyCoin);
        Stage.Messages.Send(Notices.getItem, id, num, "");
        MyTool.SetAudio("createCoins");
        Run(Shower(id, Math.Min(num, 25)));
    }

    IEnumerable<Wait> Shower(int id, int pieces)
    {
        for (; pieces > 0; pieces--)
        {
            var piece = new SceneObject("coin", ScenceG) { WorldPosition = GetMidPos() + new Vector3(Chance.Range(-.5f, .5f), 3.6f, -9) };
            piece.Add(new Billboard { picture = id.ToString(), size = .45f, turn = Chance.Range(-40, 40) });
            piece.MoveToWorld(piece.WorldPosition + new Vector3(Chance.Range(-4.5f, 1), Chance.Range(1f, 3), 1), .5f).Ease(Ease.OutQuad);
            if (heroList is { Count: > 0 } && Chance.Pick(heroList) is var hero)
                piece.MoveToWorld(hero.Position + Vector3.UnitY, .5f).After(.5f).Ease(Ease.InQuad);
            piece.Destroy(1.05f);
            yield return Seconds(.04f);
        }
    }

    /// <summary>The turret shoots from far away.</summary>
    IEnumerable<Wait> DoWeaponShotActoin(SlotSkillData skill)
    {
        Game.battery?.fire.EFSS(skill.ID); // it is seen in the corner, if such a gun stands there
        stage?.Darken(FieldStrike.Flight);
        var strike = FieldStrike.Aim(this, skill.ID);
        yield return Seconds(FieldStrike.Flight);
        foreach (var enemy in Enemies.ToArray()) enemy.OnHurt(skill.GetAttack());
        strike?.Cease();
        Display.FlashMon();
    }

    /// <summary>
    /// Three or four of them go through the line. Everybody in it loses the same share of what he has,
    /// whether or not he was taken up; who was may be gone altogether.
    /// </summary>
    IEnumerable<Wait> DoTornado(SlotSkillData skill)
    {
        var (share, line) = (skill.GetAttack() * .01f, Enemies.ToList());
        Chance.Shuffle(line);
        var winds = Chance.Range(3, 4);
        for (var i = 0; i < winds; i++)
        {
            Wind.Send(this, line.ElementAtOrDefault(i), share);
            yield return Seconds(.35f);
        }
        yield return Seconds(Wind.Comes);
        foreach (var enemy in line.Skip(winds)) Run(Wind.Touch(enemy, share));
        yield return Seconds(Wind.Plays + .1f);
        Display.FlashMon();
    }

    /// <summary>Bolts fall where they like; whoever stands there has bad luck.</summary>
    IEnumerable<Wait> DoFlash(SlotSkillData skill)
    {
        const float near = .5f;
        for (var bolts = Chance.Range(14, 20); bolts > 0; bolts--)
        {
            var place = MonPost(0) + new Vector3(Chance.Range(-.85f, 5.75f), 0, Chance.Range(-1.5f, .1f));
            MyTool.SetVFX(ScenceG, "slotbolt", place);
            foreach (var enemy in Enemies.Where(enemy => MathF.Abs(enemy.Position.X - place.X) < near).ToArray())
                enemy.OnHurt(skill.GetAttack() * .01f * enemy.data.GetDefHP());
            Display.FlashMon();
            yield return Seconds(.11f);
        }
    }
}
