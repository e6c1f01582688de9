namespace Lamplight.Game.Screens;

/// <summary>The screen of a house: a card for each of those who live there, and a button that calls somebody more.</summary>
public abstract class HousePanel<T> : RoomPanel<T> where T : HousePanel<T>
{
    public ScrollView mScrollView = null!;
    public Grid uiUnitBG = null!; // the cards
    public Button callBut = null!, upgradeBut = null!, infoBut = null!, dismantleBut = null!;

    public Building? building;

    protected override Building? Room => building;

    protected virtual bool HasRoom => building.Exists() && building.actorList.Count < building.data.GetMaxActorNum();

    protected virtual string WhyFull => Text("已到建筑容纳最大人数！");

    protected override void Start()
    {
        WireRoomButtons(infoBut, upgradeBut, dismantleBut);
        WireCallButton(callBut, OnCallAdim, () => HasRoom, () => WhyFull);
    }

    public override void FlashDataAdmin(Building building) => FlashData(building);

    public virtual void FlashData(Building house)
    {
        building = house;
        Open(hidesDisplay: false);
        FlashStrongType();
        FlashTop();
        FlashScrollview();
    }

    /// <summary>The facts under the photograph and over the cards.</summary>
    protected abstract void FlashTop();

    protected abstract void FlashScrollview();

    protected static string BedsAndPower(Building house) =>
        $"{Text("screen_beds")} {house.actorList.Count}/{house.data.GetMaxActorNum()}   {Text("powerBurn")} {ADay(house.GetCurPower())}";

    public void OnCallAdim()
    {
        if (!HasRoom) return;
        var house = building!;
        OnExit();
        CallAdminWin.InstanceOrNull?.FlashData(house);
    }
}
