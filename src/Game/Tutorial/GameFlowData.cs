namespace Lamplight.Game.Tutorial;

/// <summary>One line that is said in a step of the tutorial.</summary>
public sealed class GameFlowData
{
    public int ID;
    public int step;
    public int actorId;
    public string content = "";
    public string image = "";
}
