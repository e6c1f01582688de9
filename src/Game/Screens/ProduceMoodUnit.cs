using Lamplight.Engine;
using Lamplight.Game.Common;

namespace Lamplight.Game.Screens;

/// <summary>The bubble over a factory that shows what it makes.</summary>
[NotBuilt] public sealed class ProduceMoodUnit : Script;
