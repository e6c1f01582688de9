namespace Lamplight.Game.Buildings;

// Robbers hack at a factory until it breaks down and parts fly off; a crew with a spare part brings it back. What is broken
// stays so after loading; dents are beaten out by then.
public partial class Building
{
    const int WholeHp = 500, Switchboard = 1, Core = 2; // the parts that say whether it can still break, and be robbed
    const float BetweenHurts = 3, HurtLasts = 5;
    const float BetweenBlows = 6;
    const int MostHurts = 5;

    /// <summary>It stands still until somebody has fitted a part.</summary>
    public bool isDown;
    public float destroyRefTime;

    RoomDamage? wounds;
    SceneObject? wreck; // stands for it in the overview
    float repairedAt = float.NegativeInfinity;

    /// <summary>Fitters are at work here.</summary>
    public bool InRepair => !FactoryIsRePaired() && Now - repairedAt < BetweenBlows;
    public int RepairedPercent => Math.Clamp(100 * hp / WholeHp, 0, 99);

    /// <summary>A breakdown takes everything from the fuel factory, and leaves the others their first part.</summary>
    int PartsLeft => ID == Ids.energyFactoryID ? 0 : 1;

    public bool IsBroken() => hp < 1 || partsIndexDic.GetValueOrDefault(Core) < 0;

    /// <summary>Behind a shut door, with nobody at work who could open it, the room holds.</summary>
    public bool IsBarred => door is { isOpen: false } && AnybodyAtWork == null;

    ActorBase? AnybodyAtWork => actorList.Find(person => person.Lives());

    /// <summary>Robbers choose factories that stand still and open. Nobody has ever robbed a kitchen.</summary>
    public bool CanRobed() =>
        ID != Ids.foodFactoryID && isFactory && data.hasBuilded && !IsBroken() && !turnOnPower && !IsBarred;

    /// <summary>One blow.</summary>
    public void OnDestoring(int damage)
    {
        if (Now - destroyRefTime > BetweenHurts)
        {
            destroyRefTime = Now;
            ShowHurt();
        }
        hp -= damage;
        ShowDamage();
        if (hp > 0 || isDown || partsIndexDic.GetValueOrDefault(Switchboard) < 1 || IsBarred) return;
        Log("工厂被破坏了！！！！");
        if (isFactory) Run(FactoryIsBroken());
    }

    /// <summary>The lamps go out, and one part after the other is torn off.</summary>
    public IEnumerable<Wait> FactoryIsBroken()
    {
        (isDown, TurnOnPower) = (true, false);
        for (var slot = 0; slot < partsList.Count; slot++) partsIndexDic[slot] = slot < PartsLeft ? 0 : -1;
        needSave = true;
        ShowDamage();
        MyTool.HearAt("roomBreaks", Position);
        MarkWreck();
        HomeFieldManager.InstanceOrNull?.FlashBuildingPartInfo();
        foreach (var slot in LostParts)
        {
            Run(CreatetDestroied(slot));
            yield return Seconds(0.2f);
        }
        SomebodySays(RogueTalk.InBrokenRoom);
    }

    void MarkWreck()
    {
        display?.HangAskew(true);
        if (wreck.Exists()) return;
        wreck = new SceneObject("wreck", Object);
        BubbleLayer.Here.Make<TroubleMark>().Show(wreck, "roomBroken");
    }

    void LoadDamage()
    {
        for (var part = 0; part < Lines; part++) partsIndexDic[part] = data.hasBuilded && data.lostPartList.Contains(part) ? -1 : 1;
        isDown = data.hasBuilded && data.isDown;
        if (!isDown)
        {
            if (MissingParts > 0) hp = WholeHp + 1; // as the last fitter left it
            return;
        }
        hp = 0;
        MarkWreck();
    }

    /// <summary>Whoever works here when something goes wrong has a word about it.</summary>
    public void SomebodySays(string[] words) => AnybodyAtWork?.Say(Chance.Pick(words));

    /// <summary>Tears one part off, with debris. A room that has none throws out what it was built of.</summary>
    public IEnumerable<Wait> CreatetDestroied(int partSlot)
    {
        if (partsList.Count == 0)
        {
            MyTool.SetVFX(null, VFX.fx_destroyBuilding, GetRandomPos() + Chance.Range(0f, 3) * Vector3.UnitY);
            foreach (var (material, amount) in GetDemolishBackedMats())
            {
                if (Chance.Roll(0.3f)) ShowHurt();
                HomeFieldManager.InstanceOrNull?.ShowFlyGetedMat(material, amount, Position, false);
            }
            yield break;
        }
        if (partSlot >= partsList.Count) yield break;
        var part = partsList[partSlot];
        part.Active = false;
        MyTool.SetVFX(null, VFX.fx_destroyBuilding, part.WorldPosition - part.Forward, false, HurtLasts);
        for (var piece = Chance.Range(10, 19); piece > 0; piece--)
        {
            ThrowDebris(part.WorldPosition);
            if (piece % 5 != 0) continue;
            ShowHurt();
            yield return NextFrame;
        }
    }

    void ThrowDebris(Vector3 from)
    {
        var (aside, push) = (Chance.InSphere(), 5 * Chance.InSphere());
        if (MyTool.InsBuildingParts(new Vector3(from.X + aside.X, from.Y + aside.Y + 1, 0)) is not { } piece) return;
        piece.Get<Body>()?.Velocity = new Vector3(push.X, 4 + push.Y, 0);
        piece.DoDestroyDelay(Chance.Range(2f, 5));
    }

    void ShowHurt()
    {
        hurtVfxList.RemoveAll(effect => !effect.Exists());
        if (hurtVfxList.Count >= MostHurts) return;
        var hurt = Chance.Roll(0.5f) ? VFX.fx_buildingHurt_A : VFX.fx_buildingHurt_B;
        if (MyTool.SetVFX(Object, hurt, GetRandomPos(), true, HurtLasts) is { } effect) hurtVfxList.Add(effect);
    }

    /// <summary>Each missing part costs a tenth of the speed.</summary>
    float SpeedOfParts => 1 - 0.1f * MissingParts;
    int MissingParts => LostParts.Count;

    /// <summary>What was torn off. A room that is still being built lacks nothing.</summary>
    List<int> LostParts => data.hasBuilded ? [.. partsIndexDic.Where(part => part.Value < 0).Select(part => part.Key)] : [];

    /// <summary>The hall looks the way it has been treated.</summary>
    void ShowDamage()
    {
        var stage = !data.hasBuilded ? RoomDamage.Whole
            : isDown ? RoomDamage.Down
            : Math.Min(RoomDamage.Down - 1, Math.Max(MissingParts, hp >= WholeHp ? 0 : 1 + 2 * (WholeHp - hp) / WholeHp));
        if (stage == RoomDamage.Whole && !wounds.Exists()) return;
        if (!wounds.Exists()) wounds = Stage.Resources.Make("Prefabs/Scence/RoomDamage", Object)?.Get<RoomDamage>();
        if (wounds != null) (wounds.stage, wounds.inRepair) = (stage, InRepair);
    }

    // ---- Repair

    /// <summary>One that is lacking here and lies in the warehouse; 0 when there is none.</summary>
    public int SparePart => LostParts.ConvertAll(GetMissedPartId).Find(part => GameInfo.Instance.GetObjStoredNum(part) > 0);

    /// <summary>A crew fits the part that lies in the warehouse; without one, word goes round that it is wanted.</summary>
    public virtual void CallRepairOrder()
    {
        var home = HomeFieldManager.Instance;
        if (SparePart is > 0 and var spare)
            WarringPanel.Instance.warringWin.FlashData(string.Format(Text("room_fit_part"), GUItool.NameOf(spare)), () =>
            {
                if (home.ShowHomeRepair(this, spare % 10) != null) Notices.ShowTip(Text("维修信息发布成功"));
            });
        else
        {
            home.CreateSaleBuildingPartClient(GetMissedPartId());
            Notices.ShowTip(string.Format(Text("room_part_wanted"), GUItool.NameOf(GetMissedPartId())));
        }
    }

    public bool FactoryIsRePaired() => hp > WholeHp;

    /// <summary>Each part is work of its own, also in a room that runs again.</summary>
    public void BeginRepair(int hpAtFirst) => hp = FactoryIsRePaired() ? hpAtFirst : Math.Max(hp, hpAtFirst);

    /// <summary>One blow of a fitter.</summary>
    public void OnReapirFactory(int partSlot, int amount)
    {
        (hp, repairedAt) = (hp + amount, Now);
        partsList.ElementAtOrDefault(partSlot)?.Active = true;
        if (FactoryIsRePaired()) FactoryBeRePaired(partSlot);
        ShowDamage();
    }

    /// <summary>The part is in its place. The others stay away until somebody brings them.</summary>
    void FactoryBeRePaired(int partSlot)
    {
        Log($"部件修复了  {partSlot}");
        if (partsIndexDic.GetValueOrDefault(partSlot) != -1) return;
        GameInfo.Instance.SubObjFormWareHouse(GetMissedPartId(partSlot), 1);
        partsIndexDic[partSlot] = 1;
        isDown = false;
        wreck?.Destroy();
        display?.HangAskew(false);
        needSave = true;
        CamContrallor.InstanceOrNull?.SliderToBuildingPos(this, false);
        Tell(KindName + Text("room_repaired"));
        MyTool.SetAudio(Audio.upgradeBuilding);
    }

    /// <summary>The spare part that is lacking most; -1 when the room is whole.</summary>
    public int GetMissedPartId()
    {
        if (!data.hasBuilded) return -1;
        for (var slot = 0; slot < partsList.Count; slot++)
            if (partsIndexDic.GetValueOrDefault(slot) == -1) return GetMissedPartId(slot);
        return -1;
    }

    /// <summary>The spare part for this place.</summary>
    public int GetMissedPartId(int partSlot) => ID * 100 + partSlot;
}
