namespace Lamplight.Game.Tutorial;

/// <summary>
/// Explains something the first time it happens: a few words from somebody who knows, while the game goes on. What is said
/// stands in the table guidDefData.
/// </summary>
public sealed class GuidPanel : PanelBase<GuidPanel>
{
    public Sprite actorIcon = null!, image = null!;
    public Label actorName = null!, content = null!;
    public Button nextBut = null!;

    SceneObject? arrowedObj; // what the finger points at
    GuidData? entry;
    int windows; // of those that were open when the words came up, so many still are

    protected override void Start() => nextBut.Click = OnNext;

    /// <summary>While somebody else talks, nothing is shown; its moment comes again.</summary>
    public void FlashData(GuidData curGuid)
    {
        if (entry != null || DialogPanel.SomebodyTalks || HomeFieldManager.IsLanding) return;
        windows = Panels.OverGame;
        Show(curGuid);
        HideOrShow(true);
    }

    void Show(GuidData guide)
    {
        entry = guide;
        Guides.Instance.MarkSeen(guide.ID);
        var speaker = new Speaker(new ChatData(guide.actorId, guide.content, guide.image, guide.ID), []);
        (actorIcon.sprite, actorName.text, content.key) = (speaker.Icon, speaker.Name, guide.content);
        image.Active = guide.image.Length > 0;
        image.sprite = "guidance/" + guide.image;
        if (guide.camMoveToBuidId > 99 && HomeFieldManager.InstanceOrNull?.GetBuildingByID(guide.camMoveToBuidId) is { } room)
            CamContrallor.Instance.SliderToBuildingPos(room, true);
        arrowedObj = guide.pointObj.Length > 0 ? Stage.Objects.Find(guide.pointObj) : null;
        if (arrowedObj.Exists()) GameBeginFlow.InstanceOrNull?.ShowFingerForObj(arrowedObj, hold: true);
    }

    /// <summary>
    /// The words wait while somebody else talks or a new window lies over them. Whoever asked for work has his answer, and
    /// what is said about him is over.
    /// </summary>
    protected override void Update()
    {
        if (entry == null) return;
        if (arrowedObj.Exists() && Stage.Input.WasPressed && GameBeginFlow.InstanceOrNull?.ShownAt(Stage.Input.Pointer) == arrowedObj)
        {
            OnExit(); // nothing more to say
            return;
        }
        windows = Math.Min(windows, Panels.OverGame);
        if (entry.guidType == (int)GuidType.askforJoy && !AskJobWin.Applicants().Any()) OnExit();
        else HideOrShow(!DialogPanel.SomebodyTalks && Panels.OverGame <= windows);
    }

    void OnNext()
    {
        if (entry is { nextId: 1 } && GameInfo.Instance.guidDefData.TryGetValue(entry.ID + 1, out var next)) Show(next);
        else OnExit();
    }

    /// <summary>The game hasn't stopped for it and goes on as it was.</summary>
    public override void OnExit()
    {
        (entry, arrowedObj) = (null, null);
        HideOrShow(false);
    }

    public override void CloseWithAll() => OnExit();
}
