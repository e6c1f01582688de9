namespace Lamplight.Engine;

public sealed partial class SceneObject
{
    /// <summary>
    /// The same again with everything below it, switched on. References inside the tree point into the copy,
    /// the others stay as they are.
    /// </summary>
    public SceneObject Copy(SceneObject? parent = null) => new(Name, parent ?? Parent, Stage);
}
