/*
 * Draws the building's crop on a row of plants. Init binds the building and forces a first pass;
 * later ones come from ActivePlantArea and from Update, and lead to UpdatePlant, which starts the
 * coroutine only when crop or step differs from the pair drawn last.
 */
namespace Lamplight.Game.Buildings;

/// <summary>A row of plants that shows what grows and how far it has come.</summary>
public sealed class PlantArea : Script
{
    public Greenhouse? building;
    public List<Plant> plantList = [];

    /// <summary>How much room a plant needs, by its material; most need what one place gives.</summary>
    public static readonly Dictionary<int, float> scaleDic = new() { [2] = 2, [4] = 2, [6] = 1.5f, [7] = 2, [9] = 1.5f, [10] = 1.5f };

    public bool isActive = true;
    public int preCurPlantId = -1;
    public int curPlantId = -1;
    public int curGrowStep;
    int preGrowStep = -1;
    float refreshAt;

    public void Init(Greenhouse building)
    {
        this.building = building;
        if (plantList.Count == 0) plantList = [.. Object.All<Plant>()];
        ActivePlantArea(building.data.curProduceMat != null, true);
    }

    public void ActivePlantArea(bool isActive, bool force)
    {
        if (!force && this.isActive == isActive) return;
        this.isActive = isActive;
        if (isActive)
            foreach (var plant in plantList) plant.Object.Active = true;
        UpdatePlant();
    }

    public void UpdatePlant()
    {
        if (!building.Exists()) return;
        // Without a crop the last number stays, so only a changed GrowStep can then cause a
        // redraw.
        if (building.data.curProduceMat is { } crop) curPlantId = crop.ID;
        curGrowStep = building.GrowStep;
        // While hidden, the new pair isn't recorded, so the change stays pending for a later call.
        if (!Object.IsShown || (curPlantId, curGrowStep) == (preCurPlantId, preGrowStep)) return;
        (preCurPlantId, preGrowStep) = (curPlantId, curGrowStep);
        Run(UpdatePlantE());
    }

    /// <summary>One plant after the other. Big ones leave gaps.</summary>
    IEnumerable<Wait> UpdatePlantE()
    {
        var size = scaleDic.GetValueOrDefault(curPlantId, 1);
        for (var place = 0; place < plantList.Count; place++)
        {
            var plant = plantList[place];
            if (!plant.Object.Active) continue;
            plant.FlashGrow(curPlantId, curGrowStep);
            // Size 2 keeps places 0, 3, 6; size 1.5 keeps 1, 3, 5; size 1 keeps all.
            plant.Object.Active = size >= 2 ? place % 3 == 0 : size < 1.5f || place % 2 == 1;
            yield return Seconds(0.1f);
        }
    }

    protected override void Update()
    {
        if (Now < refreshAt) return;
        // The random part keeps several rows from refreshing in step.
        refreshAt = Now + 60 + Chance.Range(0, 59);
        if (building.Exists() && building.turnOnPower) UpdatePlant();
    }
}
