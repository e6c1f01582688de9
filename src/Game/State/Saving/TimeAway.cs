namespace Lamplight.Game.State;

/// <summary>
/// The note about the last leaving: for how many minutes the bunker works on, and when the player left.
/// Everybody who grants something for the time away asks here.
/// </summary>
public static class TimeAway
{
    public const int FreeMinutes = 30;

    const string Key = "leaveKey", GrantedKey = "leaveGranted";
    const char Between = 'γ';

    public static void Note(Stage stage, int minutes) =>
        stage.Store.Set(Key, $"{minutes}{Between}{SavedText.Date(stage.Clock.Calendar)}");

    /// <summary>Everything has been granted. No hour is granted twice, however often the clock is set back.</summary>
    public static void Forget(Stage stage)
    {
        var (from, to) = Span(stage);
        if (to > from) stage.Store.Set(GrantedKey, SavedText.Date(to));
        stage.Store.Delete(Key);
    }

    /// <summary>The seconds for which things went on, never more than were paid for; 0 without a readable note.</summary>
    public static int Seconds(Stage stage)
    {
        var (from, to) = Span(stage);
        return to > from ? (int)(to - from).TotalSeconds : 0;
    }

    static (DateTime From, DateTime To) Span(Stage stage)
    {
        var parts = stage.Store.Text(Key).Split(Between);
        if (parts.Length < 2 || !int.TryParse(parts[0], out var minutes)
            || SavedText.Date(parts[1]) is not { Ticks: > 0 } left) return default;
        var (now, granted) = (stage.Clock.Calendar, SavedText.Date(stage.Store.Text(GrantedKey)));
        // A clock that was once wrong by years must not cost the player every night to come.
        if (granted > now.AddDays(1)) granted = default;
        var end = left.AddMinutes(Math.Clamp(minutes, 0, 24 * 60));
        return (left > granted ? left : granted, now < end ? now : end);
    }
}
