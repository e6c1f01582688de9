using static Lamplight.Game.People.ActionState;

namespace Lamplight.Game.People;

// A leader of refugees sends its people shopping and takes them back.
public partial class Client
{
    bool hasBeenThanked; // who is sent on to another room doesn't count twice
    internal bool isKnownGuest; // was let in before the game was loaded

    /// <summary>The leader finds a room before which they can settle, the others stay with him.</summary>
    void OnGoAsylumPos()
    {
        curBuilding = leader is Client { curBuilding: { } chosen } && leader.Exists() ? chosen : HomeFieldManager.Instance.GetCanAsylumBuilding();
        if (!curBuilding.Exists())
        {
            TransState(leave);
            return;
        }
        WalkOn();
        SetTarget(curBuilding.GetRandomPos());
        SetMaxSpeed(Chance.Range(4f, 5));
        if (leader.Exists() || hasBeenThanked) return;
        hasBeenThanked = true;
        Thank(eventData?.type == infoType.askForAsylumByChare ? 2 : 5, "人们受到援助，声望+");
    }

    void Thank(int fame, string words)
    {
        if (isKnownGuest) return;
        GameInfo.Instance.AddOrSubPopularity(fame);
        InfoTipManager.Tell(Text(words + fame), seconds: 10, place: Position);
    }

    void OnDoSomthingAsAsylum()
    {
        (showType, provokeNum) = (showType.asylum, 0);
        if (leader.Exists()) return;
        if (curBuilding is not { } room || !TakePlace(room)) TransState(goAsylumPos, true);
        else Run(OnDoSomthingAsAsylumAction(room));
    }

    bool TakePlace(Building room)
    {
        if (room.outsideAsylumA == this || room.outsideAsylumB == this) return true;
        if (!room.outsideAsylumA.Exists()) room.outsideAsylumA = this;
        else if (!room.outsideAsylumB.Exists()) room.outsideAsylumB = this;
        else return false;
        Thank(5, "人们找到空地，感谢援助，声望+");
        return true;
    }

    /// <summary>They stay for a day or two, walk about, and fold the sheets before they go.</summary>
    IEnumerable<Wait> OnDoSomthingAsAsylumAction(Building room)
    {
        var end = Now + Chance.Range(1f, 2) * TimeSystem.Instance.oneDayTime;
        while (Now < end && actionState == doSomthingAsAsylum && room.Exists())
        {
            if (Chance.Roll(.5f)) SetTarget(room.GetRandomPos());
            else Say("终于可以安定一阵了");
            mCrew.RemoveAll(member => !member.Exists());
            foreach (var member in mCrew.ToArray())
            {
                if (!member.Exists() || member.actionState != doSomthingAsAsylum) continue;
                if (Chance.Roll(.3f)) member.SetTarget(room.GetRandomPos());
                if (!Chance.Roll(.2f)) continue;
                member.Say("希望这里安全");
                yield return Seconds(1);
            }
            yield return Seconds(5);
        }
        LeaveShelter(room);
        yield return Seconds(2);
        Notices.ShowTip(Text("寻求庇护的人群要离开了。非常感谢你的帮助。"));
    }

    void LeaveShelter(Building room)
    {
        if (room.outsideAsylumA == this) room.outsideAsylumA = null;
        if (room.outsideAsylumB == this) room.outsideAsylumB = null;
        if (actionState == doSomthingAsAsylum) TransState(leave); // or else he has gone shopping, or was driven out
        Say("好人");
        foreach (var member in mCrew)
        {
            if (!member.Exists()) continue;
            member.refugeesType = 0; // nobody has to stay with the leader any more
            member.TransState(leave);
        }
    }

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
        other.Lives() && other.ID != SlowMerchant && other.isBad != isBad && !mCrew.Contains(other)
        && Vector3.Distance(other.Position, member.Position) < 2;
}
