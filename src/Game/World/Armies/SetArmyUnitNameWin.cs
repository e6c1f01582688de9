/*
 * Asks for an army's name and answers through one of two callbacks: confirmed with the trimmed
 * name, or cancelled when the window is left.
 */
namespace Lamplight.Game.World;

/// <summary>What shall the new army be called? With the answer it leaves.</summary>
public sealed class SetArmyUnitNameWin : PanelBase<SetArmyUnitNameWin>
{
    const int ShortestName = 2;

    public TextInput nameInput = null!;
    public Button confirmBut = null!;

    Action<string>? confirmed;
    Action? cancelled;

    protected override void Start()
    {
        confirmBut.Click = OnConfirm;
        nameInput.Done = _ => OnConfirm();
        confirmBut.Enabled = () => nameInput.text.Trim().Length >= ShortestName;
        confirmBut.Why = () => Text(Notices.inputIsError);
    }

    public void FlashData(Action<string> confirmed, Action cancelled)
    {
        (this.confirmed, this.cancelled) = (confirmed, cancelled);
        nameInput.text = FirstFreeName();
        FlashData();
    }

    /// <summary>
    /// Without a map the comparison gives null, not true, so number 1 is taken.
    /// </summary>
    static string FirstFreeName() => Enumerable.Range(1, 1000).Select(number => string.Format(Text("军团"), number))
        .First(name => WorldScenceManager.InstanceOrNull?.worldArmyDataList.Exists(army => army.Name == name) != true);

    void OnConfirm()
    {
        // The text field's Done calls this too, past the button, so the length of the name is
        // checked here again.
        if (!IsOpen || !confirmBut.CanBeUsed) return;
        // Not OnExit, which would call cancelled as well.
        HideOrShow(false);
        confirmed?.Invoke(nameInput.text.Trim());
    }

    public override void OnExit()
    {
        HideOrShow(false);
        cancelled?.Invoke();
    }
}
