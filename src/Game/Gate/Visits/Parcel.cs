namespace Lamplight.Game.Gate;

/// <summary>Somebody sends a present on a balloon. It waits on the ground for a tap, also after loading.</summary>
public sealed class Parcel : Visit
{
    const int Kind = 65;

    public override int CurType => Kind;

    /// <param name="giftId">A gift of the store.</param>
    public static void Drop(int giftId) => Begin<Parcel>(parcel => parcel.coming = new RandomEvent { curType = Kind, itemId = giftId });

    protected override IEnumerable<Wait> Come()
    {
        if (DialogPanel.SomebodyTalks) // about it, most likely; it is on its way, whoever leaves the game now
        {
            yield return Until(() => !DialogPanel.SomebodyTalks);
            yield return Seconds(1);
        }
        if (Visitors.CreatClient(Visitors.GiftBag, null) is not { } bag) yield break;
        bag.StandStill();
        bag.FillBag(-1);
        bag.data.skillID = coming!.itemId;
        yield return NextFrame;
        for (var start = Now; bag.Exists() && Descent.Lower(bag.Object, Now - start);)
        {
            if (!bag.moodUnit.Exists() && Chance.Roll(.02f)) bag.Say("空投补给");
            yield return NextFrame;
        }
        if (!bag.Exists()) yield break;
        LetGoOfBalloon(bag.Position);
        bag.CleanBag();
        bag.Object.TurnTo(Vector3.Zero, .5f);
        MyTool.SetVFX(bag.Object, VFX.fx_hit_dirty, bag.Position - Vector3.UnitZ);
        InfoTipManager.InstanceOrNull?.InsetOneInfoTip(new InfoTipData(Text("空投物资已到达！"), 7, infoTipType.warning), bag);
        yield return Until(() => !bag.Exists());
    }

    static void LetGoOfBalloon(Vector3 place)
    {
        var balloon = new SceneObject("balloon", Home.ScenceG);
        balloon.Add(new Model { use = "pick.balloon" });
        balloon.WorldPosition = place;
        balloon.MoveToWorld(place + new Vector3(7, 30, 4), 9).Ease(Ease.InSine);
        balloon.Destroy(9);
    }
}
