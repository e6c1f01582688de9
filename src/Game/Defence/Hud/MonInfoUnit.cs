/*
 * Fills the card from the definition of one kind: FlashData looks it up, lists its weapons and
 * attributes, and adds its special trick if Specials names one.
 */
namespace Lamplight.Game.Defence;

/// <summary>The card of one kind of attacker: what it can do and which guns hurt it most.</summary>
public sealed class MonInfoUnit : Script
{
    /// <summary>
    /// Flying is only yes or no in the data, so each flier shows this same figure.
    /// </summary>
    const int FlightShown = 50;

    /// <summary>What some of them do that nobody expects, and how bad that is.</summary>
    static readonly (int[] Kinds, string Key, Func<string, string> Colour)[] Specials =
    [
        ([518], "投掷小怪", Tones.InAmber), ([516, 517, 519], "毒液攻击", Tones.InGood), ([511, 512], "远程射击", Tones.InAmber),
        ([509], "自杀袭击", Tones.InAmber),
    ];

    public Sprite monIcon = null!;
    public Label monName = null!, noNatrualTip = null!, hp = null!, speed = null!, specalAttr = null!;
    public Grid natrualWeaponList = null!, attrList = null!;

    public void FlashData(int monId)
    {
        // An unknown kind leaves the card showing whatever it showed before.
        if (GameInfo.Instance.monsterDefData.GetValueOrDefault(monId) is not { } kind) return;
        var weapons = kind.GetNaturalWeaponID();
        (monIcon.sprite, monName.key) = (monId.ToString(), monId.ToString());
        noNatrualTip.Active = weapons.Count == 0;
        natrualWeaponList.Fill(weapons.Take(3), (SceneObject cell, int weapon) => cell.Get<Sprite>()!.sprite = "skillAtlas/" + weapon);
        attrList.Fill(AttributesOf(kind), (AttrUnit row, (string Name, float Value) attribute) => row.FlashData(attribute.Name, attribute.Value, 0));
        (hp.text, speed.text) = (kind.GetDefHP().ToString(), (kind.speed * .01f).ToString("0.0"));
        // Without a match Array.Find returns a default tuple whose Key is null, so the pattern
        // fails and the text for none is shown. Kind 518 matches the first entry.
        specalAttr.text = Text("battle_trick")
            + (Array.Find(Specials, special => special.Kinds.Contains(monId)) is { Key: { } key } special ? special.Colour(Text(key)) : Text("无"));
    }

    /// <summary>
    /// Attack comes for every kind; shield and flight add a row only where the kind has them.
    /// </summary>
    static IEnumerable<(string Name, float Value)> AttributesOf(ActorData kind)
    {
        yield return ("attack", kind.GetDefAttack());
        if (kind.defence > 0) yield return ("shield", kind.GetDefShield());
        if (kind.Flies) yield return ("fly", FlightShown);
    }
}
