namespace Lamplight.Game.Rogues;

/// <summary>What a gang remembers from one game to the next.</summary>
public sealed class GangsData
{
    public int ID;
    public int level;
    public bool isNone; // beaten so badly that it keeps away
    public int attackNum; // raids that the player has beaten; the next one is stronger by each
    public int hateV; // 0 to 100
    public int isNoneDay; // since when
    public string protestActorListStr = ""; // who is owed wages
    public float sinceAction; // seconds since their last idea; below 0 they have to recover first
    public int askedInWeek = -1; // in which they last asked for their fee
    public Tone envoy; // of whoever is on his way to talk, or waits for an answer
    public List<int> atWork = []; // who of them is in the bunker, by their kinds
    public bool isArming; // a raid is on its way
    public int armedLevel, armedTrade = -1; // of workers who march for their wages: how strong, and of which trade
    public int unheard; // how often in a row they have asked for their wages and nobody has answered
    public string robbedMerchant = ""; // who pays for it; nobody where it is their own

    public GangsData() { }
    public GangsData(int index) => ID = index;
}

/// <summary>How a gang speaks to the player: not at all, with its hat in its hands, or without.</summary>
public enum Tone { none, soft, hard }
