namespace Lamplight.Game.Tribes;

/// <summary>Something that the player did to a tribe, or let happen.</summary>
public sealed class TribeDeed
{
    public int day, change;
    public string why = ""; // a key
}

/// <summary>How a tribe is just now: at war, in trouble, allied, and in which mood about the player's last answers.</summary>
public sealed class TribeState
{
    public int agreeOrRefuseV; // yes and no in a row, from -5 to 5
    public int warState; // 1 sharpens its knives, 2 licks its wounds
    public int woundedFor; // rounds that it needs for that
    public Disaster curDisaster;
    public int disasterEffV; // rounds that it still lasts
    public int unitedTribe = -1;
    public int lostWars; // against the bunker
    public int quietUntil; // the day until which nobody wants to hear of another war with it
    public List<string> news = []; // the last three, as keys: the player may read them in another language
}

// What it remembers.
public sealed partial class Tribe
{
    const int MostDeeds = 12, MostNews = 3, StrongestOpinion = 5;

    public TribeState state = new();
    public readonly List<TribeDeed> deeds = []; // the oldest first

    public int warState { get => state.warState; set => state.warState = value; }
    public Disaster curDisaster => state.curDisaster;
    public int disasterEffV { get => state.disasterEffV; set => state.disasterEffV = value; }

    /// <summary>Above 0 the player has said yes so many times in a row, below 0 no.</summary>
    public int AgreeOrRefuseV
    {
        get => state.agreeOrRefuseV;
        set => state.agreeOrRefuseV = Math.Clamp(value, -StrongestOpinion, StrongestOpinion);
    }

    public Tribe? unitedTribe => state.unitedTribe < 0 ? null : System.GetTibeByTribeId(state.unitedTribe);

    void Remember(string why, int change)
    {
        var today = (int)TimeSystem.Instance.curDay;
        if (deeds is [.., var last] && last.why == why && last.day == today) last.change += change;
        else deeds.Add(new TribeDeed { day = today, change = change, why = why });
        if (deeds.Count > MostDeeds) deeds.RemoveAt(0);
    }

    /// <summary>The last things that have befallen it, the oldest first. Older games kept whole sentences of one language.</summary>
    public IReadOnlyList<string> GetTribeCurInfo() =>
        state.news.ConvertAll(news => Sentence(news.Split(OwnWords.AndThen))).FindAll(Translator.IsOurs);

    /// <summary>The same to be read, the newest at the top.</summary>
    public string News => GetTribeCurInfo() switch
    {
        [] => Text("tribe_no_news"),
        [var only] => only,
        var news => string.Join('\n', news.Reverse().Select(line => "· " + line)),
    };

    static string Sentence(IEnumerable<string> keys) => string.Concat(keys.Select(Text));

    void SetTribeCurInfo(string[] news)
    {
        var line = string.Join(OwnWords.AndThen, news);
        state.news.RemoveAll(known => known == line); // what happens again is told once, as of now
        state.news.Add(line);
        if (state.news.Count > MostNews) state.news.RemoveAt(0);
    }

    void LoadMemory(int slot)
    {
        state = Json.Read<TribeState>(Stage.Store.Text($"tribeState_{ID}_{slot}")) ?? new TribeState();
        deeds.Clear();
        deeds.AddRange(SavedText.ReadRecords<TribeDeed>(Stage.Store.Text($"tribeDeeds_{ID}_{slot}")));
    }

    void SaveMemory(int slot)
    {
        Stage.Store.Set($"tribeState_{ID}_{slot}", Json.Write(state));
        Stage.Store.Set($"tribeDeeds_{ID}_{slot}", SavedText.Records(deeds));
    }
}
