namespace Lamplight.Game.Platform;

/// <summary>The workshop's console: changes the running game on the spot. Only who starts the game with --workshop sees it.</summary>
public sealed partial class GameContrallerWin : Script
{
    public Toggle upOrDown = null!;
    /// <summary>For the rooms 100 to 110.</summary>
    public List<Button> rooms = [];
    public Button addCoin = null!, addSc = null!, addBullet = null!, addSoldier = null!, addObj = null!, addDay = null!, subDay = null!;
    public Button zombieFlood = null!, tribeBattle = null!, payBattle = null!, monBattle = null!, close = null!;
    public TextInput objIDInput = null!, monAIDInput = null!, monANumInput = null!, monBIDInput = null!, monBNumInput = null!, monCIDInput = null!, monCNumInput = null!;
}
