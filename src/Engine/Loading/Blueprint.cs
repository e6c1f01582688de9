using System.Numerics;

namespace Lamplight.Engine.Loading;

/// <summary>A layout that was read once and can be built many times.</summary>
sealed record Blueprint(string File, IReadOnlyList<BlueprintNode> Roots, string? Scene);

/// <summary>One element: a script, an object with scripts and children, or another layout.</summary>
sealed class BlueprintNode(int line)
{
    public int Line => line;
    public string? Name;
    public Type? Script;
    /// <summary>The path of the layout that stands here.</summary>
    public string? Prefab;
    /// <summary>Gets an object of its own; otherwise its script sits on the enclosing one.</summary>
    public bool HasObject;

    public Vector3? Place, Scale;
    public Quaternion? Turn;
    public bool? Active;
    public string? Tag;
    public int? Layer;
    public bool Survives;

    public List<BlueprintValue> Values = [];
    /// <summary>What a layout that stands here is told: attributes for the scripts of its root.</summary>
    public List<(string Name, string Text)> Told = [];
    public List<BlueprintNode> Children = [];
}

/// <summary>What a file says about one field. References are found when the whole tree stands.</summary>
readonly record struct BlueprintValue(Member Member, string Text, bool IsReference, object? Ready)
{
    /// <summary>Each script gets a list of its own.</summary>
    public object? Value => Ready ?? Values.Read(Text, Member.Type);

    public static BlueprintValue Read(Member member, string text)
    {
        if (References.IsReference(member.Type)) return new BlueprintValue(member, text, true, null);
        var value = Values.Read(text, member.Type);
        return new BlueprintValue(member, text, false, Values.ItemOf(member.Type) == null ? value : null);
    }
}
