namespace Lamplight.Game.Tests.DataChecks;

/// <summary>The kinds of research that the rules speak of.</summary>
public static class ResearchKind
{
    public const int NewGun = 100;
    public const int GunLimit = 101;
    public const int QuickerGood = 102;
    public const int NewRoom = 103;
    public const int MoreRooms = 104;
    public const int NewGood = 150;
}
