/*
 * Shows a game's name, its text and the ante on closed doors, and holds the routine until the
 * button is clicked. The click only sets isOpened; Open looks at it once a frame, then slides the
 * doors apart and switches the object off.
 */
namespace Lamplight.Game.Explore;

/// <summary>Two doors before the table. They say what is played; whoever lays the first chip opens them.</summary>
public sealed class TableDoors : Script
{
    const float Closed = 480, Opened = 1500, Dark = .7f;

    public Widget upDoor = null!, downDoor = null!;
    public Sprite gameIcon = null!, shade = null!;
    public Label gameName = null!, gameInfo = null!;
    public Button beginGameBut = null!;
    public Chip beginStake = null!;

    bool isOpened;

    protected override void Awake() => beginGameBut.Click = () => isOpened = true;

    /// <summary>
    /// Clears isOpened first, so that a click from an earlier showing doesn't open the doors at
    /// once.
    /// </summary>
    public IEnumerable<Wait> Open(int game, int ante)
    {
        (Object.Active, isOpened, shade.alpha) = (true, false, Dark);
        (upDoor.At, downDoor.At) = (new(0, Closed), new(0, -Closed));
        (gameIcon.sprite, gameName.text, gameInfo.text) = ($"miniGame/miniGame_{game}", Text($"miniGame_{game}"), Text($"miniGameInfo_{game}"));
        beginStake.texture.sprite = game == ExploreMiniGamePanel.Revolver ? "miniGame/chip3" : "miniGame/chip0";
        beginStake.FlashData(ante);
        while (!isOpened) yield return NextFrame;
        MyTool.SetAudio(Audio.openMiniGameOpen);
        upDoor.MoveTo(new(0, Opened), .8f).Ease(Ease.InQuad);
        downDoor.MoveTo(new(0, -Opened), .8f).Ease(Ease.InQuad);
        shade.FadeTo(0, .8f);
        // As long as the moves and the fade above; a shorter wait would hide the doors on their
        // way.
        yield return Seconds(.8f);
        Object.Active = false;
    }
}
