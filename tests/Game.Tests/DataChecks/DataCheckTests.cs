/*
 * Finds the classes that implement IDataCheck by reflection and runs each as its own test case,
 * named after the class. All cases share one ContentFiles, so a table is read once and then kept.
 */
namespace Lamplight.Game.Tests.DataChecks;

/// <summary>Runs every rule about the content and prints its sentences.</summary>
public sealed class DataCheckTests
{
    static readonly ContentFiles Content = new();

    public static TheoryData<string> Rules()
    {
        var rules = new TheoryData<string>();
        foreach (var type in RuleTypes()) rules.Add(type.Name);
        return rules;
    }

    [Theory]
    [MemberData(nameof(Rules))]
    public void The_content_keeps_the_rule(string rule)
    {
        var type = RuleTypes().First(type => type.Name == rule);
        // Creating a rule this way needs a constructor without parameters. ToList matters because
        // rules are lazy: nothing is checked until they are enumerated.
        var problems = ((IDataCheck)Activator.CreateInstance(type)!).Problems(Content).ToList();
        Assert.True(problems.Count == 0, "\n" + string.Join("\n", problems));
    }

    static IEnumerable<Type> RuleTypes() =>
        typeof(IDataCheck).Assembly.GetTypes()
            .Where(type => type.IsClass && !type.IsAbstract && type.IsAssignableTo(typeof(IDataCheck)))
            .OrderBy(type => type.Name, StringComparer.Ordinal);
}
