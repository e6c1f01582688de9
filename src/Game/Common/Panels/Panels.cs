using Lamplight.Game.Buildings;

namespace Lamplight.Game.Common;

/// <summary>Panels by the name of their class, for buttons that only lead to them.</summary>
public static class Panels
{
    public static PanelBase? Find(string name) =>
        UICameraManager.InstanceOrNull?.panleList.Find(panel => panel.GetType().Name == name);

    public static bool Stands(string name) => Find(name) != null;
    public static bool IsOpen(string name) => Find(name) is { IsOpen: true };
    public static void Open(string name) => Find(name)?.FlashData();
    public static void Open(string name, Building building) => Find(name)?.FlashDataAdmin(building);
}
