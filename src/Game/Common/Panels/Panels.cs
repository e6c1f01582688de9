namespace Lamplight.Game.Common;

/// <summary>Panels by the name of their class, for buttons that only lead to them.</summary>
public static class Panels
{
    public static PanelBase? Find(string name) =>
        UICameraManager.InstanceOrNull?.panleList.Find(panel => panel.GetType().Name == name);

    public static bool Stands(string name) => Find(name) != null;
    public static bool IsOpen(string name) => Find(name) is { IsOpen: true };

    /// <summary>Some window lies over the game, and dims what is behind it.</summary>
    public static bool CoverGame => OverGame > 0;

    /// <summary>So many windows lie over the game.</summary>
    public static int OverGame => Stage.Current.Screen.Veils;

    public static void Open(string name) => OrRefuse(name)?.FlashData();
    public static void Open(string name, Building building) => OrRefuse(name)?.FlashDataAdmin(building);

    /// <summary>A button that leads nowhere yet says so.</summary>
    static PanelBase? OrRefuse(string name)
    {
        var panel = Find(name);
        if (panel == null) Notices.ShowLine("当前状态无法进行操作");
        return panel;
    }
}
