/*
 * Fills the wishes page with four invented wishes, one for each state a row can be in: taken but
 * not begun, half done, finished, and not yet taken.
 */
namespace Lamplight.Game.Buildings;

public sealed partial class LiveAreaMisWin : IHasSample
{
    void IHasSample.ShowSample()
    {
        window.ShowSample(1);
        left.text = string.Format(Text("area_wishes_left"), 3);
        (int Face, MissionData Wish)[] wishes =
        [
            (310, Wish(462, 1004, 50, 90, 998, 20, taken: true, have: 0)), (411, Wish(456, 0, 5, 35, 998, 8, taken: true, have: 3)),
            (902, Wish(460, 1003, 60, 70, 998, 15, taken: true, have: 60)), (320, Wish(453, 1140, 60, 50, 0, 2500, taken: false, have: 0)),
        ];
        rows.Fill(wishes, (WishUnit row, (int Face, MissionData Wish) wish) => row.Show(wish.Face, wish.Wish));
    }

    /// <summary>
    /// A thing of 0 makes a driveThief wish, any other a supllyGoods wish for that thing. The
    /// second row is thus driveThief, 3 of 5 done, and breaking it would cost 8 people, as 998 is
    /// PeopleLeave in LiveArea.
    /// </summary>
    static MissionData Wish(int id, int thing, int num, int honour, int penalty, int penaltyNum, bool taken, int have) => new()
    {
        ID = id, type = thing == 0 ? misType.driveThief : misType.supllyGoods, conditionId = thing, misContent = "mis_" + id,
        misInfo = thing == 0 ? "misInfo_driveThief" : "misInfo_supllyGoods", defNum = num, curNum = have, rewardA = 98, rewardANum = honour,
        punishmentId = penalty, punishmentNum = penaltyNum, hasChoiced = taken,
    };
}
