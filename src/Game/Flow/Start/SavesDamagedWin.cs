namespace Lamplight.Game.Flow;

/// <summary>Tells the player that the saved games could not be read, and where they have been kept.</summary>
public sealed class SavesDamagedWin : Script, IHasSample
{
    public SceneObject view = null!;
    public Label words = null!;
    public Button closeBut = null!;

    protected override void Start()
    {
        closeBut.Click = view.Get<Widget>()!.Back = () => view.Active = false;
        if (Stage.Store.DamagedFile is { } file) Show(file);
    }

    public void ShowSample() => Show("lamplight.db.damaged-20310512-090000");

    void Show(string file)
    {
        words.text = string.Format(Text("存档损坏"), Path.GetFileName(file));
        view.Active = true;
    }
}
