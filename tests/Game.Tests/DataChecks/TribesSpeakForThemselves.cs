namespace Lamplight.Game.Tests.DataChecks;

/// <summary>What one tribe says in its own way, all four do, and it is something that is said at all.</summary>
public sealed class TribesSpeakForThemselves : IDataCheck
{
    public IEnumerable<string> Problems(ContentFiles content)
    {
        foreach (var said in content.TextLines.Where(line => line.Key.Contains('@')).GroupBy(line => line.Key[..line.Key.LastIndexOf('@')]))
        {
            if (!content.Texts.ContainsKey(said.Key)) yield return $"{said.First().At}: nobody ever says \"{said.Key}\"";
            foreach (var tribe in Enumerable.Range(0, 4).Where(tribe => !content.Texts.ContainsKey($"{said.Key}@{tribe}")))
            {
                yield return $"{said.First().At}: tribe {tribe} has no words of its own for \"{said.Key}\"";
            }
        }
    }
}
