namespace Lamplight.Game.Buildings;

/// <summary>One research: a row of its table, and, copied, how far the research centre has come with it.</summary>
public sealed partial class ScienceData
{
    public int ID;
    public int type; // a scienceType
    public int preScienceA, preScienceB; // must be done first; -1 none
    public int addedV; // percent for each step
    public int forItemId; // the thing or room that gets better
    public bool isActive;
    public int activeLevel = -1;
    public int activeItem;
    public float curScNum; // work done on this step; -1 none under way
    public int scDefNum; // work of the first step
    public int matId, matNum; // what a step costs
    public int curStep, maxStep;

    public ScienceData() { }

    /// <summary>The same research, not begun.</summary>
    public ScienceData(ScienceData source) =>
        Records.Copy(source, this, except: [nameof(curStep)]);
}
