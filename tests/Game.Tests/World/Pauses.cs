namespace Lamplight.Game.Tests.World;

/// <summary>The player closes the game and comes back to it.</summary>
static class Pauses
{
    /// <summary>Saves, and goes on in a new game with what was saved; the old one is over.</summary>
    public static Play SaveAndLoad(this Play play)
    {
        ArchiveInfo.Instance.SaveCurArchive(ArchiveInfo.Running);
        return play.Reopen(ArchiveInfo.Running);
    }

    /// <summary>The same without saving first.</summary>
    public static Play Reopen(this Play play, int slot)
    {
        var next = Play.InBunker(play.Stage.Store, slot);
        play.Dispose();
        next.Stage.Enter();
        return next;
    }
}
