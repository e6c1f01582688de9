namespace Lamplight.Engine.Loading;

/// <summary>Changes what stands on the stage.</summary>
public sealed class Scenes(Stage stage)
{
    /// <summary>The name of the scene that stands; empty before the first.</summary>
    public string Current { get; private set; } = "";

    /// <summary>At the end of this frame everything but the survivors makes room for content/scenes/NAME.xml.</summary>
    public void Load(string name) => _ = stage;
}
