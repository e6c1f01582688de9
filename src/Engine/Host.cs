namespace Lamplight.Engine;

/// <summary>The program around the stage: what it tells the game, and what the game asks of it.</summary>
public sealed class Host
{
    /// <summary>Shown in the settings.</summary>
    public string Version { get; set; } = "1.0";

    /// <summary>Whether the player's system speaks Chinese.</summary>
    public bool SpeaksChinese { get; set; }

    /// <summary>The window fills the screen. Game and player can both change it.</summary>
    public bool FillsScreen { get; set; }

    /// <summary>The world is painted with fewer pixels, for machines without a graphics card.</summary>
    public bool PaintsCoarsely { get; set; }

    /// <summary>Started by somebody who tries things out: the game has its console, and saved games of its own.</summary>
    public bool IsWorkshop { get; set; }

    /// <summary>Asks a player who would lose something by leaving now, and says whether there was anything to ask.</summary>
    public Func<bool>? AsksFirst { get; set; }

    public bool HasEnded { get; private set; }

    /// <summary>The player wants to leave.</summary>
    public void Leave()
    {
        if (AsksFirst?.Invoke() != true) End();
    }

    /// <summary>The program closes after this frame.</summary>
    public void End() => HasEnded = true;
}
