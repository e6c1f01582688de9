/*
 * Fills the victory page with fixed numbers and bypasses FlashData, so no loot or score is booked.
 */
namespace Lamplight.Game.Battle;

public sealed partial class HomeBattleWin : IHasSample
{
    void IHasSample.ShowSample()
    {
        (winTip.key, wavesHeld.key) = ("成功抵御了夜袭者的攻击！！", "battle_sample_held");
        (coinNum.text, battleScore.text, doubleCost.text, countDown.text) = ("4860", "+1284", "25", "27");
        // Twelve things, as many as the real page shows at most.
        objList.Fill([(11, 214), (12, 96), (23, 18), (30, 7), (31, 12), (32, 5), (26, 9), (27, 3), (42, 41), (97, 6), (94, 4), (28, 2)],
            (ObjUnit card, (int Id, int Count) of) => card.ShowAtRest(of.Id, of.Count));
        fallenFaces.Fill([700, 703], (FaceUnit face, int soldier) => face.Show(soldier));
        fallenNames.key = "battle_sample_fallen";
    }
}
