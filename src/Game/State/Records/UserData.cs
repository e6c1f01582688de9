namespace Lamplight.Game.State;

/// <summary>The player, whatever game is loaded.</summary>
public sealed class UserData
{
    public const string DefaultName = "大壮";
    public const string Key = "userKey";

    public int ID;
    public int curdiamond;
    public int curMisId; // the last main mission whose reward was taken
    public string nickName = DefaultName;
    public int periodNum; // which Ember this game builds, counted from 0: each is larger than the one before
    public int raidsLost; // and not made up for since: whoever goes back a week, or to the last save, has still lost

    /// <summary>Who keeps the offered name has it in every language.</summary>
    public static string NameOf(string? nickName) => nickName is null or "" or DefaultName ? Text(DefaultName) : nickName;

    /// <summary>None where nobody has played yet, or where the record can't be read.</summary>
    public static UserData? Load(Store store) => Json.Read<UserData>(store.Text(Key));

    public void Save(Store store) => store.Set(Key, Json.Write(this));
}
