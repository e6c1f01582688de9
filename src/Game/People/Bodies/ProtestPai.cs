namespace Lamplight.Game.People;

/// <summary>A placard with a slogan, about wages or about a fight.</summary>
public sealed class ProtestPai : Script
{
    static readonly string[] AboutWages =
    [
        "还钱", "血汗钱", "黑心老板", "抗议", "sign_mum", "sign_potatoes", "sign_iou", "sign_sign", "sign_soup", "sign_lamp",
        "sign_hole", "sign_back", "sign_room", "sign_week", "sign_ruder", "sign_polite", "sign_count", "sign_shoes",
    ];
    static readonly string[] AboutFights =
    [
        "神龙护体", "敢死队", "无敌战队", "死战", "sign_supper", "sign_face", "sign_fishing", "sign_helmet", "sign_hammers", "sign_first",
    ];

    static readonly Vector2 Board = new(1.4f, .7f);

    public Text3D preotestStr = null!;

    /// <summary>No two placards are alike.</summary>
    public void FlashData(int type)
    {
        var taken = Stage.Objects.Every<ProtestPai>().Select(other => other.preotestStr.text).ToHashSet();
        var left = (type == 0 ? AboutWages : AboutFights).Select(key => Text(key)).Where(slogan => !taken.Contains(slogan)).ToList();
        preotestStr.text = left.Count > 0 ? Chance.Pick(left) : "";
        Object.Scale = new Vector3(Chance.Range(1.2f, 1.5f));
        Object.Angles = new Vector3(0, 0, Chance.Range(-12f, 12));
    }

    /// <summary>Words lie over everything else of the world, so those behind another placard have to go by themselves.</summary>
    protected override void LateUpdate() => preotestStr.Enabled = !Stage.Shown.Of<Text3D>().Any(IsCoveredBy);

    bool IsCoveredBy(Drawn other)
    {
        var apart = preotestStr.Object.WorldPosition - other.Object.WorldPosition;
        return apart.Z > 0 && MathF.Abs(apart.X) < Board.X && MathF.Abs(apart.Y) < Board.Y && other.Object.Parent?.Get<ProtestPai>() != null;
    }
}
