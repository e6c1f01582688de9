namespace Lamplight.Game.Combat;

/// <summary>The badge over somebody who leads others: what they get from it. It goes with the leader or the last of the crew.</summary>
public sealed class MonLeaderMood : Script
{
    const int SharesShield = 0;
    const float Height = 6;

    static readonly string[] Icons = ["shield", "attack", "hp2", "speed.walk"];

    public Monster? leader;
    public Sprite moodIcon = null!;
    public Label bufValue = null!;

    int preShieldV = -1;

    /// <summary>Hangs itself over this leader.</summary>
    public void FlashData(Monster leader)
    {
        this.leader = leader;
        var place = Object.GetOrAdd<FollowWorld>();
        (place.target, place.offset) = (leader.Object, Height * Vector3.UnitY);
        FlashData(leader.buffType, leader.buffValue);
    }

    public void FlashData(int type, int buffV)
    {
        moodIcon.sprite = Icons[Math.Clamp(type, 0, Icons.Length - 1)];
        (preShieldV, bufValue.text) = (buffV, type == SharesShield ? "+" + buffV : $"+{buffV}%");
    }

    protected override void Update()
    {
        if (!leader.Lives() || leader.crewList.Count == 0) Object.Destroy();
        else if (leader.buffType == SharesShield && leader.buffValue != preShieldV) FlashData(SharesShield, leader.buffValue);
    }
}
