using System.Numerics;
using Lamplight.Engine;
using Lamplight.Game.Buildings;

namespace Lamplight.Game.Common;

/// <summary>The camera over the bunker.</summary>
public sealed partial class CamContrallor : Manager<CamContrallor>
{
    [NotBuilt] public void SliderToBuildingPos(UnitBase building, bool slider) { }
    [NotBuilt] public void SliderToPos(Vector3 pos, bool slider) { }

    /// <summary>Looks at the battle, or at the bunker again.</summary>
    [NotBuilt] public void SetHomeBattleCam(bool inBattle) { }

    /// <summary>Back to where a game begins.</summary>
    [NotBuilt] public void SetInitPos(bool inHome) { }
}
