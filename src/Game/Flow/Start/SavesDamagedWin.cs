namespace Lamplight.Game.Flow;

/// <summary>Tells the player that the saved games could not be read, and where they have been kept.</summary>
public sealed class SavesDamagedWin : Script
{
    public SceneObject view = null!;
    public Label words = null!;
    public Button closeBut = null!;

    protected override void Start()
    {
        closeBut.Click = view.Get<Widget>()!.Back = () => view.Active = false;
        if (Stage.Store.Rescue is { } rescue) Show(rescue);
    }

    public void Show(Rescue rescue)
    {
        var words = rescue.CopyFrom != null ? "存档损坏有备份" : rescue.Saved > 0 ? "存档损坏剩一部分" : "存档损坏";
        this.words.text = string.Format(Text(words), Path.GetFileName(rescue.DamagedFile), rescue.CopyFrom?.ToString("MM-dd HH:mm"));
        view.Active = true;
    }
}
