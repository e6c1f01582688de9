namespace Lamplight.Game.World;

// What informants have told about it. A day later somebody else has been there.
public sealed partial class AreaUIUnit
{
    /// <summary>Who is met there: nobody special, somebody with a find, a market, people who gamble, people in need.</summary>
    public const int Plain = 0, Find = 1, Market = 2, Party = 3, UnderAttack = 4;

    const float Lasts = 1; // days

    bool IsNews => TimeSystem.Instance.curDay < pepleMapData.newsUntil;

    /// <summary>A thing that can be found there; 0 for none.</summary>
    public int specialObjId => IsNews ? pepleMapData.specialObjId : 0;

    /// <summary>What a party has to expect there.</summary>
    public int areaFieldType => specialObjId > 0 ? Find : IsNews ? pepleMapData.areaFieldType : Plain;

    /// <summary>Days until the news are worth nothing.</summary>
    public float NewsFor => pepleMapData.newsUntil - TimeSystem.Instance.curDay;

    /// <summary>Whoever crosses it now has no right to: its owners will ask for money.</summary>
    public bool IsForced => Owner != null && Treaty != AgreementData.RightOfWay;

    /// <summary>The treaty with its people that matters most here; 0 for none.</summary>
    public int Treaty => Owner is { } tribe && AgreeMentSystem.InstanceOrNull is { } treaties
        ? (treaties.GetAreaAgreenment(tribe, index) ?? treaties.GetAgreementByTribe(tribe) ?? treaties.GetGoodsAgreenment(tribe, index))?.type ?? 0
        : 0;

    public void SetpecailItem(int objId) => Hear(objId, Plain);
    public void SetAreaFieldType(int type) => Hear(0, type);

    void Hear(int find, int type) =>
        (pepleMapData.specialObjId, pepleMapData.areaFieldType, pepleMapData.newsUntil) = (find, type, TimeSystem.Instance.curDay + Lasts);

    /// <summary>A party is there and sees for itself; what lies there can still be found.</summary>
    public void BeClickedAndCleanSign() => pepleMapData.areaFieldType = Plain;

    /// <summary>Somebody has it now.</summary>
    public void OnFound(int objId)
    {
        if (objId == pepleMapData.specialObjId) pepleMapData.specialObjId = 0;
    }
}
