namespace Lamplight.Game.Defence;

/// <summary>One place of the battle's selection.</summary>
public sealed class SetedUnit : Script
{
    public SceneObject addG = null!, objG = null!, choiced = null!;
    public Sprite objIcon = null!;
    public Button subBut = null!;
    public Label objNum = null!;
    public Bar numSlider = null!;

    /// <summary>Who or what stands here.</summary>
    public BattleChoice? choice;

    public void FlashData(BattleChoice? choice)
    {
        this.choice = choice;
        if (choice?.Gun is { } gun) Show(choice.Icon, GameInfo.Instance.GetObjStoredNum(gun.bulletId).ToString(), Ammunition.FillOf(gun));
        else Show(choice?.Icon ?? "", choice?.Count ?? "");
        ShowChosen(false);
    }

    /// <summary>Grey as long as all guns of this kind are shot off; crews may be mending just now.</summary>
    protected override void Update() => objIcon.grey = choice?.Gun is { IsDown: true };

    /// <summary>The player is filling this place.</summary>
    public void ShowChosen(bool isChosen)
    {
        choiced.Active = isChosen;
        subBut.Active = isChosen && choice != null;
    }

    /// <param name="full">How much of the ammunition's room is filled; none for what needs no ammunition.</param>
    void Show(string icon, string count, float? full = null)
    {
        addG.Active = icon.Length == 0;
        objG.Active = icon.Length > 0;
        (objIcon.sprite, objNum.text) = (icon, count);
        numSlider.Active = full != null;
        Ammunition.Show(numSlider, objNum, full ?? 1);
    }
}
