namespace Lamplight.Game.Hud;

/// <summary>One notice for something that happens again and again: it counts, and leads to where it happened last.</summary>
public sealed class CountedNotice(string key, int seconds)
{
    const int LongerEachTime = 2;

    InfoTipUnit? unit;
    int count;
    float standsUntil;

    public void Tell(ActorBase person)
    {
        var now = Stage.Current.Clock.Now;
        if (!unit.Exists())
        {
            if (now < standsUntil) return; // more urgent news have taken its place
            (count, standsUntil) = (1, now + seconds);
            unit = InfoTipManager.InstanceOrNull?.InsetOneInfoTip(new InfoTipData(Text(key), false, seconds) { type = infoTipType.warning }, person);
            return;
        }
        (count, standsUntil) = (count + 1, now + seconds + LongerEachTime);
        (unit.actor, unit.infoPos) = (person, person.Position);
        unit.FlashData(new InfoTipData(Text(key) + "x" + count, false, seconds + LongerEachTime) { type = infoTipType.warning });
    }
}
