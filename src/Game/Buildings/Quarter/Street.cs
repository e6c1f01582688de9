namespace Lamplight.Game.Buildings;

/// <summary>
/// How the living area looks: a bare car park with two tents, then walls, stairs and a cellar, at last ten houses of which no
/// two are alike. Who is out of doors, and what they do there, follows the weather.
/// </summary>
public sealed class Street : Script
{
    const int StairsFrom = 50, Lively = 3; // houses of the last stage
    /// <summary>Behind each of them stand some thirty who are at home.</summary>
    const int PeopleForOne = 30, Always = 7;
    const float Beside = 5; // who stands so near to a house belongs to it
    const float Balcony = 4; // as high over a deck, at a house of the last stage

    public Model before = null!, stairs = null!, life = null!, cellar = null!;
    public List<Model> houseList = [];

    LiveAreaData? shown;
    SceneObject? people;
    string crowd = "";
    Every moment = new(3);

    public void Show(LiveAreaData area)
    {
        shown = area;
        var isBuilt = area.buildingRate >= 100;
        for (var i = 0; i < houseList.Count; i++)
        {
            houseList[i].Object.Active = area.buildingRate == 0 ? i < 2 : isBuilt || 10 * i + 5 < area.buildingRate;
            houseList[i].use = LiveAreaHouseUnit.ModelOf(i, area.houseLvList[i]);
        }
        var isLively = area.houseLvList.Count(level => LiveAreaHouseUnit.StageOf(level) == LiveAreaHouseUnit.LastStage) >= Lively;
        before.Object.Active = area.buildingRate < StairsFrom;
        stairs.Object.Active = !before.Object.Active;
        life.Object.Active = isLively;
        cellar.use = $"street.cellar.{(isLively ? 2 : isBuilt ? 1 : 0)}";
        FillWithPeople();
    }

    /// <summary>Under dust and sparks the house gets its new parts.</summary>
    public void Raise(int house, LiveAreaData area)
    {
        Show(area);
        MyTool.SetVFX(Object, VFX.fx_repaireBuilding, houseList[house].Object.WorldPosition);
        var model = houseList[house].Object;
        model.Scale = new Vector3(1, .8f, 1);
        model.ScaleTo(1, .5f).Ease(Ease.OutBack);
    }

    protected override void Update()
    {
        if (shown != null && moment.Due()) FillWithPeople();
    }

    /// <summary>Everybody has a place in each weather; as many are seen as there are neighbours and houses to stand before.</summary>
    void FillWithPeople()
    {
        var wanted = shown!.buildingRate < StairsFrom
            ? "camp"
            : HomeWeatherManager.Current.ToString();
        if (wanted != crowd)
        {
            crowd = wanted;
            if (people.Exists()) people.Destroy();
            people = Stage.Resources.Make("Prefabs/Scence/Street/" + wanted, Object);
        }
        if (!people.Exists()) return;
        var left = Always + shown.populaceV / PeopleForOne;
        foreach (var one in people.Children)
            if (one.Get<Figure>() != null) one.Active = HasGround(one) && left-- > 0;
    }

    /// <summary>On the upper decks nobody stands before a house that isn't there yet, nor in a cellar that isn't dug.</summary>
    bool HasGround(SceneObject one)
    {
        var place = one.Position;
        if (place.Y < -1) return shown!.buildingRate >= 100;
        for (var i = 0; i < houseList.Count; i++)
        {
            var (house, way) = (houseList[i].Object, place - houseList[i].Object.Position);
            var hasBalcony = LiveAreaHouseUnit.StageOf(shown!.houseLvList[i]) == LiveAreaHouseUnit.LastStage;
            if (house.Active && MathF.Abs(way.X) < Beside && way.Y > -1 && way.Y < (hasBalcony ? Balcony : Balcony - 1)) return true;
        }
        return place.Y < 1;
    }
}
