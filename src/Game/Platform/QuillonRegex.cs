using System.Text.RegularExpressions;

namespace Ostrelle;

/// <summary>What a text may be: a number, an address, a telephone. Each rule looks at the whole text.</summary>
public static class QuillonRegex
{
    const string Ideograph = "[\u4E00-\u9FA5]";
    const string Words = @"(\w+(-\w+)*)"; // joined by single hyphens
    const string Group = @"[\da-f]{1,4}"; // of an address of the sixth version

    /// <summary>Only digits that can also be read as a number, not those of every script.</summary>
    public static bool IsNumber(string input) => Is(@"-?[0-9]+(\.[0-9]+)?", input);

    /// <summary>How wide a text is: a Chinese character takes the room of two letters.</summary>
    public static int GetCount(string input) => input.Length + Regex.Count(input, Ideograph);

    public static bool IsNotNagtive(string input) => Is(@"\d+", input);
    public static bool IsUint(string input) => Is("[0-9]*[1-9][0-9]*", input);
    public static bool IsChineseCh(string input) => Is(Ideograph + "+", input);
    public static bool IsEnglisCh(string input) => Is("[A-Za-z]+", input);
    public static bool IsNumAndEnCh(string input) => Is("[A-Za-z0-9]+", input);
    public static bool IsChineseNumEnglish(string input) => Is("[\u4E00-\u9FA5A-Za-z0-9]{2,10}", input);

    /// <summary>Area code and number; the code may stand in brackets.</summary>
    public static bool IsPhone(string input) => Is(@"(\(0\d{2}\)|0\d{2})[- ]?\d{8}|(\(0\d{3}\)|0\d{3})[- ]?\d{7}", input);

    public static bool IsMobilePhone(string input) => Is(@"13\d{9}", input);
    public static bool IsEmail(string input) => Is($@"[\w.+-]+@{Words}(\.{Words})+", input);
    public static bool IsURL(string input) => Is($@"[a-zA-Z]+://{Words}(\.{Words})*(\?\S*)?", input);

    public static bool IsIPv4(string input) => input.Split('.').All(part =>
        Is("[0-9]+", part) && byte.TryParse(part, out _));

    /// <summary>Eight groups in small letters; "::" stands once for one or more that are 0.</summary>
    public static bool IsIPV6(string input)
    {
        if (!input.Contains("::")) return Is($"({Group}:){{7}}{Group}", input);
        var halves = input.Split("::");
        return halves.Length == 2 && halves.All(half => half == "" || Is($"({Group}:)*{Group}", half))
            && halves.Sum(half => half == "" ? 0 : half.Split(':').Length) < 8;
    }

    public static bool IsMatch(string pattern, string input) => Regex.IsMatch(input, pattern);
    public static string Replace(string pattern, string input, string replacement) => Regex.Replace(input, pattern, replacement);
    public static string[] Split(string pattern, string input) => Regex.Split(input, pattern);

    static bool Is(string pattern, string input) => Regex.IsMatch(input, $@"\A(?:{pattern})\z");
}
