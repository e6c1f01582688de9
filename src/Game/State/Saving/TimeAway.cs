namespace Lamplight.Game.State;

/// <summary>
/// The note about the last leaving: for how many minutes the bunker works on, and when the player left.
/// Everybody who grants something for the time away asks here.
/// </summary>
public static class TimeAway
{
    const string Key = "leaveKey";
    const char Between = 'γ';

    public static void Note(Stage stage, int minutes) =>
        stage.Store.Set(Key, $"{minutes}{Between}{SavedText.Date(stage.Clock.Calendar)}");

    public static void Forget(Stage stage) => stage.Store.Delete(Key);

    /// <summary>The seconds for which things went on, never more than were paid for; 0 without a readable note.</summary>
    public static int Seconds(Stage stage)
    {
        var parts = stage.Store.Text(Key).Split(Between);
        if (parts.Length < 2 || !int.TryParse(parts[0], out var minutes)
            || SavedText.Date(parts[1]) is not { Ticks: > 0 } left) return 0;
        var elapsed = (stage.Clock.Calendar - left).TotalSeconds;
        return (int)Math.Clamp(elapsed, 0, Math.Max(minutes * 60d, 0));
    }
}
