namespace Lamplight.Game.Buildings;

// Lamps, effects and moving parts follow what the room does.
public partial class Building
{
    const int LitLayer = Layers.buildingLayer, SignLayer = 17, DarkLayer = 18;
    const int Off = -1, Idle = 0, Producing = 1;
    /// <summary>What still burns in a room that is switched off: enough to see whose it is.</summary>
    public const float NightLight = .28f;

    public override void SetBuilingByType()
    {
        if (!HasData) return;
        showType = !turnOnPower ? Off : InProuce() ? Producing : Idle;
        ShowUpgradeBar();
        if (!turnOnPower && SendsCustomersAwayWhenOff) TurnOffBuilding();
        if (isFactory) ShowFactory();
        foreach (var piece in buildingModelG)
            foreach (var model in piece.All<Model>()) model.working = turnOnPower && IsBusy;
        Furnish();
        if (showType == preShowType && data.level == preLevel) return;
        Light(showType >= Idle);
        ShowWork();
        (preShowType, preLevel) = (showType, data.level);
    }

    /// <summary>Some rooms grow richer: the model "room.110.3" is what the camp looks like from level 3 on.</summary>
    public static string LookOf(int room, int level)
    {
        var plain = $"room.{room}";
        return WrittenNames.Outfits[plain].Where(look => int.Parse(look[(plain.Length + 1)..]) <= level + 1).LastOrDefault(plain);
    }

    protected virtual void Furnish()
    {
        if (preLevel != data.level) buildingModelG.Find(piece => piece.Name == "hall")?.Get<Model>()?.use = LookOf(ID, data.level);
    }

    protected virtual bool SendsCustomersAwayWhenOff => isFactory;

    public override void TurnOnOrOff()
    {
        if (HomeFieldManager.InstanceOrNull?.initIsOver == true) MyTool.HearAt(turnOnPower ? "lampsOn" : "lampsOff", Position);
    }

    void ShowUpgradeBar()
    {
        if (data.upgradeCircyle > 0 && turnOnPower) ShowUpgradeLeft();
        else if (data.upgradeCircyle < 1 && !turnOnPower) RemoveUpgradeBar();
    }

    void ShowFactory()
    {
        if (display?.Object.IsShown == true) display.ShowProcess(0, showType);
        foreach (var line in processDisplayList) line.Object.Active = false;
        if (processDisplayG?.Find("bg") is { } back) back.Active = false;
        if (pressureGauge == null) return;
        if (!CanSuperProduce()) pressureGauge.Object.Active = false;
        else if (SteamManager.InstanceOrNull?.steamLevel >= 1) pressureGauge.Object.Active = true;
    }

    /// <summary>Lit rooms are seen and tapped; dark ones only glimmer. Builders bring their own lamps.</summary>
    public void Light(bool isLit)
    {
        foreach (var piece in buildingModelG)
        {
            if (piece.Layer != SignLayer) piece.Layer = isLit ? LitLayer : DarkLayer;
            foreach (var model in piece.All<Model>()) model.power = isLit || !data.hasBuilded ? 1 : NightLight;
            foreach (var air in piece.Children.Where(child => child.Name.Contains("Air"))) air.Active = isLit;
        }
        Show(turnOffLight, !isLit);
        Show(turnOnLight, isLit);
    }

    void ShowWork()
    {
        var isWorking = showType == Producing;
        if (showType >= Idle) display?.FlashData();
        Show(workLightList, isWorking);
        if (stateLight != null)
        {
            stateLight.Object.Active = turnOnPower;
            stateLight.colour = isWorking ? Colour.Yellow : showType == Idle ? Colour.White : Colour.Green;
        }
        foreach (var effect in actiiveParList) effect.Object.Active = showType >= Idle;
        foreach (var effect in workParList) effect.stopped = !isWorking;
    }

    static void Show(List<SceneObject> things, bool isShown)
    {
        foreach (var thing in things) thing.Active = isShown;
    }

    /// <summary>Shows the parts that are there. A half-built room grows with them, a finished one is hurt where one is missing.</summary>
    public void ShowParts()
    {
        for (var part = 0; part < partsList.Count; part++) partsList[part].Active = HasPart(part);
        ShowDamage();
    }

    public bool HasPart(int slot) => partsIndexDic.GetValueOrDefault(slot, -1) != -1;
}
