namespace Lamplight.Game.Battle;

/// <summary>Somebody who could come along and wait; whoever does bears the number of his turn.</summary>
public sealed class ReserveFace : Script
{
    public FaceUnit face = null!;
    public SceneObject turn = null!;
    public Label number = null!;

    /// <param name="turn">0: stays at home.</param>
    public void Show(ActorData hero, int turn)
    {
        face.Show(hero.ID);
        (this.turn.Active, number.text) = (turn > 0, turn.ToString());
        Get<Frame>()!.style = turn > 0 ? "card.selected" : "price";
    }
}
