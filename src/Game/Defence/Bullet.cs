namespace Lamplight.Game.Defence;

/// <summary>A shot on its way.</summary>
public partial class Bullet : Script
{
    public float attack;
    public float subSpeed; // by how much it slows down whom it hits, from 0 to 1
    public bool belongPlayer;
    public Weapon? weapon; // that fired it

    /// <summary>Arms it for a flight.</summary>
    public virtual void FlashData(float attack, Weapon weapon) => (this.attack, this.weapon) = (attack, weapon);

    public void Dodestroy() => Object.Destroy();
}
