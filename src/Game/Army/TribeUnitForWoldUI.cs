/*
 * Shows a tribe's picture, standing and goods, with the errands it asks for underneath. FlashData
 * takes all of it from the tribe's number and current values, then leaves folding, layout and rows
 * to ErrandList.
 */
namespace Lamplight.Game.Army;

/// <summary>A tribe with the errands that it asks for.</summary>
public sealed class TribeUnitForWoldUI : Script
{
    const float Closed = 304, Gap = 12;

    public Sprite photo = null!, tribeIcon = null!;
    public Label tribeName = null!, tribeInfo = null!, friendliness = null!, military = null!;
    public List<ObjUnit> outputBulletList = [];
    public Button showDetailBut = null!;
    public Grid misG = null!;

    public void FlashData(Tribe tribe, ExplorePanelB panel)
    {
        var id = tribe.data.ID;
        (photo.sprite, tribeIcon.sprite, tribeName.text, tribeInfo.text) =
            ($"photo/tribe.{id}", $"tribe_{id}", Text($"tribe_{id}"), Text($"tribeInfo_{id}"));
        (friendliness.text, friendliness.colour) = (tribe.Friendliness.ToString(), tribe.Friendliness < 0 ? Tones.Amber : Tones.Good);
        (military.text, military.colour) = (tribe.Military.ToString(), tribe.Military > 3 ? Tones.Text : Tones.Good);
        for (var i = 0; i < outputBulletList.Count; i++)
        {
            // Each tribe has a block of ten item numbers, and its goods follow one another from
            // the sixth: tribe 2 starts at 1225.
            var good = 1205 + 10 * id + i;
            // A number that the item table doesn't know hides its card, so a tribe may have fewer
            // goods than there are cards.
            outputBulletList[i].Object.Active = GameInfo.Instance.itemDefData.ContainsKey(good);
            outputBulletList[i].ShowAtRest(good);
        }
        ErrandList.Show(this, photo.Object.Parent!, misG, showDetailBut, Closed, Gap, panel, Errands.Instance.OfTribe(id));
    }
}
