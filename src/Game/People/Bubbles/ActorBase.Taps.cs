using static Lamplight.Game.People.ActionState;

namespace Lamplight.Game.People;

// What happens when the player taps a person or its bubble.
public partial class ActorBase
{
    const float CureLikelihood = 0.1f;

    public showType showType;
    public int provokeNum; // how often it was teased or tapped

    string provokeStr = "";

    /// <summary>A tap on the bubble.</summary>
    public void InteractMood()
    {
        if (!moodUnit.Exists()) return;
        switch (moodUnit.mood)
        {
            case Mood.waitForEvent when eventData != null:
                Matter.Of(eventData).Open(this, eventData);
                break;
            case Mood.waitForOrder:
                if (curBuilding.Exists()) curBuilding.Serve(this);
                break;
            case Mood.wasteGas:
                if (mBuilding.Exists()) WasteGasWin.InstanceOrNull?.FlashData(mBuilding);
                break;
            case Mood.upgrade when IsStaff || ActorData.IsCrew(data.ID):
                CharacterInfoWin.InstanceOrNull?.FlashData(this);
                break;
            case Mood.upgrade:
                if (belongHouse.Exists()) CampPanelB.InstanceOrNull?.FlashData(belongHouse);
                break;
        }
    }

    /// <summary>A tap on the person: it helps the sick, now and then.</summary>
    public virtual void BeClickedByPlayer()
    {
        if (LookAfterIllness()) return;
        if (isBad || data.hygienceFelling > 0) return;
        ShowMood(Mood.cry);
        OnHitedByClient();
        if (actionState == leave)
        {
            if (!Chance.Roll(0.2f)) return;
            Say("别点了，我走！");
            MyTool.SetVFX(Object, VFX.fx_MakeNoise, Position + 2 * Vector3.UnitY, true, 2);
            return;
        }
        MyTool.SetVFX(Object, VFX.fx_health, Position + Vector3.UnitY, true);
        if (!Chance.Roll(CureLikelihood)) return;
        Cure();
        DropCoin(this, (Chance.Range(0, 199) + 500) / 10);
        if (this is not Client) return;
        TransState(leave, true);
        SetMaxSpeed(6);
    }

    /// <summary>Whoever was bitten is treated, whoever has turned is driven off; nothing else matters then.</summary>
    protected bool LookAfterIllness()
    {
        var (illness, variation) = (Get<Infection>(), Get<Variation>());
        illness?.Treat();
        variation?.BeTapped();
        return illness != null || variation != null;
    }

    protected void Cure()
    {
        data.hygienceFelling = data.maxHygienceFellingV;
        Say("多谢，我得救了");
        ChengeColor(Colour.White);
        while (Object.FindBelow(part => !part.IsDestroyed && part.Name.Contains(nameof(VFX.fx_actorPoisoning))) is { } poison) poison.Destroy();
    }

    /// <summary>The player teases it; it always answers the same.</summary>
    public virtual void ShowProvoke()
    {
        provokeNum++;
        if (provokeStr.Length == 0) provokeStr = ActorAttrManager.ProvakeChat(showType);
        ShowRising(Text(provokeStr), Colour.White);
    }
}
