namespace Lamplight.Game.Hud;

/// <summary>The board by the door: who is in, who is out, and what is left on the shelves. One of its lists is open at a time.</summary>
public sealed partial class TopUnitWin : Script
{
    public List<TopUnitTitle> topUnitTitleList = [];
}
