/*
 * Puts a tribe's outpost on the map from its saved data. Init has to run first, since owner,
 * store, guards and digging range are all read through the data it sets.
 */
namespace Lamplight.Game.World;

/// <summary>An outpost of a tribe. It makes one of the things that its people are known for.</summary>
public sealed class WorldTribeStrongpointUnit : TribePlace
{
    public Model body = null!;
    public Billboard outputItem = null!;

    public TribeStrongpointData data = null!;

    public override Tribe Tribe => TribeSystem.Instance.GetTibeByTribeId(data.belong)!;
    public override TribeStores Stores => data;
    protected override float DigsWithin => data.range;
    public override IEnumerable<KeyValuePair<int, int>> People => data.GetMonDic();
    /// <summary>
    /// Adds up the attack of all guards by kind and cuts off the fraction.
    /// </summary>
    public int GetTotalAttack() => (int)ArmyBattle.Sum(data.GetMonDic(), kind => kind.GetDefAttack());
    public override string NameOnMap => Text("势力据点");
    public override string AtAGlance => $"{Tribe.People}  ·  {Text("map_attack")} {Short(GetTotalAttack())}";
    public override string Arrival => Text("兵团到达势力据点");

    public void Init(TribeStrongpointData data)
    {
        // Comes first, because FlashRange below reads the tribe and the range through this field.
        this.data = data;
        Position = data.pos;
        body.use = "map.outpost." + data.belong;
        outputItem.Object.Active = data.specailItemIdList.Count > 0;
        // Only the first speciality is pictured, even if the list holds more.
        if (outputItem.Object.Active) outputItem.picture = data.specailItemIdList[0].ToString();
        FlashRange();
    }
}
