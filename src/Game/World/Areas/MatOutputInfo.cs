namespace Lamplight.Game.World;

/// <summary>What an area yields of one thing, and what that is worth today.</summary>
public sealed class MatOutputInfo : Script
{
    public Sprite matIcon = null!;
    public Label matName = null!, outputPreDay = null!, lastNum = null!, price = null!;
    public Widget worth = null!;

    /// <param name="note">How much is left of it, or how sure it is.</param>
    public void FlashData(int id, string output, string note)
    {
        (matIcon.sprite, matName.text, outputPreDay.text, lastNum.text) = (id.ToString(), GUItool.NameOf(id), output, note);
        worth.Active = MarketSystem.InstanceOrNull != null && GameInfo.Instance.matDefData.ContainsKey(id);
        if (worth.Active) price.text = $"{MarketSystem.GetObjCurPrice(id)} {MarketSystem.Instance.GetPriceChange(id)}";
        worth.At = new Vector2(output.Length > 0 ? 94 : 4, -4);
        Get<Frame>()!.Click = () => ItemInfoWin.InstanceOrNull?.FlashDataById(id);
    }
}
