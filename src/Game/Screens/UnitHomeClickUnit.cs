using Lamplight.Engine;
using Lamplight.Game.Common;

namespace Lamplight.Game.Screens;

/// <summary>The ring of buttons round a chosen room.</summary>
[NotBuilt] public sealed class UnitHomeClickUnit : Script;
