using System.Collections;
using Lamplight.Engine.Loading;

namespace Lamplight.Engine;

public sealed partial class SceneObject
{
    /// <summary>
    /// The same again with everything below it, switched on; without a parent it becomes a sibling. References inside
    /// the tree point into the copy, the others stay as they are.
    /// </summary>
    public SceneObject Copy(SceneObject? parent = null)
    {
        using var _ = Stage.Objects.Assemble();
        var copying = new Copying();
        var copy = copying.CopyTree(this, parent ?? Parent);
        copying.FillFields();
        copy.Active = true;
        return copy;
    }
}

/// <summary>One deep copy: first the objects with bare scripts, then the public fields of these.</summary>
sealed class Copying
{
    readonly Dictionary<object, object> copies = [];
    readonly List<(Script From, Script To)> scripts = [];

    public SceneObject CopyTree(SceneObject from, SceneObject? parent)
    {
        var to = new SceneObject(from.Name, parent, from.Stage)
        {
            Position = from.Position,
            Rotation = from.Rotation,
            Scale = from.Scale,
            Tag = from.Tag,
            Layer = from.Layer,
            Active = from.Active,
        };
        copies[from] = to;
        foreach (var script in from.Scripts)
        {
            var copy = to.Add((Script)Activator.CreateInstance(script.GetType())!);
            copies[script] = copy;
            scripts.Add((script, copy));
        }
        foreach (var child in from.Children)
            if (!child.IsDestroyed) CopyTree(child, to);
        return to;
    }

    public void FillFields()
    {
        foreach (var (from, to) in scripts)
            foreach (var member in Member.Of(from.GetType()).Values)
                if (member.IsField) member.Set(to, Copy(member.Get(from)));
    }

    object? Copy(object? value) => value switch
    {
        SceneObject or Script => copies.GetValueOrDefault(value, value),
        Delegate call => Copy(call),
        IList list when Values.ItemOf(value.GetType()) != null => Values.MakeList(value.GetType(), list.Cast<object?>().Select(Copy).ToList()),
        _ => value,
    };

    /// <summary>Calls of a script go along; what was tied up by code belongs to the original alone.</summary>
    Delegate? Copy(Delegate call) =>
        call.Target is Script script ? Delegate.CreateDelegate(call.GetType(), copies.GetValueOrDefault(script, script), call.Method) : null;
}
