/*
 * Confirming hands over to StarGamePanel and leaves this window open, while the cancel button or
 * the way back only hides it.
 */
namespace Lamplight.Game.Flow;

/// <summary>Says what a new game costs.</summary>
public sealed class NewGameWarringWin : Script
{
    public Button newGameBut = null!, cancelBut = null!;

    protected override void Awake()
    {
        newGameBut.Click = () => StarGamePanel.Instance.OnDoNewGame();
        cancelBut.Click = Get<Widget>()!.Back = OnExit;
    }

    public void OnExit() => Object.Active = false;
}
