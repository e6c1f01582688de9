/*
 * Fills two tables of ways to the living area, which the list of parts in Ways pairs with a kept
 * game each: YoungStreet with the usual one, OnTheStreet with week 12. Take looks a name up there
 * and runs its action. Nothing touches the game before that, since Street and the singletons are
 * read inside the lambdas, so the tables can be built while no game is loaded.
 */
namespace Lamplight.Game.Platform;

// The living area above ground, as it grows, and in all weathers.
public static partial class Ways
{
    static Vector3 Street => Home.liveArea!.Position;

    static Dictionary<string, Action> YoungStreet => new()
    {
        ["street-week-4"] = () => ComeNear(Street),
        ["street-begun"] = () =>
        {
            // The rate has to be in the data before Show is given them.
            Home.liveArea!.data.buildingRate = 17;
            Home.liveArea.street.Show(Home.liveArea.data);
            ComeNear(Street);
        },
    };

    static Dictionary<string, Action> OnTheStreet => new()
    {
        ["street-week-12"] = () => ComeNear(Street),
        ["street-open"] = () =>
        {
            ComeNear(Street);
            MainUIPanel.Instance.liveAreaMood!.ShowOrHideDetail(true);
        },
        ["street-rain"] = () => InWeather(Disaster.inRain),
        ["street-storm"] = () => InWeather(Disaster.inFlash),
        ["street-sand"] = () => InWeather(Disaster.inSGS),
        ["street-gale"] = () => InWeather(Disaster.inWind),
        ["street-fog"] = () => InWeather(Disaster.inFog),
        ["street-drought"] = () => InWeather(Disaster.inDry),
        ["street-houses"] = () => LiveAreaPanel.Instance.FlashData(0),
        ["street-wishes"] = () => LiveAreaPanel.Instance.FlashData(1),
        ["street-exchange"] = () => LiveAreaPanel.Instance.FlashData(2),
        ["street-games"] = () => LiveAreaPanel.Instance.FlashData(3),
        ["LiveAreaPanel"] = () => LiveAreaPanel.Instance.FlashData(0),
        ["LiveAreaMisWin"] = () => LiveAreaPanel.Instance.FlashData(1),
        ["LiveDealWin"] = () => LiveAreaPanel.Instance.FlashData(2),
        ["LiveAraaEventWin"] = () => LiveAreaPanel.Instance.FlashData(3),
    };

    static void InWeather(Disaster weather)
    {
        SetWeather(weather);
        ComeNear(Street);
    }
}
