namespace Lamplight.Game.State;

/// <summary>The player, whatever game is loaded.</summary>
public sealed class UserData
{
    public int ID;
    public int curdiamond;
    public int curMisId; // the last main mission whose reward was taken
    public string nickName = "大壮";
    public int periodNum; // games played to the end
}
