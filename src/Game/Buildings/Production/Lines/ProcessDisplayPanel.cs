namespace Lamplight.Game.Buildings;

/// <summary>The five lines of a factory, one belt under the other. Those that nobody has paid for yet lie under canvas.</summary>
public sealed partial class ProcessDisplayPanel : PanelBase<ProcessDisplayPanel>
{
    public Window back = null!;
    public List<ProcessUnit> displayList = [];
}
