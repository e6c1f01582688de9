namespace Lamplight.Game.Hud;

/// <summary>
/// One notice for something that happens again and again: it counts, and leads to where it happened last. Once it has gone
/// nobody is told anew before the quiet is over.
/// </summary>
/// <param name="about">Of what it tells more, if another notice has begun with it.</param>
public sealed class CountedNotice(string key, int seconds, int quiet = 0, object? about = null)
{
    const int LongerEachTime = 2;

    InfoTipUnit? unit;
    string words = "";
    int count;
    float quietUntil;

    public void Tell(ActorBase person)
    {
        var now = Stage.Current.Clock.Now;
        if (!unit.Exists())
        {
            if (now < quietUntil) return;
            (count, words, quietUntil) = (1, OwnWords.Anew(key), now + Math.Max(seconds, quiet));
            unit = InfoTipManager.InstanceOrNull?.InsetOneInfoTip(Say(words, seconds), person);
            return;
        }
        (count, quietUntil) = (count + 1, Math.Max(quietUntil, now + seconds + LongerEachTime));
        (unit.actor, unit.infoPos) = (person, person.Position);
        unit.FlashData(Say(words + "x" + count, seconds + LongerEachTime));
    }

    InfoTipData Say(string words, int seconds) => new(words, false, seconds) { type = infoTipType.warning, about = about };
}
