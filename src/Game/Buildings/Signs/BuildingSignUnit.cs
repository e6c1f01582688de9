namespace Lamplight.Game.Buildings;

/// <summary>The round sign of a room: what it makes and how far that is, or who is at home. Kinds differ in one row each.</summary>
public sealed class BuildingSignUnit : Script
{
    public Building? building;
    public Billboard? icon, bg;
    public MeshCicleRender? circleRate;
    public Text3D? tip;

    static readonly Colour Active = new(0, 0.5f, 0), Off = new(0.35f, 0.35f, 0.35f, 0.7f),
        Faint = new(0.8f, 0.8f, 0.8f, 0.8f);

    Every refresh = new(1);
    bool showsIcon, showsCircle, showsTip; // since the last refresh began

    public void Init(Building building)
    {
        this.building = building;
        Refresh();
    }

    protected override void Update()
    {
        if (building is { HasData: true } && refresh.Due()) Refresh();
    }

    void Refresh()
    {
        showsIcon = showsCircle = showsTip = false;
        if (building is { } room && room.ShowOnSign(this)) FlashBGColor(false);
        else ShowIdle();
        HideUnits();
    }

    void ShowIdle()
    {
        var isOn = building?.turnOnPower == true;
        if (!showsIcon) FlashIcon("zzz");
        FlashTip(isOn ? Text("空闲") : "--", Faint);
        FlashBGColor(!isOn);
    }

    /// <summary>Whatever the room has nothing to say about.</summary>
    void HideUnits()
    {
        if (!showsIcon) icon?.Object.Active = false;
        if (!showsCircle) circleRate?.Object.Active = false;
        if (!showsTip) tip?.Object.Active = false;
    }

    public void FlashBGColor(bool isIdle) => bg?.colour = isIdle ? Off : Active;

    /// <summary>The icon of goods or of a material; nothing below 1.</summary>
    public void FlashIcon(int id) => FlashIcon(id < 1 ? "" : (id > 99 ? "Item/" : "Mat/") + id, true);

    public void FlashIcon(string name) => FlashIcon("UIIcon/" + name, true);

    void FlashIcon(string picture, bool isShown)
    {
        if (icon == null) return;
        (icon.picture, icon.Object.Active, showsIcon) = (picture, isShown, isShown);
    }

    /// <summary>The icon of a research: its own, or that of the thing it is about.</summary>
    public void FlashSCIcon(int scId)
    {
        if (!GameInfo.Instance.scienceDefData.TryGetValue(scId, out var science)) return;
        var about = science.forItemId;
        var picture = about < 0 ? "skillTexture/" + scId
            : about >= 100 ? "Item/" + about
            : science.type > 119 ? "Mat/" + about : "skillTexture/" + about;
        FlashIcon(picture, true);
    }

    public void FlashCircleRate(float rate)
    {
        if (circleRate == null) return;
        circleRate.Object.Active = showsCircle = true;
        (circleRate.angleDegree, circleRate.isMulSpeed) = (rate * 360, building?.data.isMulSpeed == true);
        circleRate.Flash();
    }

    public void FlashTip(string text) => FlashTip(text, Tones.Amber);

    public void FlashTip(string text, Colour colour)
    {
        if (tip == null) return;
        (tip.text, tip.colour, tip.Object.Active, showsTip) = (text, colour, true, true);
    }

    /// <summary>A tap lends a hand. Only what has helped counts for the day; false when there is nothing to do.</summary>
    public bool OnClick()
    {
        if (building is not { HasData: true } room || TimeSystem.Instance.manualClick < 1) return false;
        if (Helped(room) is not { } helped) return false;
        if (helped.OnClickBuf()) TimeSystem.Instance.manualClick--;
        return true;
    }

    static Building? Helped(Building room)
    {
        if (room.data.isOffByOrder) return null;
        if (room.data.curProduceMat != null) return room;
        if (!room.isFactory) return GameInfo.Instance.researchCenter is { curScData: not null } centre ? centre : null;
        return room.actorList.Count > 0 && room.processDataDic.GetValueOrDefault(0) != null ? room : null;
    }
}
