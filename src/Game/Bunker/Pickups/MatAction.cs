namespace Lamplight.Game.Bunker;

/// <summary>
/// Material, or a broken piece of a building, that lies or flies about. What was dropped can be picked up: by a tap, or by
/// somebody who collects gravel.
/// </summary>
public sealed class MatAction : Pickup, ITouched
{
    public MatData? data; // none for pieces of buildings
    public bool isDropedItem;
    public int mulNum = 1; // how much of it this is

    protected override float AtHero => 0.5f;
    protected override float Patience => 0.5f;

    public void FlashData(MatData data)
    {
        this.data = data;
        FlashData(data.ID);
    }

    public void FlashData(int builingPartId)
    {
        id = builingPartId;
        Object.GetBelow<Billboard>()?.picture = $"Mat/{id}";
    }

    public override void Reset(Vector3 pos)
    {
        (isDropedItem, mulNum) = (false, 1);
        base.Reset(pos);
    }

    protected override void OnAtHero() => SetSolid(false);

    /// <summary>A tap picks up what was dropped.</summary>
    public void OnClicked()
    {
        if (!isDropedItem || id == Ids.littleStoneId) return;
        PickUp();
        MyTool.SetVFX(null, VFX.fx_hitAdmin, Position);
        MyTool.SetAudio(Audio.throwClip);
        Object.Destroy();
    }

    void PickUp()
    {
        if (GameInfo.Instance.AddObjToWareHouse(id, mulNum, false) is > 0 and var taken) Stage.Messages.Send(Notices.getItem, id, taken, "");
    }

    /// <summary>What lies out of the player's sight is swept away with the gravel.</summary>
    void ITouched.TouchBegins(Collider other)
    {
        if (!isDropedItem || other.Object.Get<Client>() is not { actionState: ActionState.doGetLittleStone }) return;
        if (id == Ids.littleStoneId)
        {
            if (Chance.Roll(0.5f)) MyTool.SetVFX(null, VFX.fx_hitStone, Position);
        }
        else
        {
            MyTool.SetVFX(null, VFX.fx_hitAdmin, Position);
            if (CamContrallor.InstanceOrNull?.InMonitor(Position) == true)
            {
                PickUp();
                Deeds.Tell(Deed.CaughtStone, about: id);
            }
        }
        Object.Destroy();
    }
}
