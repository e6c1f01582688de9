namespace Lamplight.Game.Tribes;

/// <summary>What the bunker and a tribe have signed.</summary>
public sealed class AgreementData
{
    public const int Truce = -1, Friendship = 1, RightOfWay = 2, Supply = 3;

    const int FriendsPrice = 30; // percent more for what they buy

    public int tribeId;
    public int type = Friendship;
    public int rate; // percent on the tribe's prices
    public string dateStr = SavedText.Date(Stage.Current.Clock.Calendar);
    public bool isActive = true;
    public int areaId = -1;
    public int coinNum; // the fee

    public AgreementData() { }

    public AgreementData(int tribeId, int areaId, int type)
    {
        (this.tribeId, this.areaId, this.type) = (tribeId, areaId, type);
        if (type is Truce or Friendship) (rate, this.areaId) = (FriendsPrice, -1);
    }

    /// <summary>Only a dictated peace isn't.</summary>
    public bool IsFriendly() => type >= 0;
}
