/*
 * Renames one person through a small window. FlashData stores whose data is meant and opens the
 * window with an empty input; the confirm button and finishing the input both lead to OnConfirm,
 * which writes to that same object. Changed is called last, when the name is stored and the window
 * hidden.
 */
namespace Lamplight.Game.People;

/// <summary>Gives somebody another name.</summary>
public sealed class EditNameWin : Script
{
    const int OneWord = -1;

    public Label curName = null!;
    public TextInput input = null!;
    public Button confirmBut = null!, closeBut = null!;

    /// <summary>The name has been changed.</summary>
    public Action? Changed;

    ActorData? actorData;

    protected override void Awake()
    {
        (confirmBut.Click, closeBut.Click, input.Done) = (OnConfirm, OnClose, _ => OnConfirm());
        Get<Widget>()!.Back = OnClose;
    }

    public void FlashData(ActorData actorData)
    {
        this.actorData = actorData;
        Object.Active = true;
        (curName.text, input.text) = (actorData.actorName, "");
    }

    public void OnClose() => Object.Active = false;

    /// <summary>
    /// A refused name leaves the window open and the old name untouched.
    /// </summary>
    public void OnConfirm()
    {
        if (actorData == null || !IsLeagal()) return;
        actorData.actorName = input.text;
        OnClose();
        Changed?.Invoke();
    }

    /// <summary>Saved rosters are written with these signs, so that names can't hold them.</summary>
    bool IsLeagal()
    {
        var before = "";
        if (input.text.Length == 0)
        {
            Notices.ShowLine("字符太少");
            return false;
        }
        if (!GUItool.JudgeInput(input, ref before, OneWord)) return false;
        // Written back into the input because OnConfirm reads the name from there: "a_b[1]" is
        // stored as "a.b.1.".
        input.text = input.text.Replace('_', '.').Replace('[', '.').Replace(']', '.');
        return true;
    }
}
