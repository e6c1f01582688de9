namespace Lamplight.Game.People;

/// <summary>Whoever gets tired at work and can be put back on their feet: a person, or a whole team.</summary>
public interface ITires
{
    float Stamina { get; }
    int MostStamina { get; }
    void Rest(int gain);
}
