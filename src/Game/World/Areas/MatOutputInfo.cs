namespace Lamplight.Game.World;

/// <summary>What an area yields of one thing.</summary>
public sealed class MatOutputInfo : Script
{
    public Sprite matIcon = null!;
    public Label matName = null!, outputPreDay = null!, lastNum = null!;

    /// <param name="note">How much is left of it, or how sure it is.</param>
    public void FlashData(int id, string output, string note)
    {
        (matIcon.sprite, matName.text, outputPreDay.text, lastNum.text) = (id.ToString(), GUItool.NameOf(id), output, note);
        Get<Frame>()!.Click = () => ItemInfoWin.InstanceOrNull?.FlashDataById(id);
    }
}
