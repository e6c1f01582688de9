namespace Lamplight.Game.Combat;

/// <summary>Who of the bunker's soldiers fell since the last alarm; the page of the morning names them.</summary>
public sealed class Fallen : Manager<Fallen>
{
    readonly List<ActorData> soldiers = [];

    public static IReadOnlyList<ActorData> Tonight => InstanceOrNull?.soldiers ?? [];

    public static void Remember(ActorData soldier) =>
        (InstanceOrNull ?? new SceneObject("fallen", stage: Stage.Current).Add<Fallen>()).soldiers.Add(soldier);

    /// <summary>Another night begins.</summary>
    public static void Forget() => InstanceOrNull?.soldiers.Clear();
}
