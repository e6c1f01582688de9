using Ostrelle;

namespace Lamplight.Game.Common;

// What players may write: names, signs, numbers. What can't be taken is told by the warning line.
public static partial class GUItool
{
    /// <summary>The format of saved games needs these; a dot takes their place.</summary>
    const string Separators = "τ~αβγδ";
    const string Forbidden = "|&#";
    const int OneWord = -1, Number = 3;

    static readonly Dictionary<int, int> MaxLengths = new() { [OneWord] = 20, [0] = 100, [1] = 50, [2] = 150, [Number] = 10 };

    public static string RePlaceUnellegeStr(string str) =>
        string.Concat(str.Select(letter => Separators.Contains(letter) ? '.' : letter));

    /// <summary>Whether the field holds something that can be taken; then it is cleaned, else the player learns why not.</summary>
    /// <param name="preStr">What the field held when it was last right; it is put back when the text is too long.</param>
    /// <param name="inputType">-1 one word, 0 to 2 texts of 100, 50 and 150 letters, 3 a number.</param>
    public static bool JudgeInput(TextInput input, ref string preStr, int inputType)
    {
        var text = RePlaceUnellegeStr(input.text);
        if (inputType == OneWord && text.Contains(' ')) return Refuse(Notices.inputIsError);
        if (text.Any(Forbidden.Contains)) return Refuse(Notices.inputIsError);
        if (text.Length == 0) return Refuse(Notices.inputIsNull);
        if (text.Length > MaxLengths.GetValueOrDefault(inputType, 40))
        {
            input.text = preStr;
            return Refuse(Notices.inputIsTomuch);
        }
        if (inputType == Number && !QuillonRegex.IsNumber(text))
        {
            input.text = "";
            return Refuse(Notices.inputOnlyNum);
        }
        preStr = input.text = text;
        return true;
    }

    static bool Refuse(string why)
    {
        Notices.ShowLine(why);
        return false;
    }
}
