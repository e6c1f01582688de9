using System.Text;

namespace Lamplight.Engine.Widgets.Text;

/// <summary>
/// How wide each character of the game's typeface (Noto Sans CJK SC Bold) is, in parts of the font size. Texts break
/// and shrink by this table, so that they stand alike with and without a window.
/// </summary>
public static class LetterWidths
{
    /// <summary>In thousandths, from the space on.</summary>
    static readonly short[] Ascii =
    [
        227, 370, 574, 590, 590, 963, 740, 325, 378, 378, 507, 590, 325, 370, 325, 387, 590, 590, 590,
        590, 590, 590, 590, 590, 590, 590, 325, 325, 590, 590, 590, 514, 1007, 641, 681, 656, 714, 615,
        585, 717, 757, 330, 568, 686, 578, 853, 749, 770, 667, 770, 682, 624, 625, 748, 619, 915, 627,
        580, 613, 378, 387, 378, 590, 567, 626, 591, 644, 527, 644, 581, 372, 597, 640, 304, 306, 604,
        315, 964, 641, 626, 644, 644, 436, 495, 421, 637, 576, 863, 562, 574, 511, 378, 296, 378, 590,
    ];

    /// <summary>In thousandths, from U+00A0 on.</summary>
    static readonly short[] Latin =
    [
        227, 370, 590, 590, 590, 590, 296, 1000, 626, 849, 403, 529, 590, 370, 513, 626, 404, 1000, 424,
        424, 626, 664, 1000, 1000, 626, 424, 420, 529, 909, 948, 921, 514, 641, 641, 641, 641, 641, 641,
        951, 656, 615, 615, 615, 615, 330, 330, 330, 330, 742, 749, 770, 770, 770, 770, 770, 1000, 770,
        748, 748, 748, 748, 580, 690, 700, 591, 591, 591, 591, 591, 591, 891, 527, 581, 581, 581, 581,
        304, 304, 304, 304, 630, 641, 626, 626, 626, 626, 626, 1000, 626, 637, 637, 637, 637, 574, 644,
        574,
    ];

    public static float Of(Rune letter) => Thousandths(letter.Value) / 1000f;

    public static float Of(ReadOnlySpan<char> text)
    {
        var sum = 0;
        foreach (var letter in text.EnumerateRunes()) sum += Thousandths(letter.Value);
        return sum / 1000f;
    }

    static int Thousandths(int letter) => letter switch
    {
        < 0x20 => 0,
        < 0x7F => Ascii[letter - 0x20],
        >= 0xA0 and < 0x100 => Latin[letter - 0xA0],
        0x2011 => 370,
        0x2012 or 0x2013 => 544,
        0x2014 => 908,
        0x20AC or 0x2212 => 590,
        >= 0x100 and < 0x500 => 640,
        _ => 1000,
    };
}
