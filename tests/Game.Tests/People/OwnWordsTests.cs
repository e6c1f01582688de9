/*
 * Checks how a text key becomes one of several wordings, chosen by the kind of person and by a
 * voice number. The first test holds OwnWords.Of against the text table itself, the second lets
 * one guest say the same line twice.
 */
namespace Lamplight.Game.Tests;

public class OwnWordsTests
{
    [Theory]
    [InlineData("askForBuy_Content", 360, 0, "askForBuy_Content@360")]
    [InlineData("askForBuy_Content", 999, .9f, "askForBuy_Content")]
    [InlineData("askForSale_content", 320, 0, "askForSale_content@2")]
    [InlineData("累", 200, .1f, "累")]
    [InlineData("累", 200, .5f, "累~2")]
    [InlineData("累", 200, 1, "累~3")]
    [InlineData("no key at all", 200, 1, "no key at all")]
    public void Everybody_has_their_own_way_of_saying_it(string key, int kind, float way, string said)
    {
        using var ground = new Ground();
        Assert.Equal(ground.Stage.Texts[said], OwnWords.Of(key, kind, way));
    }

    /// <summary>However its voice is, also where there are only two ways.</summary>
    [Theory, InlineData(.1f), InlineData(.45f), InlineData(.95f)]
    public void Whoever_says_it_again_finds_other_words(float voice)
    {
        using var ground = new Ground();
        var guest = ground.Person<Client>(200, 0);
        guest.moodRadomV = voice;
        string Say()
        {
            guest.Say("这个世界太冷血了！");
            return guest.moodUnit!.chat.text;
        }
        // Both calls go to the same guest, whose voice was set once, so a choice made from the
        // voice alone would give equal texts and fail here.
        Assert.NotEqual(Say(), Say());
    }
}
