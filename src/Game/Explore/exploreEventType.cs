/*
 * Numbers what can befall a party; ExploretionUnit builds text keys from these numbers, so rob
 * reads "exploreEvent_21".
 */
namespace Lamplight.Game.Explore;

/// <summary>What can happen on an expedition.</summary>
public enum exploreEventType
{
    none = -1, random, get, lost, worldView, areaInfo, box, plots, beg = 10, expedition, scatteredDeal, deal = 20,
    rob, game, mission, assisting, pepleAskforHelp = 60, tellFindHold, pepleRob = 70, robAFExplore, rock = 100,
    hideArea, outputObj, bomb,
}
