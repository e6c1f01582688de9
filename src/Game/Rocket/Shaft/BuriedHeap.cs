namespace Lamplight.Game.Rocket;

/// <summary>The heap with the blinking beacon. Whoever taps it wants to know how one gets there, and is told at the boulder next to it.</summary>
public sealed class BuriedHeap : Script, ITapped
{
    /// <summary>As long as it can be seen.</summary>
    public SceneObject heap = null!;

    public void OnTapped() => RocketManager.Instance.stoneManager.Next?.OnTapped();

    protected override void Update() => Get<BoxCollider>()!.Enabled = heap.Active;
}
