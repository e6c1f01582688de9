namespace Lamplight.Game.Common;

/// <summary>"Are you sure?" While it asks, the game all but stands still; however it is closed, the game goes on as before.</summary>
public sealed class WarringWin : Script
{
    const float Pace = .01f;

    public SceneObject view = null!;
    public Label content = null!;
    public Sprite sign = null!;
    public Button confirmBut = null!, closeBut = null!;

    Action? confirm;
    Script? asker;

    public bool IsOpen => view.Active;

    /// <summary>Asks a question, as a key or as a finished sentence; yes calls <paramref name="onConfirm"/>.</summary>
    public void FlashData(string str, Action onConfirm) => Ask(str, onConfirm, onConfirm.Target as Script);

    /// <summary>The same for an answer that needs to know what it was about.</summary>
    public void FlashData<T>(string str, Action<T> onConfirm, T obj) => Ask(str, () => onConfirm(obj), onConfirm.Target as Script);

    /// <summary>Asks before pure water is spent.</summary>
    /// <param name="deed">What on, in the words of the button that was pressed.</param>
    public void AskForWater(int water, Action onConfirm, string deed = "", Script? asker = null)
    {
        Ask($"{Text(deed)}\n{string.Format(Text("确定使用纯净水x"), water)}".Trim(), onConfirm, asker ?? onConfirm.Target as Script);
        sign.sprite = $"{Ids.diamondID}";
    }

    public void OnConfirm()
    {
        // Who asked may be gone by now.
        var answer = asker == null || asker.Exists() ? confirm : null;
        // First closed: the answer may ask the next question.
        OnClose();
        answer?.Invoke();
    }

    public void OnClose()
    {
        if (!view.Active) return;
        confirm = null;
        Stage.FadingWidgets.Hide(view, .12f);
        Clock.Scale = UICameraManager.PaceBehindPanels;
    }

    protected override void Awake()
    {
        (confirmBut.Click, closeBut.Click) = (OnConfirm, OnClose);
        view.Get<Widget>()!.Back = OnClose;
    }

    protected override void OnDisable() => OnClose();

    /// <summary>Once the asker is gone, a yes changes nothing.</summary>
    void Ask(string str, Action onConfirm, Script? asker)
    {
        (content.text, sign.sprite, confirm, this.asker) = (Text(str), "warning", onConfirm, asker);
        view.Active = true;
        Clock.Scale = Pace;
    }
}
