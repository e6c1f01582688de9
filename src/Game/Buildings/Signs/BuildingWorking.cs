using System.Numerics;
using Lamplight.Engine;

namespace Lamplight.Game.Buildings;

/// <summary>A part that shakes, swings or spins while its room works.</summary>
public sealed class BuildingWorking : Script
{
    public Vector3 posShakeV, rotShakeV, scaleShakeV;
    public float posfre = 50, rotfre = 50, scalefre = 30;
    public int rotMode; // 0 swings, else it spins
    public bool isMulSpeed;
}
