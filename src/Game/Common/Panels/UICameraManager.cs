namespace Lamplight.Game.Common;

/// <summary>What the player does with the bunker view: which panels are open, and what a tap on the bunker means.</summary>
public sealed partial class UICameraManager : Manager<UICameraManager>
{
    /// <summary>All panels of the scene; they enter themselves.</summary>
    public List<PanelBase> panleList = [];

    protected override void Awake() => panleList.AddRange(Stage.Objects.Every<PanelBase>().Where(panel => panel.Object.IsShown).Except(panleList));

    /// <summary>The slowest of the open panels sets it.</summary>
    public static float PaceBehindPanels =>
        InstanceOrNull?.panleList.Where(panel => panel.IsOpen).Select(panel => panel.Pace).DefaultIfEmpty(1).Min() ?? 1;

    internal void Add(PanelBase panel)
    {
        if (!panleList.Contains(panel)) panleList.Add(panel);
    }

    internal void Remove(PanelBase panel) => panleList.Remove(panel);

    /// <summary>Closes every window over the bunker, before a scene is played or another screen opens.</summary>
    public void HidePanels()
    {
        foreach (var panel in panleList.ToArray())
        {
            panel.CloseWithAll();
            if (!panel.IsOpen) panel.CloseWindowsOver();
        }
        foreach (var window in Stage.Objects.Every<IClosesWithPanels>()) window.CloseWithPanels();
        Clock.Scale = 1;
    }
}

/// <summary>A window that is no <see cref="PanelBase"/> and closes together with them.</summary>
public interface IClosesWithPanels
{
    void CloseWithPanels();
}
