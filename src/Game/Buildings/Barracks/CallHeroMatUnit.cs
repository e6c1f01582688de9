/*
 * One cell in the grid of CallHeroWin. FlashData sets the material and whether it is needed, and
 * clears the choice; OnClick then accepts a choice or takes it back. The choice itself lives in
 * isClick.on, where the window reads it, and tick has to follow it.
 */
namespace Lamplight.Game.Buildings;

/// <summary>A material that the heroes who are called should be good at finding. What no known recipe needs can't be asked for.</summary>
public sealed class CallHeroMatUnit : Script
{
    public Toggle isClick = null!;
    public Sprite matIcon = null!, tick = null!;
    public Label matName = null!;
    public SceneObject unActive = null!;
    public int matId;
    public bool isActive;

    CallHeroWin? window;

    protected override void Awake() => isClick.Click = OnClick;

    public void FlashData(int material, CallHeroWin? window)
    {
        (matId, this.window, isActive) = (material, window, IsNeeded(material));
        Choose(false);
        (matIcon.sprite, matName.text) = (material.ToString(), Text(material.ToString()));
        (matIcon.Active, matName.Active, unActive.Active) = (isActive, isActive, !isActive);
    }

    /// <summary>
    /// One activated item that lists the material is enough; without GameInfo or a research centre
    /// nothing is needed.
    /// </summary>
    static bool IsNeeded(int material) => GameInfo.InstanceOrNull?.researchCenter is { } centre
        && centre.data.itemClipDataList.Exists(item => centre.ItemIsActived(item.ID) && item.GetMatDic().ContainsKey(material));

    void Choose(bool on) => isClick.on = tick.Active = on;

    public void OnClick()
    {
        // Here isClick.on is already the new state, so the window counts this cell too: a fourth
        // choice gives 4 > 3 and is undone.
        if (isClick.on && !isActive) Choose(false);
        else if (isClick.on && window?.OnChoiceMat(matId) == true)
        {
            Choose(false);
            Object.ShakeScale(.3f, .2f).RealTime();
            Notices.ShowLine("最多只能选择3类");
        }
        tick.Active = isClick.on;
    }
}
