namespace Lamplight.Game.Battle;

/// <summary>A chest that falls in after a wave. What is in it jumps out and flies to the heroes.</summary>
public sealed class TreasureBox : Script
{
    const float Falls = .55f, Height = 16, OpensAfter = .9f;
    const int MostPieces = 5;

    public static TreasureBox? Drop(BattleFieldManager field, Vector3 place, BattleGrid grid)
    {
        if (Stage.Current.Resources.Make("Battle/TreasureBox")?.Get<TreasureBox>() is not { } chest) return null;
        chest.Object.SetParent(field.ScenceG);
        chest.Position = place + Height * Vector3.UnitY;
        chest.Object.MoveToWorld(place, Falls).Ease(Ease.InQuad).Then(() => chest.Land());
        chest.Run(chest.Spill(field, grid));
        return chest;
    }

    void Land()
    {
        MyTool.SetAudio("boxDrops");
        MyTool.SetVFX(null, VFX.fx_hit_dirty, Position);
        CamContrallor.InstanceOrNull?.ShakeCam();
    }

    IEnumerable<Wait> Spill(BattleFieldManager field, BattleGrid grid)
    {
        yield return Seconds(OpensAfter);
        MyTool.SetAudio("signCreaks");
        foreach (var (id, num) in new[] { (grid.matA, grid.matANum), (grid.matB, grid.matBNum), (grid.matC, grid.matCNum) })
        {
            if (id < 1 || num < 1) continue;
            for (var i = 0; i < Math.Min(num, MostPieces); i++)
            {
                Throw(field, id);
                yield return Seconds(.06f);
            }
            field.CollectItem(id, num);
            BattlePanel.Instance.CollectItem(id, num);
            yield return Seconds(.25f);
        }
    }

    /// <summary>Only to be seen: the whole of it has been booked.</summary>
    void Throw(BattleFieldManager field, int id)
    {
        var piece = new SceneObject("piece", field.ScenceG) { WorldPosition = Position + Vector3.UnitY };
        piece.Add(new Billboard { picture = id.ToString(), size = .7f });
        var top = Position + new Vector3(Chance.Range(-1.6f, 1.6f), Chance.Range(2.2f, 3.4f), 0);
        piece.MoveToWorld(top, .35f).Ease(Ease.OutQuad);
        if (field.heroList is { Count: > 0 } heroes && Chance.Pick(heroes) is { } hero && hero.Exists())
            piece.MoveToWorld(hero.Position + Vector3.UnitY, .4f).After(.4f + Chance.Range(0, .3f)).Ease(Ease.InQuad);
        piece.Destroy(1.1f);
    }
}
