/*
 * Edits the plan of one line on a copy, curNum, which buttons and slider change through Set. Only
 * OnConfirm writes it to the factory's processPlanList; closing drops it.
 */
namespace Lamplight.Game.Buildings;

/// <summary>How many a line shall make before it stops: up to twenty, or as long as there are materials.</summary>
public sealed class SetItemNumWin : Script
{
    const int Most = 20, Endless = -1;

    public Widget view = null!;
    public Grid pieces = null!;
    public Label numLabel = null!;
    public Slider numSlider = null!;
    public Button addBut = null!, subBut = null!, closeBut = null!, confirmBut = null!;

    Building? building;
    int line, item, curNum;

    protected override void Awake()
    {
        closeBut.Click = view.Back = OnExit;
        (addBut.Hold, subBut.Hold) = (() => Set(curNum + 1), () => Set(curNum - 1));
        (addBut.Enabled, subBut.Enabled) = (() => curNum < Most, () => curNum > 0);
        // The slider gives a part of the whole: 0.62 becomes 12.4 and then 12 pieces.
        numSlider.Changed = part => Set((int)MathF.Round(part * Most));
        confirmBut.Click = OnConfirm;
    }

    public void Flash(Building factory, int line)
    {
        (building, this.line, item) = (factory, line, factory.data.lineProcessList[line]);
        view.Active = true;
        Set(factory.processPlanList[line]);
    }

    void Set(int num)
    {
        // An endless plan, -1, is raised to 0, which the window shows as no limit.
        curNum = Math.Clamp(num, 0, Most);
        numSlider.Show((float)curNum / Most);
        numLabel.text = curNum > 0 ? $"{Text("计划生产数量")}{Text("：")}{curNum}" : Text("不设限制");
        pieces.Fill(Enumerable.Range(0, Most), (piece, i) =>
        {
            var picture = piece.Get<Sprite>()!;
            (picture.sprite, picture.alpha, picture.grey) = (item.ToString(), i < curNum ? 1 : .3f, i >= curNum);
        });
    }

    void OnConfirm()
    {
        // 0 is stored as -1, since 0 in the plan would mean finished and stop the line.
        if (building.Exists()) (building.processPlanList[line], building.needSave) = (curNum > 0 ? curNum : Endless, true);
        OnExit();
    }

    public void OnExit() => view.Active = false;
}
