/*
 * Turns a parsed layout into live objects in two passes. Build walks the node tree, creates
 * objects and scripts and sets plain values at once, while values that refer to objects, scripts
 * or operations wait in a list that both passes share. Connect then resolves that list, so it has
 * to run after Build, when everything the values may point to stands.
 */
namespace Lamplight.Engine.Loading;

/// <summary>Builds what a blueprint describes: first the objects, then what they say about each other.</summary>
sealed class BlueprintBuilder(Resources resources, Blueprint blueprint, Stage stage)
{
    readonly List<(Script Script, BlueprintValue Value, int Line)> unconnected = [];

    public List<SceneObject> Build(SceneObject? parent)
    {
        var roots = new List<SceneObject>();
        foreach (var root in blueprint.Roots)
            if (Build(root, parent) is { } thing) roots.Add(thing);
        return roots;
    }

    public void Connect(References references)
    {
        // Each path is searched from the object that its script sits on. One that leads nowhere is
        // reported and leaves its field as it was, and the others are still connected.
        foreach (var (script, value, line) in unconnected)
            Try(line, value.Member.Name, () => value.Member.Set(script, references.Find(value.Text, value.Member.Type, script.Object)));
    }

    SceneObject? Build(BlueprintNode node, SceneObject? parent)
    {
        // A script without an object of its own sits on the enclosing one, and its children are
        // built there too. The parent can't be null here, because the reader gives each root an
        // object.
        if (!node.HasObject)
        {
            AddScript(node, parent!);
            foreach (var child in node.Children) Build(child, parent);
            return parent;
        }
        var thing = node.Prefab == null
            ? new SceneObject(node.Name ?? "Object", parent, stage)
            : resources.Make([node.Prefab], parent).FirstOrDefault();
        if (thing == null)
        {
            Report(node.Line, $"no prefab \"{node.Prefab}\"");
            return null;
        }
        Place(node, thing);
        if (node.Script != null) AddScript(node, thing);
        foreach (var (name, text) in node.Told) Try(node.Line, name, () => Tell(thing, name, text, node.Line));
        // Only children with an object go below the Inside marker. A bare script still lands on
        // the root of the used layout, beside the scripts already there.
        var inside = node.Prefab == null ? thing : thing.GetBelow<Inside>()?.Object ?? thing;
        foreach (var child in node.Children) Build(child, child.HasObject ? inside : thing);
        return thing;
    }

    static void Place(BlueprintNode node, SceneObject thing)
    {
        // Sets only what the node states, so a used layout keeps its own name, place and the rest
        // wherever the Use element is silent.
        if (node.Name != null) thing.Name = node.Name;
        if (node.Place is { } place) thing.Position = place;
        if (node.Turn is { } turn) thing.Rotation = turn;
        if (node.Scale is { } scale) thing.Scale = scale;
        if (node.Tag != null) thing.Tag = node.Tag;
        if (node.Layer is { } layer) thing.Layer = layer;
        if (node.Survives) thing.Survives = true;
        if (node.Active is { } active) thing.Active = active;
    }

    void AddScript(BlueprintNode node, SceneObject thing)
    {
        var script = (Script)Activator.CreateInstance(node.Script!)!;
        thing.Add(script);
        foreach (var value in node.Values) Fill(script, value, node.Line);
    }

    /// <summary>An attribute of a Use goes to the first script of the layout's root that has such a field.</summary>
    void Tell(SceneObject thing, string name, string text, int line)
    {
        foreach (var script in thing.Scripts)
        {
            // Here the name must match in letter case. A reference is queued in this builder, so
            // its path is resolved by this builder's Connect.
            if (!Member.Of(script.GetType()).TryGetValue(name, out var member)) continue;
            Fill(script, BlueprintValue.Read(member, text), line);
            return;
        }
        throw new FormatException($"no script of \"{thing.Name}\" has such a field");
    }

    void Fill(Script script, BlueprintValue value, int line)
    {
        if (value.IsReference) unconnected.Add((script, value, line));
        else value.Member.Set(script, value.Value);
    }

    void Try(int line, string name, Action action)
    {
        try
        {
            action();
        }
        catch (FormatException problem)
        {
            Report(line, $"{name}: {problem.Message}");
        }
    }

    void Report(int line, string problem) => resources.Report($"{blueprint.File} line {line}: {problem}");
}
