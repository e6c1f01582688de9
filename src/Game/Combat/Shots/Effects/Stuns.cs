/*
 * When a player's shot bursts, monsters within reach that still have HP turn dizzy; shots of the
 * other side stun nobody.
 */
namespace Lamplight.Game.Combat;

/// <summary>Its bang stuns far beyond the blast.</summary>
public sealed class Stuns : ShotPart
{
    public float reach = 20;

    public override bool Burst()
    {
        if (Shot.belongPlayer)
            foreach (Monster monster in Reach.Ball<Monster>(Stage, Position, reach, Reach.Monsters))
                if (monster.HP > 0) monster.OnDizziness(Numbers.GetDizzyV());
        return false;
    }
}
