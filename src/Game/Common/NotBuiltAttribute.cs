namespace Lamplight.Game.Common;

/// <summary>An operation that others already call and that its own room still has to fill; until then it answers neutrally.</summary>
[AttributeUsage(AttributeTargets.Method | AttributeTargets.Property | AttributeTargets.Class | AttributeTargets.Field)]
public sealed class NotBuiltAttribute : Attribute;
