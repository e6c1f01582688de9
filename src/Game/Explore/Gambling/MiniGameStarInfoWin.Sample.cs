/*
 * Fills the window with fixed values and a party of three, without asking the host panel for
 * anything.
 */
namespace Lamplight.Game.Explore;

public sealed partial class MiniGameStarInfoWin : IHasSample
{
    void IHasSample.ShowSample()
    {
        // The first number has to match the hero set below, 802, because the first button is the
        // one marked as chosen.
        int[] party = [802, 803, 800];
        (title.text, gameName.text, gameInfo.text, gameIcon.sprite) = (Text("miniGame_0"), Text("gamble_rules"), Text("miniGameInfo_0"), "miniGame/miniGame_0");
        (gambler.sprite, gamblerName.text, otherCapital.text) = ("miniGame/NPC1", Text("241"), "1000");
        (hero.sprite, heroName.text, curCapital.text) = ("actor/802", Text("802"), "1000");
        for (var i = 0; i < actorButList.Count; i++)
        {
            actorButList[i].Active = i < party.Length;
            // A hidden button gets no face, and party[i] would be out of range here.
            if (i >= party.Length) continue;
            actorButList[i].selected = i == 0;
            new SceneObject("face", actorButList[i].Object).Add(new Sprite { sprite = party[i].ToString(), size = new(116) });
        }
    }
}
