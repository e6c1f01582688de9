namespace Lamplight.Game.Buildings;

// What the steps of a research take.
public sealed partial class ScienceData
{
    /// <summary>Takes over what the table says today, so that old saves follow changed rows.</summary>
    public void InitByDef(ScienceData def)
    {
        (type, preScienceA, addedV, forItemId) = (def.type, def.preScienceA, def.addedV, def.forItemId);
        (activeLevel, activeItem, scDefNum) = (def.activeLevel, def.activeItem, def.scDefNum);
        (matId, matNum, maxStep) = (def.matId, def.matNum, def.maxStep);
        if (maxStep > 0) curStep = Math.Min(curStep, maxStep);
    }

    public bool PreSCIsActive() =>
        preScienceA == -1 || ResearchCenter.Knows(preScienceA);

    /// <summary>Nothing is left to learn here.</summary>
    public bool IsDone => maxStep < 1 ? isActive || IsGunInService : curStep >= maxStep;

    /// <summary>A gun that was bought, or that a manager has brought along, needs no research any more.</summary>
    bool IsGunInService =>
        type == (int)scienceType.weaponActive && GameInfo.Instance.battery?.data.weaponDataDic.GetValueOrDefault(forItemId)?.isActive == true;

    /// <summary>Begun and paid; it may have been put aside for another one.</summary>
    public bool IsBegun => curScNum > 0;

    /// <summary>The research centre has grown far enough for it.</summary>
    public bool IsOpen => GameInfo.Instance.ResearchLevel >= activeLevel;

    /// <summary>The part of the Ember that it is about; none for all other knowledge.</summary>
    RocketPart? Part => type == ResearchCenter.UnlocksItem && forItemId is >= 2000 and < 2100
        ? RocketManager.InstanceOrNull?.GetRockpartByID(RocketPart.EscapePod + forItemId / 10 % 10)
        : null;

    /// <summary>Nobody studies what still lies under boulders. The words say what has to be dug out; none where nothing has to.</summary>
    public string WhyBuried => !IsBegun && Part is { } part && !part.CanShowUI() ? string.Format(Text("research_buried"), GUItool.NameOf(part.ID)) : "";

    /// <summary>Nothing is in the way, neither its price nor boulders.</summary>
    public bool CanBegin => !IsDone && IsOpen && PreSCIsActive() && ResearchSign.PriceOf(this).CanPay() && WhyBuried == "";

    /// <summary>Work for the step that comes next.</summary>
    public int GetDefScNum() => maxStep < 1 ? scDefNum : scDefNum + curStep * (scDefNum / 4);

    /// <summary>Price of the step that comes next. Each further room of a kind costs more.</summary>
    public int GetAddUnitNumPowerNum() => type == (int)scienceType.buildingNum && maxStep > 0 ? matNum * (1 + curStep) : matNum;
}
