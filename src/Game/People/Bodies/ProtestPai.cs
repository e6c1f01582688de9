namespace Lamplight.Game.People;

/// <summary>A placard with a slogan, about wages or about a fight.</summary>
public sealed class ProtestPai : Script
{
    static readonly string[] AboutWages = ["还钱", "血汗钱", "黑心老板", "抗议"];
    static readonly string[] AboutFights = ["神龙护体", "敢死队", "无敌战队", "死战"];

    public Text3D preotestStr = null!;

    /// <summary>No two placards are alike.</summary>
    public void FlashData(int type)
    {
        preotestStr.text = Text(Chance.Pick(type == 0 ? AboutWages : AboutFights));
        Object.Scale = new Vector3(Chance.Range(0.9f, 1.2f));
        Object.Angles = new Vector3(0, 0, Chance.Range(-12f, 12));
    }
}
