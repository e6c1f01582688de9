using Lamplight.Game.Common;

namespace Lamplight.Game.Tutorial;

/// <summary>How the Keeper came to the bunker.</summary>
[NotBuilt] public sealed class ShowCGLog : Script
{
    protected override void Start() => Stage.Scenes.Load("game");
}
