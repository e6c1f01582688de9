/*
 * Gives one button of a room's fan its words and picture, and decides what a tap on it does.
 * UnitHomeClickUnit drops the kinds that LeadsSomewhere turns down, makes a button for each of the
 * others and hands it room and kind through FlashData, which has to run before a tap can do
 * anything. A tap closes the fan, then opens the panel that PanelOf names or, where there is none,
 * runs the deed in Looks. The room is asked first for both look and panel, so it can replace the
 * common ones.
 */
namespace Lamplight.Game.Screens;

/// <summary>
/// The names count as well as the values: FlashData builds the key of the tip from them, so
/// renaming a member changes that key.
/// </summary>
public enum unitClickType
{
    admin, crew, army, callActor, produce, upgrade, westGas, callClient, goods, reseach, repair, weapon, manager, superMode,
}

/// <summary>One round button of the ring round a room.</summary>
public sealed class UnitTypeClickUnit : Script
{
    const int NightIsDangerousFrom = 4;

    public unitClickType type;
    public Building? building;
    public Sprite typeIcon = null!, objIcon = null!;
    public Label title = null!;

    /// <summary>Words, picture and deed of each kind of button.</summary>
    sealed record Look(string Title, string Icon, Action<Building>? Do = null);

    /// <summary>
    /// A kind without a deed here needs a panel in PanelOf, or its tap only closes the fan. A kind
    /// without an entry throws as soon as its look or deed is fetched.
    /// </summary>
    static readonly Dictionary<unitClickType, Look> Looks = new()
    {
        [unitClickType.admin] = new("管理员", "admin", OpenStaff),
        [unitClickType.crew] = new("工程队", "crew"),
        [unitClickType.army] = new("战队", "soldier"),
        [unitClickType.callActor] = new("招募", "askJob", Recruit),
        [unitClickType.produce] = new("生产", "produce"),
        [unitClickType.upgrade] = new("升级", "up"),
        [unitClickType.westGas] = new("毒气清理", "wasteGas"),
        [unitClickType.callClient] = new("呼客", "mobile_wave", CallCustomers),
        [unitClickType.goods] = new("货品", "type_equip"),
        [unitClickType.reseach] = new("研究", "reseach"),
        [unitClickType.repair] = new("维修", "crew", room => room.CallRepairOrder()),
        [unitClickType.weapon] = new("武器", "type_weapon"),
        [unitClickType.manager] = new("管理", "type_factory"),
        [unitClickType.superMode] = new("强化", "type_steam"),
    };

    /// <summary>The panel that a button opens; none when it does something else.</summary>
    internal static string? PanelOf(unitClickType kind, Building room) => room.PanelOf(kind) ?? kind switch
    {
        unitClickType.crew => "TrainingRoomPanel",
        unitClickType.army => "CampPanelB",
        unitClickType.produce => "FactoryPanelB",
        unitClickType.upgrade => "BuildingUpgradeWin",
        unitClickType.westGas => "WasteGasWin",
        unitClickType.goods => "WarehousePanelB",
        unitClickType.reseach => "SciencePanel",
        unitClickType.manager or unitClickType.weapon => "BatteryPanel",
        unitClickType.superMode => "SurpperBuildingPanel",
        _ => null,
    };

    /// <summary>A button that would lead nowhere isn't shown.</summary>
    public static bool LeadsSomewhere(unitClickType kind, Building room) => PanelOf(kind, room) is not { } panel || Panels.Stands(panel);

    public void FlashData(Building room, unitClickType kind)
    {
        (building, type) = (room, kind);
        // Without a look of the room's own, upgrade for example gets the tip "tip_room_upgrade".
        var (words, icon, tip) = room.LookOf(kind) ?? (Looks[kind].Title, Looks[kind].Icon, "tip_room_" + kind);
        title.text = Text(words);
        typeIcon.sprite = kind == unitClickType.produce ? MyTool.GetFactoryTypeName(room.ID) : icon;
        // Grey is only a look: the click is wired all the same, so the upgrade window still opens.
        typeIcon.grey = kind == unitClickType.upgrade && !room.CanUpGrade(false);
        // Comes after type and icon are set, because it reads the one and may replace the other
        // with "add1".
        ShowWhoWorksHere(room);
        if (Get<Widget>() is { } button) (button.Click, button.tip) = (OnClick, tip);
    }

    void ShowWhoWorksHere(Building room)
    {
        var person = type == unitClickType.admin && room.TakesStaff ? room.Staff.FirstOrDefault() : null;
        (objIcon.Active, typeIcon.Active) = (person != null, person == null);
        if (person != null) objIcon.sprite = "actor/" + person.data.GetLook();
        else if (type == unitClickType.admin && room.TakesStaff) typeIcon.sprite = "add1";
    }

    public void OnClick()
    {
        if (!building.Exists()) return;
        // Closing the fan destroys this button too, so the room is kept in a local for what
        // follows.
        var room = building;
        room.homeClickUnit?.ShowOrHideDetail(false);
        if (PanelOf(type, room) is { } panel) Panels.Open(panel, room);
        else Looks[type].Do?.Invoke(room);
    }

    static void OpenStaff(Building room)
    {
        if (!room.TakesStaff) return;
        else if (room.Staff.Count == 0) Panels.Open("CharacterPanel", room);
        else Panels.Open("CharacterInfoWin", room);
    }

    /// <summary>No button over a room sends people out into the dark. Whoever insists can do so in the house's own panel.</summary>
    public static bool IsTooDarkToCall => TimeSystem.Instance.IsNight() && GameInfo.Instance.ResearchLevel >= NightIsDangerousFrom;

    static void Recruit(Building room)
    {
        if (IsTooDarkToCall)
            Notices.ShowLine(Text("晚上太危险，不能招募"));
        else Panels.Open("CallAdminWin", room);
    }

    /// <summary>A louder call for customers, paid with stored power.</summary>
    public static void CallCustomers(Building room)
    {
        // Read once and captured below, so the sum in the question is also the sum paid.
        var power = room is ICallsCustomers caller ? caller.GetCallCost() : 0;
        var price = Price.Power(power);
        if (!price.Ask() || !Customers.Instance.CanCallLotsClient()) return;
        WarringPanel.Instance.warringWin.FlashData($"{Text("确定消耗电能x")}{power}{Text("发送消息.")}", () =>
        {
            // Power and customers may have changed while the question stood open, so both are
            // tried again. Payment comes last: a call that fails costs nothing.
            if (!price.Ask() || !Customers.Instance.AskALotsClientByRadio(true)) return;
            price.Pay();
            Deeds.Tell(Deed.CalledForPay);
        });
    }
}

/// <summary>A room from which customers can be called for power.</summary>
public interface ICallsCustomers
{
    int GetCallCost();
}
