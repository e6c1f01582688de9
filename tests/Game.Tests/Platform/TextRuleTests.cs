/*
 * Holds each rule of QuillonRegex against texts it must accept and texts it must refuse. The rule
 * is found by its name, and the samples are split at spaces, so no sample can contain one.
 */
using Ostrelle;

namespace Lamplight.Game.Tests.Platform;

public class TextRuleTests
{
    /// <summary>
    /// The last wrong number ends in a line break, which a pattern closed with $ would let through.
    /// Wide digits are refused as well. An address part too large for an int must give false and
    /// not an exception, while 1.2 counts as an address.
    /// </summary>
    [Theory]
    [InlineData(nameof(QuillonRegex.IsNumber), "-12 3.5 0", "3. .5 +3 1e5 １２ 12\n")]
    [InlineData(nameof(QuillonRegex.IsUint), "7 007 10", "0 000 -1")]
    [InlineData(nameof(QuillonRegex.IsChineseCh), "灯火", "灯a 。")]
    [InlineData(nameof(QuillonRegex.IsPhone), "(010)-12345678 010-12345678 (0755)1234567 07551234567", "(010-12345678 0755-12345678")]
    [InlineData(nameof(QuillonRegex.IsURL), "http://a-b.org http://a.b?c=d", "http:/a a.org http://a..b")]
    [InlineData(nameof(QuillonRegex.IsEmail), "keeper@lamp.org a.b@c-d.e", "keeper@lamp @lamp.org a@b@c.d")]
    [InlineData(nameof(QuillonRegex.IsIPv4), "1.2.3.4 1.2", "1.2.3.256 1..2 1.2.3.99999999999")]
    [InlineData(nameof(QuillonRegex.IsIPV6), "1:2:3:4:5:6:7:8 ::1 fe80::1:2 ::", "1::2::3 A:2:3:4:5:6:7:8 1:2:3:4:5:6:7:8:9 1:2:3:4:5:6:7::8 1:::2")]
    public void A_rule_looks_at_the_whole_text(string rule, string right, string wrong)
    {
        var accepts = typeof(QuillonRegex).GetMethod(rule)!.CreateDelegate<Func<string, bool>>();
        Assert.All(right.Split(' '), text => Assert.True(accepts(text), text));
        Assert.All(wrong.Split(' '), text => Assert.False(accepts(text), text));
    }

    /// <summary>
    /// Two characters at 2 each and three letters at 1 make 7.
    /// </summary>
    [Fact]
    public void A_Chinese_character_is_as_wide_as_two_letters() => Assert.Equal(7, QuillonRegex.GetCount("灯火abc"));
}
