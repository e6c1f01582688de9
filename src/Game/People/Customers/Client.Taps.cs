using static Lamplight.Game.People.ActionState;

namespace Lamplight.Game.People;

// The player taps an outsider, or shoots at one.
public partial class Client
{
    const float Hurry = 5.5f;
    const int Patience = 4;

    public ActorBase? biter; // lies on top of this person

    public override void BeClickedByPlayer()
    {
        if (actionState == bited && biter.Exists())
        {
            biter.BeClickedByPlayer(); // two in one heap: the player means the one who bites
            return;
        }
        if (data.ID == GiftBox)
        {
            Unpack();
            return;
        }
        if (isBad)
        {
            MyTool.SetVFX(Object, VFX.fx_hitAdmin, Position + 0.8f * Vector3.UnitY, false, 2);
            OnHitedByClient();
        }
        else BeTapped();
        if (showType != showType.none) BeTeased();
        else if (isBad && visit.Exists()) visit.OnTapped(this);
        base.BeClickedByPlayer();
    }

    void BeTapped()
    {
        switch (actionState)
        {
            case goWaitForEvent or goToBuilding or leave or randomMove or goRepair or goDemolish or goHaverest or goProtestForWage or goAsylumPos
                when PathSpeed < 5 && !inClimb:
                OnHitedByClient();
                SetMaxSpeed(Hurry);
                break;
            case waitForEvent or waitForOrder or waitForItem:
                OnHitedByClient();
                if (actionState == waitForOrder && curBuilding.Exists()) curBuilding.Serve(this);
                provokeNum++;
                if (provokeNum >= Patience && !StandsFast && actionState is waitForEvent or waitForOrder or waitForItem && Chance.Roll(0.3f))
                    BeDrivenOff();
                break;
            case doHaverest or doGetGas or reachRockEnter or doGetLittleStone or doFindEActorInAsylum or doFindAndKillActorInAsylum:
                OnHitedByClient();
                break;
        }
    }

    /// <summary>One of a crowd; the others decide what comes of it.</summary>
    void BeTeased()
    {
        ShowProvoke();
        OnHitedByClient();
        if (visit.Exists()) visit.OnTapped(this);
    }

    /// <summary>A parcel from the sky opens at the first tap.</summary>
    void Unpack()
    {
        MyTool.SetVFX(Object, VFX.fx_StoneDestroyC, Position + Vector3.UnitY, false, 2);
        if (GameInfo.Instance.storeDefData.TryGetValue(data.skillID, out var gift)) StorePanel.ShowGifBoxDelay(gift);
        DoDestroy();
    }

    /// <summary>Crews are never hurt.</summary>
    public override void OnHurtByBullet(Bullet bullet)
    {
        if (team != null || isDead) return;
        base.OnHurtByBullet(bullet);
        if (Chance.Roll(0.3f)) Say(ActorAttrManager.GetDeathChat());
    }

    /// <summary>Whoever the player's guns kill drops what it carried.</summary>
    public override void FlashHP()
    {
        if (HP > 0 || isDead || preBullet == null) return;
        if (preBullet.belongPlayer) DropPurse();
        TransState(death, true);
    }

    void DropPurse()
    {
        var coins = Chance.Range(10, 29) + 10 * GameInfo.Instance.ResearchLevel + 20;
        DropCoin(this, coins / 10);
        GameInfo.Instance.Earn(coins, this);
        MyTool.SetAudio(Audio.coin, Object, interval: 2, is3D: true);
    }
}
