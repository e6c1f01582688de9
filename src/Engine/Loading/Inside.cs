namespace Lamplight.Engine.Loading;

/// <summary>In a layout that others use: what stands in the <c>Use</c> element becomes a child of this object instead of the root.</summary>
public sealed class Inside : Script;
