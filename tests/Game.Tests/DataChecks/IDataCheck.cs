namespace Lamplight.Game.Tests.DataChecks;

/// <summary>
/// One rule about the content. Every class that keeps this promise is found and run by itself: a new rule is a new file.
/// </summary>
public interface IDataCheck
{
    /// <summary>A sentence for each fault: file, line and what is wrong, so that nobody needs the code to mend it.</summary>
    IEnumerable<string> Problems(ContentFiles content);
}
