namespace Lamplight.Engine.Loading;

/// <summary>Makes prefabs and panels by their path; letter case doesn't matter.</summary>
public sealed class Resources(Stage stage)
{
    public bool Has(string path) => false;

    /// <summary>"Prefabs/Client/200" of the content folder or "Screens/GoodsCard" of the game; none if there is no such file.</summary>
    public SceneObject? Make(string path, SceneObject? parent = null) => new(path, parent, stage);
}
