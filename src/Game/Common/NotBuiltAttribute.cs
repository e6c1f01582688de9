using System.Reflection;

namespace Lamplight.Game.Common;

/// <summary>An operation that others already call and that its own room still has to fill; until then it answers neutrally.</summary>
[AttributeUsage(AttributeTargets.Method | AttributeTargets.Property | AttributeTargets.Class | AttributeTargets.Field)]
public sealed class NotBuiltAttribute : Attribute
{
    /// <summary>False while this operation only stands in for the real one: nobody shall pay for it, or be asked for it.</summary>
    public static bool HasBuilt(Type where, string operation) =>
        !where.GetMember(operation, BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance | BindingFlags.Static)
            .Any(member => member.IsDefined(typeof(NotBuiltAttribute)));
}
