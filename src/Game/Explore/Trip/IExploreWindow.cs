namespace Lamplight.Game.Explore;

/// <summary>A window of the expedition screen. Only one of them is open at a time.</summary>
public interface IExploreWindow
{
    void HideOrShow(bool isShow);
}

/// <summary>One that is about a place of the region, such as what lies there or who stands guard.</summary>
public interface IAreaWindow : IExploreWindow
{
    void FlashData(AreaUIUnit area);
}
