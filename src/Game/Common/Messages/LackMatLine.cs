namespace Lamplight.Game.Common;

/// <summary>Tells that materials are missing, and which ones the thing is made of.</summary>
public sealed class LackMatLine : MessageLine
{
    const float ShowTime = 3, Rises = 400;

    public Sprite matA = null!, matB = null!, matC = null!;

    public void FlashData(ItemData data)
    {
        content.text = Text(Notices.lackMat);
        Show(matA, data.matA);
        Show(matB, data.matB);
        Show(matC, data.matC);
        Begin(ShowTime, 1, Rises, .5f * ShowTime);
    }

    static void Show(Sprite icon, int material)
    {
        icon.Active = material > 0;
        icon.sprite = material.ToString();
    }
}
