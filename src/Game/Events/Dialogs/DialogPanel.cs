namespace Lamplight.Game.Events;

/// <summary>
/// The window in which people talk to the player: one line after another, typed out, with the answers that fit it. Whoever
/// opens it waits until nobody talks any more. Other files of this class hold the buttons, the answers and what is given
/// for them.
/// </summary>
public sealed partial class DialogPanel : PanelBase<DialogPanel>
{
    const float ComesForwardSeconds = 2; // somebody who reports a mission done walks up first
    const float MaskAlpha = .5f;

    public Label content = null!, actorName = null!, actorTitle = null!;
    public Sprite actorIcon = null!, mask = null!, image = null!;
    public Widget box = null!, guard = null!;

    /// <summary>The visitor who speaks and gets the answer; none when a scene or a lesson speaks.</summary>
    public ActorBase? curActor;
    public ChatData? curChat;
    public int curIndex;
    public List<ChatData> chatList = [];
    public bool isGuildChat; // a lesson speaks: the player may have skipped those

    /// <summary>
    /// Listeners who are on a journey carry what they are given, and pay from their own purse: so many of a thing, coins below 0 for a
    /// price. False if they can't. None for talks that concern the bunker.
    /// </summary>
    public Func<int, int, bool>? settleOnTheWay;

    readonly Dictionary<int, string> names = [];
    Routine? opening;

    protected override bool KeepsPace => true;

    protected override void Start() => WireButtons();

    protected override void Update()
    {
        if (curActor.Exists() && curActor.actionState == ActionState.leave) OnExit();
    }

    /// <summary>The lines to be played next. With a visitor all of them are the visitor's.</summary>
    public void SetChatList(List<ChatData> list, bool isGuildChat)
    {
        var lines = list.ToList(); // it may be the window's own list
        if (curActor.Exists())
        {
            foreach (var line in lines) line.actorData = curActor.data;
        }
        chatList.Clear();
        chatList.AddRange(lines);
        this.isGuildChat = isGuildChat;
    }

    public static bool SomebodyTalks => InstanceOrNull is { IsOpen: true };

    /// <summary>Plays these lines.</summary>
    public void FlashData(List<ChatData> lines, bool isGuildChat)
    {
        SetChatList(lines, isGuildChat);
        FlashData();
    }

    /// <summary>Opens on the first line.</summary>
    public override void FlashData()
    {
        if (isGuildChat && Stage.Store.Has(SkipGuild))
        {
            curActor = null; // or he would speak in the next scene
            return;
        }
        skipGuildBut.Active = isGuildChat;
        base.FlashData();
        curIndex = 0;
        opening?.Stop();
        opening = Run(ShowFirst());
    }

    IEnumerable<Wait> ShowFirst()
    {
        if (chatList is [{ misStep: 2 }, ..])
        {
            mask.alpha = 0;
            box.Active = image.Active = false;
            CamContrallor.InstanceOrNull?.SetInitPos(true);
            yield return Seconds(ComesForwardSeconds);
        }
        mask.alpha = MaskAlpha;
        box.Active = true;
        ShowChat();
    }

    void ShowChat()
    {
        typing?.Stop();
        if (curIndex >= chatList.Count)
        {
            OnExit();
            return;
        }
        curChat = chatList[curIndex];
        ShowSpeaker(curChat);
        image.Active = curChat.image is { Length: > 0 };
        image.sprite = "guidance/" + curChat.image;
        ShowButtons(curChat);
        typing = Run(TypeOut(Text(curChat.content)));
        if (SpecialEffects.TryGetValue(curChat.speEff ?? "", out var effect)) effect(this);
    }

    void ShowSpeaker(ChatData line)
    {
        var speaker = new Speaker(line, names);
        (actorIcon.sprite, actorName.text, actorTitle.text) = (speaker.Icon, speaker.Name, speaker.Title);
    }

    public override void OnExit()
    {
        if (!view.Active) return;
        opening?.Stop();
        typing?.Stop();
        Run(KeepTaps());
        (curActor, settleOnTheWay) = (null, null);
        agreed = false;
        curIndex = 0;
        chatList.Clear();
        names.Clear();
        base.OnExit();
        if (!Panels.IsOpen("BattlePanel")) MainUIPanel.InstanceOrNull?.ShowOrHide(true);
    }

    /// <summary>Whoever taps through a talk in a hurry shall not press what lay behind its last line.</summary>
    IEnumerable<Wait> KeepTaps()
    {
        guard.Active = true;
        yield return RealSeconds(.4f);
        guard.Active = SomebodyTalks;
    }

    /// <summary>Who is asked something can't be left standing by closing all windows, and nobody keeps what he owes.</summary>
    public override void CloseWithAll()
    {
        if (chatList is [.., { misStep: HandIn } thanks]) Settle(thanks);
        if (agreed) LetGo();
        else OnExit();
    }
}
