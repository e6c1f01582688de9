/*
 * Draws at random what a spell of bad weather makes dear, for HomeWeatherManager to raise prices
 * and word its forecast.
 */
namespace Lamplight.Game.Weather;

// What bad weather makes scarce and therefore dear.
public sealed partial class DisasterData
{
    /// <summary>
    /// Only adds to both lists, so a second call would pile up more; ShowCurWeather calls it only
    /// while effectMatList is empty.
    /// </summary>
    public void EffectHome()
    {
        var chance = Stage.Current.Chance;
        var mats = GameInfo.Instance.matDefData.Keys.Where(id => id is >= 10 and <= 29).ToList();
        if (mats.Count > 0)
        {
            var first = chance.Pick(mats);
            // Taken out so that the second draw can't name the same material again.
            mats.Remove(first);
            effectMatList.Add(first);
            if (chance.Roll(0.3f) && mats.Count > 0) effectMatList.Add(chance.Pick(mats));
        }

        if (disaster == Disaster.inDry)
        {
            effectGoodsList.AddRange(MarketSystem.GoodsOf(Ids.foodFactoryID).Select(item => item.ID).Where(id => id is 1002 or 1003));
            return;
        }
        // Each kind of weather stops one kind of factory.
        var factory = disaster switch
        {
            Disaster.inRain => Ids.foodFactoryID,
            Disaster.inFlash => Ids.equipFactoryID,
            Disaster.inSGS => Ids.drugFactoryID,
            _ => 0,
        };
        // Wind and fog leave factory at 0 and so add no goods.
        var made = MarketSystem.GoodsOf(factory).ToList();
        if (factory > 0 && made.Count > 0) effectGoodsList.Add(chance.Pick(made).ID);
    }
}
