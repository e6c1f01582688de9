namespace Lamplight.Game.Defence;

/// <summary>
/// How the attackers of one fight differ from what their tables say: how hard they hit and how much they bear, how fast they
/// walk, how close together they come. 1 is no difference. The workshop orders such fights.
/// </summary>
public sealed record RaidToOrder(float Strength, float Pace, float Density)
{
    internal void Prepare(Monster monster)
    {
        var own = monster.data;
        (own.baseHp, own.stepHp) = (Stronger(own.baseHp), Stronger(own.stepHp));
        (own.baseAttack, own.stepAttack) = (Stronger(own.baseAttack), Stronger(own.stepAttack));
        own.speed = (int)(Pace * own.speed);
        monster.SetMaxSpeed(.01f * own.speed);
    }

    int Stronger(int value) => (int)MathF.Ceiling(Strength * value);
}
