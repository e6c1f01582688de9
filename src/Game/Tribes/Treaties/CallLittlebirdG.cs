/*
 * Plays a phone call as one coroutine: the rings, then a dialogue, then perhaps an order.
 * FlashData starts it, and Call hides the other panels, animates the radio and hands the chat list
 * to the shared DialogPanel. While that is open, Call watches for the line that carries the
 * promise. Only if it was seen does TribeEnvoy schedule the informant's visit with the fee.
 */
namespace Lamplight.Game.Tribes;

/// <summary>
/// The call to the informant, who arranges a right of way with people who don't like the bunker. Three rings, a few words, and
/// some time later he stands at the gate with the paper and wants his fee.
/// </summary>
public sealed class CallLittlebirdG : PanelBase<CallLittlebirdG>
{
    const int Rings = 3, FeeBase = 3000, FeeStep = 50;
    const string Promised = "signAreaAgree";
    const float DaysToArrange = .3f;

    static readonly string[] beginChatList =
    [
        "最近很忙，没特别的事情不要找我！", "你好，现在势力生意不好做，收费会提高一些。具体什么事情。", "呵呵，好久没收到你的信息了，说吧，遇到什么棘手的事情？",
    ];

    public SceneObject callRadioObj = null!, raidomes = null!;
    public Sprite circle = null!, face = null!;

    /// <summary>
    /// Grows with research: level 4 gives 4 * 50 + 3000 = 3200.
    /// </summary>
    public static int Fee => GameInfo.Instance.ResearchLevel * FeeStep + FeeBase;

    protected override void Start() => face.sprite = "actor/" + Ids.wellInfoActorID;

    public void FlashData(Tribe tribe, int area) => Run(Call(tribe, area));

    IEnumerable<Wait> Call(Tribe tribe, int area)
    {
        UICameraManager.InstanceOrNull?.HidePanels();
        HideOrShow(true);
        for (var ring = 0; ring < Rings; ring++)
        {
            MyTool.SetAudio(Audio.radio);
            callRadioObj.ShakeScale(.3f, .3f);
            (circle.alpha, circle.Object.Scale) = (1, new Vector3(.3f));
            circle.Object.ScaleTo(2, .5f);
            circle.FadeTo(0, .5f);
            // On at 0 and 2, off at 1 and 3, so the lights end dark; with the pause below a ring
            // lasts about 1.2 seconds.
            for (var blink = 0; blink < 4; blink++)
            {
                raidomes.Active = blink % 2 == 0;
                yield return Seconds(.1f);
            }
            yield return Seconds(.8f);
        }
        HideOrShow(false);
        var dialog = DialogPanel.Instance;
        dialog.SetChatList(GetChilenChatList(), false);
        dialog.FlashData();
        var isPromised = false;
        // The promise shows only while its line is the current one, so it is looked for every
        // frame and kept once seen. Closing the dialogue at that line still counts as an order.
        while (dialog.IsOpen)
        {
            isPromised |= dialog.curChat?.speEff == Promised;
            yield return NextFrame;
        }
        if (isPromised) TribeEnvoy.SendInformant(tribe, area, Fee, DaysToArrange);
    }

    List<ChatData> GetChilenChatList() =>
    [
        Says(0, Chance.Pick(beginChatList), ("有办法搞定这个地块自由出入的协议么？", 1), ("没事，问候一下！", 2)),
        Says(1, "你知道的，做这些事情需要上下打点的，费用不低的！你确定需要么。", ("是的，你安心帮我办好，费用不是问题。", 3), ("算了，我再考虑下！", 4)),
        Says(2, "很忙的。没事就挂了！", ("其实是想弄一个这个地块的出入协议！", 3), ("好的，以后再找你！", 4)),
        Says(3, Text("没有问题，到时会把协议直接送过来， 记得准备好费用。费用大概是氧气罐x") + Fee + ".", ("好的。", -1), ("赶紧去做", -1), Promised),
        Says(4, " 我很快的，留意我过来的消息。 再见！", ("", -1), ("", -1)),
    ];

    static ChatData Says(int id, string words, (string Words, int Next) yes, (string Words, int Next) no, string effect = "") =>
        new(Ids.wellInfoActorID, words, yes.Words, no.Words, yes.Next, no.Next, id, effect);
}
