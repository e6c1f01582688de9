/*
 * Fills the games page with fixed values, game 2 with three players and a stake of 1,000, without
 * asking the living area.
 */
namespace Lamplight.Game.Buildings;

public sealed partial class LiveAraaEventWin : IHasSample
{
    void IHasSample.ShowSample()
    {
        window.ShowSample(3);
        noEventTip.Active = false;
        (gameIcon.sprite, eventName.text, words.text, capitalNum.text) = ("miniGame/miniGame_2", Text("miniGame_2"), Text("area_game_words"), "1,000");
        players.Fill([902, 904, 901], (FaceUnit cell, int person) => cell.Show(person));
    }
}
