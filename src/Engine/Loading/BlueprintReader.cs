/*
 * Parses the XML of a layout into a tree of nodes, without creating any object. Each element
 * becomes a node whose kind decides whether it carries a script, a prefab path or only an object,
 * and its attributes are then sorted into script fields, placing values or things to tell a used
 * layout. Broken XML gives a blueprint without roots, while a bad attribute or an unknown script
 * costs only itself.
 */
using System.Reflection;
using System.Xml;
using System.Xml.Linq;

namespace Lamplight.Engine.Loading;

/// <summary>Reads a layout. What doesn't fit is reported with its line, and the rest is still read.</summary>
sealed class BlueprintReader(string file, Action<string> report)
{
    /// <summary>
    /// The name is the last part of the path asked for, not of the file: "prefabs/client/200" gives
    /// "200" even if a file for any name serves it.
    /// </summary>
    public static Blueprint Read(LayoutFile file, string path, Action<string> report) =>
        new BlueprintReader(file.FileName, report).Read(file.Open, path[(path.LastIndexOf('/') + 1)..]);

    /// <param name="name">Stands wherever the file says {name}.</param>
    Blueprint Read(Func<TextReader> open, string name)
    {
        XElement root;
        try
        {
            using var text = open();
            root = XDocument.Parse(text.ReadToEnd().Replace("{name}", name), LoadOptions.SetLineInfo).Root!;
        }
        catch (XmlException problem)
        {
            Report(problem.LineNumber, problem.Message);
            return new Blueprint(file, [], null);
        }
        var scene = root.Attribute("scene")?.Value;
        // Taken out so that a root other than Scene doesn't pass it on as a field of its script.
        root.Attribute("scene")?.Remove();
        var roots = root.Name.LocalName == "Scene" ? root.Elements() : [root];
        return new Blueprint(file, roots.Select(element => Read(element, isRoot: true)).ToList(), scene);
    }

    BlueprintNode Read(XElement element, bool isRoot)
    {
        var node = new BlueprintNode(LineOf(element));
        var kind = element.Name.LocalName;
        // TakePrefab also removes the attribute, or the loop below would tell it to the used
        // layout.
        if (kind == "Use") node.Prefab = TakePrefab(element);
        else if (kind != "Object")
        {
            node.Script = GameTypes.Script(kind);
            if (node.Script == null) Report(node.Line, $"no script is called \"{kind}\"");
        }
        // An unknown script still gets an object, so its children are read and have somewhere to
        // stand.
        node.HasObject = isRoot || node.Script == null || node.Script.GetCustomAttribute<OwnObjectAttribute>() != null;
        // The name stays null for Object and Use: the builder then falls back to "Object", or
        // keeps the name that the used layout has.
        if (node.HasObject) node.Name = kind is "Object" or "Use" ? null : kind;

        foreach (var attribute in element.Attributes())
        {
            try
            {
                Read(node, attribute.Name.LocalName, attribute.Value);
            }
            catch (FormatException problem)
            {
                Report(LineOf(attribute), $"{attribute.Name.LocalName}: {problem.Message}");
            }
        }
        foreach (var child in element.Elements()) node.Children.Add(Read(child, isRoot: false));
        return node;
    }

    string TakePrefab(XElement element)
    {
        var prefab = element.Attribute("prefab");
        if (prefab == null) Report(LineOf(element), "Use needs the path of a prefab");
        prefab?.Remove();
        return prefab?.Value ?? "";
    }

    static void Read(BlueprintNode node, string name, string text)
    {
        // The order decides who gets an attribute. A field spelled exactly so comes first, then
        // placing, then the used layout, and last a field that differs only in case. With a field
        // "Scale", the attribute "scale" sizes a node that has an object, but fills the field on a
        // script that shares one.
        var members = node.Script == null ? null : Member.Of(node.Script);
        if (members?.GetValueOrDefault(name) is { } member) node.Values.Add(BlueprintValue.Read(member, text));
        else if (node.HasObject && ReadPlace(node, name, text)) return;
        else if (node.Prefab != null) node.Told.Add((name, text));
        else if (members != null)
        {
            member = members.FirstOrDefault(m => m.Key.Equals(name, StringComparison.OrdinalIgnoreCase)).Value
                ?? throw new FormatException($"{node.Script!.Name} has no such field");
            node.Values.Add(BlueprintValue.Read(member, text));
        }
        else throw new FormatException("an object has no such value");
    }

    static bool ReadPlace(BlueprintNode node, string name, string text)
    {
        switch (name)
        {
            case "name": node.Name = text; break;
            case "at": node.Place = Values.Vector(text); break;
            case "turn": node.Turn = Values.Turn(text); break;
            case "scale": node.Scale = Values.Scale(text); break;
            case "active": node.Active = (bool)Values.Read(text, typeof(bool))!; break;
            case "tag": node.Tag = text; break;
            case "layer": node.Layer = (int)Values.Read(text, typeof(int))!; break;
            case "survives": node.Survives = (bool)Values.Read(text, typeof(bool))!; break;
            default: return false;
        }
        return true;
    }

    void Report(int line, string problem) => report($"{file} line {line}: {problem}");

    /// <summary>
    /// Elements and attributes implement this interface explicitly, so the parameter's type is what
    /// makes the line number reachable.
    /// </summary>
    static int LineOf(IXmlLineInfo info) => info.LineNumber;
}
