/*
 * A cell of the grid in ChoiceItemWinForPower, which fills it through FlashData and hands itself
 * over. A click goes back to that window as the id of the thing, and the window decides which cell
 * is marked.
 */
namespace Lamplight.Game.Bunker;

/// <summary>One thing of the store that could fill a supply, and how far it would reach.</summary>
public sealed class ChoiceItemForPower : Script
{
    public Sprite objIcon = null!, pointtype = null!;
    public Label objName = null!, pointNum = null!, objNum = null!;
    public Button mBut = null!;
    public int objId;

    ChoiceItemWinForPower? mWin;

    protected override void Awake() => mBut.Click = OnClick;

    public void FlashData(int id, ChoiceItemWinForPower mWin)
    {
        (objId, this.mWin, mBut.selected) = (id, mWin, false);
        // The id as text names the picture and is also the key to the name below.
        objIcon.sprite = id.ToString();
        objName.text = Text(objIcon.sprite);
        objNum.text = Short(GameInfo.Instance.GetObjStoredNum(id));
        ItemUnit.ShowPoints(GameInfo.Instance.itemDefData[id], pointNum, pointtype);
    }

    void OnClick()
    {
        objIcon.Object.ShakeScale(0.3f, 0.2f).RealTime();
        mWin?.OnChoiceObj(objId);
    }
}
