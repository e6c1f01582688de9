/*
 * Update turns the speed-up wheel every frame and does the rest once a second: FlashData sets the
 * plain state, UpdateActionPreSec blinks the signs and switches the moving parts, and
 * FlashWatarLights starts a sweep of the lamps. UpdateActionPreSec has to come before the last two
 * uses of canRot, since it sets that field from the room.
 */
namespace Lamplight.Game.Buildings;

// Once a second: lamps that run while the room works, an arrow when it can rise, a switch that blinks when it is off.
public sealed partial class BuilingDisplay
{
    const float Spin = 270; // degrees a second

    static readonly Colour Asleep = new(0.3f, 0.3f, 0.3f);

    Every refresh = new(1);
    bool canRot; // it works
    bool skipsSweep;

    protected override void Update()
    {
        if (mBuilding is not { HasData: true } room) return;
        if (mulSpeedSign is { Object.Active: true }) mulSpeedSign.turn -= Delta * Spin;
        if (!refresh.Due()) return;
        FlashData();
        UpdateActionPreSec();
        mulSpeedSign?.Object.Active = canRot && room is { turnOnPower: true, data.isMulSpeed: true };
        FlashWatarLights();
    }

    public void UpdateActionPreSec()
    {
        if (mBuilding is not { HasData: true } room) return;
        if (room.CanUpGrade(false)) Blink(upgradeSign, Green, new Colour(0, 0.5f, 0, 0.5f));
        else upgradeSign?.colour = Asleep;
        if (!room.turnOnPower) Blink(turnOffMesh, Colour.White, new Colour(0.6f, 0.6f, 0.6f, 0.6f));
        callClientOn?.Active = room.turnOnPower;
        canRot = room.IsBusy;
        foreach (var part in room.buildingWorkingList) (part.Enabled, part.isMulSpeed) = (room.showType == 1, room.data.isMulSpeed);
    }

    static void Blink(Billboard? lamp, Colour bright, Colour dim)
    {
        if (lamp == null) return;
        lamp.Object.StopTweens();
        // The sine runs from 0 up to 1 and back to 0, so the lamp goes from bright to dim to
        // bright. At 0.9 seconds it ends before the next refresh begins another.
        lamp.Count(0, MathF.PI, 0.9f, part => lamp.colour = Colour.Mix(bright, dim, MathF.Sin(part))).Ease(Ease.Linear);
    }

    /// <summary>A light runs along the lamps, faster and twice as often during a speed-up.</summary>
    void FlashWatarLights()
    {
        if (!canRot)
        {
            foreach (var lamp in lineDengList) lamp.colour = Grey;
            return;
        }
        var isFast = mBuilding!.data.isMulSpeed;
        // At normal speed this flips each second, so a sweep starts every other second. With five
        // lamps a sweep lasts 5 x 0.4 = 2 seconds, or 10 x 0.1 = 1 second in a speed-up, and each
        // ends about when the next begins.
        skipsSweep = !isFast && !skipsSweep;
        if (!skipsSweep) Run(Sweep(isFast ? 0.1f : 0.4f, isFast ? 2 : 1));
    }

    IEnumerable<Wait> Sweep(float interval, int times)
    {
        for (var step = 0; step < lineDengList.Count * times; step++)
        {
            for (var lamp = 0; lamp < lineDengList.Count; lamp++)
                lineDengList[lamp].colour = lamp == step % lineDengList.Count ? Green : Grey;
            yield return Seconds(interval);
        }
    }
}
