namespace Lamplight.Game.Buildings;

/// <summary>The five lines of a factory, one belt under the other. Those that nobody has paid for yet lie under canvas.</summary>
public sealed class ProcessDisplayPanel : PanelBase<ProcessDisplayPanel>
{
    public Window back = null!;
    public List<ProcessUnit> displayList = [];
    public SetItemNumWin planWin = null!;

    Building? building;
    Every second = new(1);

    protected override bool KeepsPace => true;

    /// <summary>The way here leads from the screen of a factory.</summary>
    public override void FlashData()
    {
        if (FactoryPanelB.InstanceOrNull?.building is { } factory && factory.Exists()) FlashData(factory);
    }

    public override void FlashDataAdmin(Building building) => FlashData(building);

    public void FlashData(Building factory)
    {
        building = factory;
        back.photo.sprite = "room/" + factory.ID;
        back.Title = factory.NumberedName;
        base.FlashData();
        Show();
    }

    protected override void Update()
    {
        if (!IsOpen) return;
        if (!building.Exists()) OnExit();
        else if (second.Due()) Show();
    }

    void Show()
    {
        var made = building!.data.lineProcessList.Count(state => state > 999);
        back.Note = string.Format(Text("lines_count"), made, displayList.Count);
        foreach (var row in displayList) row.Flash(building);
    }

    /// <summary>Other goods for one of the lines.</summary>
    public void Choose(int line)
    {
        var factory = building!;
        OnExit();
        FactoryPanelB.Instance.FlashData(factory, line);
    }
}
