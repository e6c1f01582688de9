namespace Lamplight.Game.Buildings;

/// <summary>One way to reinforce a room: how far it has come, and what the next step gives.</summary>
public sealed class SurperBuildingUnit : Script
{
    public Label strongTypeStep = null!, title = null!, attrV = null!;
    public Sprite attrIcon = null!;

    public Building? building;
    public Reinforcement? way;

    public bool IsAtTop => building.Exists() && way != null && way.StepOf(building) >= way.MostSteps(building);

    public void FlashData(Building building, Reinforcement way)
    {
        (this.building, this.way) = (building, way);
        strongTypeStep.text = $"{way.StepOf(building)}/{way.MostSteps(building)}";
        (title.text, attrIcon.sprite) = (Text(way.Title), way.Icon);
        attrV.text = IsAtTop ? way.Now(building) : way.Next(building);
    }
}
