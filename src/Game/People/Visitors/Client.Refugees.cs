using static Lamplight.Game.People.ActionState;

namespace Lamplight.Game.People;

// A leader of refugees sends its people shopping and takes them back.
public partial class Client
{
    /// <summary>At the room that shelters them, on its storey.</summary>
    void ReachShelter()
    {
        if (!curBuilding.Exists()) TransState(leave);
        else if (MathF.Abs(curBuilding.Position.Y - Position.Y) < 3) TransState(doSomthingAsAsylum);
        else SetTarget(curBuilding.GetRandomPos());
    }

    /// <summary>Says how many went.</summary>
    public int GoSendCrewToBuy(Building building)
    {
        Say("你们去买点东西去");
        mCrew.RemoveAll(member => !member.Exists());
        var sent = 0;
        foreach (var member in mCrew.OfType<Client>())
        {
            if (member.actionState != doSomthingAsAsylum || member.isFillBag || !Chance.Roll(0.3f)) continue;
            member.curBuilding = building;
            member.GoFactory();
            if (building.GetCanOrderItem() is var item && item >= 1)
            {
                member.curOrder = new OrderData { itemId = item };
                member.TakeDefinition(item);
            }
            sent++;
        }
        Tell(Text(data.actorName) + Text("派出了一些人员过来采购！"));
        return sent;
    }

    /// <summary>Somebody of the group has bought something.</summary>
    public void CallBack(ActorBase crew) => crew.TransState(actionState == doSomthingAsAsylum ? goAsylumPos : leave);

    /// <summary>The group looks round and pushes aside who stands in its way.</summary>
    public void SentToFindAround()
    {
        foreach (var member in mCrew)
        {
            if (!member.Exists() || !curBuilding.Exists()) continue;
            var other = HomeFieldManager.Instance.allClientsList.FindLast(other => StandsInTheWay(other, member));
            if (other == null)
            {
                member.SetTarget(curBuilding.GetRandomPos());
                continue;
            }
            MyTool.SetVFX(member.Object, VFX.fx_hitAdmin, (member.Position + other.Position) / 2 + 0.4f * Vector3.UnitY, false, 2);
            member.mAnimator?.Play("attackNear");
            member.Say("让开");
            other.Hop();
            other.SetTarget(curBuilding.GetRandomPos());
        }
    }

    bool StandsInTheWay(Client other, ActorBase member) =>
        other.Exists() && !other.isDead && other.ID != SlowMerchant && other.isBad != isBad && !mCrew.Contains(other)
        && Vector3.Distance(other.Position, member.Position) < 2;
}
