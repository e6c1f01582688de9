namespace Lamplight.Game.World;

/// <summary>A tribe's home on the map: whose it is, what they think of us, how strong they are.</summary>
public sealed class WorldTribeUnit : MapUnit
{
    public Text3D belong = null!, friendliness = null!, military = null!;
    public int tribe, sampleFriendliness, sampleMilitary;

    protected override void Start()
    {
        Show(belong, Text("tribe_" + tribe));
        Show(friendliness, sampleFriendliness.ToString("+0;-0;0"));
        Show(military, sampleMilitary.ToString());
        friendliness.colour = sampleFriendliness >= 0 ? Tones.Good : Tones.Amber;
    }
}
