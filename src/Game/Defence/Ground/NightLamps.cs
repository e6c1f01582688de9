/*
 * Whenever looks falls due, copies the clock's Darkness to the power of every Model and Lamp;
 * without a TimeSystem nothing changes.
 */
namespace Lamplight.Game.Defence;

/// <summary>Lamps that nobody leaves burning in the sun.</summary>
public sealed class NightLamps : Script
{
    Every looks = new(.5f);

    protected override void Update()
    {
        if (!looks.Due() || TimeSystem.InstanceOrNull is not { } clock) return;
        foreach (var model in Object.All<Model>()) model.power = clock.Darkness;
        foreach (var lamp in Object.All<Lamp>()) lamp.power = clock.Darkness;
    }
}
