namespace Lamplight.Game.Buildings;

/// <summary>Builds the living area up to a certain week and looks at it; with a page, its window is open.</summary>
public sealed class StreetSample : Script, IHasSample
{
    public List<int> houses = [];
    public int built = 100, people = 3240, page = -1, honour = 24_310;
    public bool opened;
    /// <summary>The street fills the picture, without the display.</summary>
    public bool alone;
    /// <summary>Tonight's game.</summary>
    public int game = -1;

    void IHasSample.ShowSample() => Run(Fill());

    IEnumerable<Wait> Fill()
    {
        yield return Until(() => Stage.Objects.Every<BunkerSample>().All(bunker => bunker.IsReady));
        var area = HomeFieldManager.Instance.liveArea!;
        (area.data.buildingRate, area.data.populaceV) = (built, people);
        for (var i = 0; i < houses.Count; i++) area.data.houseLvList[i] = houses[i];
        GameInfo.Instance.AddObjToWareHouse(Ids.honorID, honour, true);
        foreach (var id in new[] { Ids.mineA, Ids.alloyID }) GameInfo.Instance.AddObjToWareHouse(id, 400, true);
        area.FlashNewMisList();
        foreach (var wish in area.data.misList.Take(2)) wish.hasChoiced = true;
        if (game >= 0) area.miniGameID = game;
        area.street.Show(area.data);
        area.FlashMood();
        CamContrallor.Instance.SliderToPos(area.Position, false);
        if (alone) LookFromNear(area.Position);
        if (opened) MainUIPanel.Instance.liveAreaMood!.ShowOrHideDetail(true);
        if (page >= 0) LiveAreaPanel.Instance.FlashData(page);
    }

    /// <summary>Somewhat over the road, as far away as the player can come near.</summary>
    void LookFromNear(Vector3 street)
    {
        MainUIPanel.Instance.ShowOrHide(false);
        var rig = CamContrallor.Instance;
        var eye = new Vector3(street.X, 31, -64) - rig.homeCam!.Object.WorldPosition;
        rig.Object.Position += eye;
        rig.zoomV = rig.Position.Z;
    }
}
