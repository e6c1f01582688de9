namespace Lamplight.Engine;

/// <summary>Such a script needs a place of its own: written inside another element, it gets a child object.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class OwnObjectAttribute : Attribute;
