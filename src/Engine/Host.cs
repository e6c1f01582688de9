namespace Lamplight.Engine;

/// <summary>The program around the stage: what it tells the game, and the one thing the game asks of it.</summary>
public sealed class Host
{
    /// <summary>Shown in the settings.</summary>
    public string Version { get; set; } = "1.0";

    /// <summary>Whether the player's system speaks Chinese.</summary>
    public bool SpeaksChinese { get; set; }

    public bool HasEnded { get; private set; }

    /// <summary>The player leaves: the program closes after this frame.</summary>
    public void End() => HasEnded = true;
}
