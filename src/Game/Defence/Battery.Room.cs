/*
 * Lines up the turret's queue 1.2 apart along X, and lists its hit points with a gain of 2 * level
 * + 1 steps, 7 at level 3.
 */
namespace Lamplight.Game.Defence;

// What distinguishes the turret from other rooms.
public sealed partial class Battery
{
    protected override bool HasQueue => true;
    protected override Vector3 QueuePlace(int i) => Position + new Vector3(1.2f * i - 1, 0.3f, 1);
    protected override IEnumerable<Gain> OwnGains => [new(Text("hp"), data.GetDefHP().ToString(), Plus((2 * data.level + 1) * data.stepHp))];
}
