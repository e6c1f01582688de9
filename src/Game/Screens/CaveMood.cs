using Lamplight.Engine;
using Lamplight.Game.Common;

namespace Lamplight.Game.Screens;

/// <summary>The sign over a cave that can be dug.</summary>
[NotBuilt] public sealed class CaveMood : Script;
