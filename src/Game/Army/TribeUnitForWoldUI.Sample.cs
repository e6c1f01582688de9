/*
 * Draws a tribe's card from plain numbers, without a live tribe or an explore panel. Show fills in
 * the texts and goods, looks up the tribe's errands in the game's tables and lays out the card,
 * folded or open, by its own arithmetic. ShowSample uses it for a card without a parent.
 */
namespace Lamplight.Game.Army;

public sealed partial class TribeUnitForWoldUI : IHasSample
{
    const float Closed = 304, Row = 200;

    internal void Show(int tribe, int friends, int army, bool open)
    {
        (photo.sprite, tribeIcon.sprite, tribeName.text, tribeInfo.text) = ($"photo/tribe.{tribe}", $"tribe_{tribe}", Text($"tribe_{tribe}"), Text($"tribeInfo_{tribe}"));
        (friendliness.text, friendliness.colour) = (friends.ToString(), friends < 0 ? Tones.Amber : Tones.Good);
        (military.text, military.colour) = (army.ToString(), army > 3 ? Tones.Text : Tones.Good);
        for (var i = 0; i < outputBulletList.Count; i++)
        {
            var good = 1205 + 10 * tribe + i;
            outputBulletList[i].Object.Active = GameInfo.Instance.itemDefData.ContainsKey(good);
            outputBulletList[i].ShowAtRest(good);
        }
        ExploreDataB[] errands = [.. GameInfo.Instance.exploreMisDefData.Values.Where(errand => errand.tribeId == tribe)];
        (showDetailBut.icon, misG.Active) = (open ? "fold" : "unfold", open);
        var card = Get<Widget>()!;
        // Two errands make an open card 304 + 12 + 400 = 716 high; a folded one stays at 304.
        card.size.Y = Closed + (open ? 12 + Row * errands.Length : 0);
        photo.Object.Parent!.Position = new Vector3(0, (card.size.Y - Closed) / 2, 0);
        misG.size.Y = Row * errands.Length;
        // Positions count from the card's centre. At 716 high with two rows this gives 158 - 304 -
        // 12 = -158, so the rows begin 316 below the top edge, just under the head and the gap.
        misG.At = new Vector2(0, (card.size.Y - misG.size.Y) / 2 - Closed - 12);
        misG.Fill(errands, (SoldierMisUnit row, ExploreDataB errand) => row.Show(errand, hasSquad: true));
    }

    void IHasSample.ShowSample()
    {
        if (Parent == null) SampleRoom.Show(this, () => Show(0, 62, 5, false));
    }
}
