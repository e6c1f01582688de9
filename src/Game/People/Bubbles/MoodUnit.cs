namespace Lamplight.Game.People;

/// <summary>
/// A bubble over somebody's head, or over a room that asks for a repair: words, a mood, the goods that a customer wants,
/// or what a visitor has come for. The last two can be tapped.
/// </summary>
public sealed class MoodUnit : Bubble
{
    const float OverHead = 1, WithoutHead = 3.2f;
    const float OfMark = .7f; // a mood that nobody has to tap shouldn't hide the room's name
    const float OfWords = .78f; // nor should small talk hide the turret
    const float UnderFinger = 45;
    static readonly Vector2 Padding = new(34, 22), LeastTalk = new(60, 44);

    public string str = "";
    public Mood mood;
    public ActorBase? actor;
    public SceneObject? building; // in place of a person
    public Vector3 moodOffset;
    public bool isRigtSide; // the copy at the edge of the screen
    public MoodUnit? parentMood; // which it copies
    public int showItem = -1;

    public Label chat = null!, badge = null!;
    public Widget chatBG = null!, picture = null!;
    public Sprite itemBG = null!, itemIcon = null!, moodIcon = null!;

    /// <summary>The store covers the order, it covers an order of many, or it doesn't.</summary>
    public Colour dealColr = new(0.6f, 1, 0.6f), dealBColr = new(0.94f, 0.7f, 0.28f), noDealColor = new(1, 1, 1);

    Every second = new(1), reminder = new(8);

    public override Vector2 Room => Speaks ? Talk.size : picture.size;

    public override float Scale => Speaks ? OfWords : Widget.Click != null ? 1 : OfMark;

    public override bool Floats => !isRigtSide;

    /// <summary>It holds words, no picture.</summary>
    public bool Speaks => chatBG.Active;

    Widget Talk => chatBG.Object.Find("plate")!.Get<Widget>()!;

    public override Vector3? Anchor
    {
        get
        {
            if (!actor.Exists()) return building.Exists() ? building.WorldPosition + new Vector3(0, 2.5f, 0) + moodOffset : null;
            if (actor.inClimb || !actor.show) return null;
            return moodOffset + (actor.moodPosT.Exists()
                ? actor.moodPosT.WorldPosition + new Vector3(0, OverHead * Scale, 0)
                : actor.Position + new Vector3(0, WithoutHead, 0));
        }
    }

    /// <summary>The number of a thing shows the thing, other words are said, and no words show the mood.</summary>
    public void ShowMood(string str, Mood mood)
    {
        (this.str, this.mood) = (str, mood);
        if (int.TryParse(str, out var item)) ShowItem(item);
        else if (str.Length > 0) Say(OwnWords.Of(str, actor, actor?.TimesSaid(str) ?? 0));
        else ShowMood(mood);
    }

    /// <summary>What a visitor has come for.</summary>
    public void ShowMood(EventData eventData)
    {
        mood = eventData.type switch
        {
            infoType.wasteGas => Mood.wasteGas,
            infoType.upgrade => Mood.upgrade,
            _ => Mood.waitForEvent,
        };
        ShowMood(mood);
        LetTap(true);
    }

    /// <summary>Who it is, for the line of those who wait.</summary>
    public void ShowFace(int id)
    {
        moodIcon.sprite = "actor/" + ActorData.KindOf(id);
        (moodIcon.size, picture.Object.Scale) = (new Vector2(40), new Vector3(1.5f));
    }

    public void ShowMood(Mood mood)
    {
        Show(moodIcon);
        moodIcon.sprite = mood.ToString();
        FlashIsCanDeal();
    }

    void ShowItem(int item)
    {
        Show(itemIcon);
        (showItem, itemIcon.sprite) = (item, str);
        var pieces = actor?.curOrder?.num ?? 1;
        badge.Active = pieces > 1 && !isRigtSide;
        badge.text = "x" + pieces;
        LetTap(true);
        FlashIsCanDeal();
    }

    /// <summary>The plate fits the words, in either language; the tail stays over the speaker.</summary>
    void Say(string words)
    {
        Show(null);
        chat.text = words;
        Talk.size = Vector2.Max(chat.TextSize + Padding, LeastTalk);
    }

    void Show(Sprite? icon)
    {
        showItem = -1;
        LetTap(false);
        (chatBG.Active, picture.Active) = (icon == null, icon != null);
        (itemIcon.Active, moodIcon.Active, badge.Active) = (icon == itemIcon, icon == moodIcon, false);
        itemBG.colour = noDealColor;
    }

    void LetTap(bool isOn) => Widget.Click = isOn ? OnClick : null;

    /// <summary>Where the finger shows a room full of customers, a click right under it means the room.</summary>
    public void OnClick()
    {
        if (GameBeginFlow.InstanceOrNull?.ShownAt(Stage.Input.Pointer, UnderFinger)?.Get<BuildingClick>() is { } room)
            UICameraManager.InstanceOrNull?.OnClick(room);
        else if (actor.Exists()) actor.InteractMood();
    }

    /// <summary>Shows by its colour whether the store holds what is ordered; goes when its time is over.</summary>
    public void FlashIsCanDeal()
    {
        if (showItem > 0)
        {
            var pieces = Math.Max(1, actor?.curOrder?.num ?? 1);
            var hasAll = GameInfo.Instance.GetObjStoredNum(showItem) >= pieces;
            itemBG.colour = !hasAll ? noDealColor : pieces > 1 ? dealBColr : dealColr;
            if (actor.Exists() && actor.actionState != ActionState.waitForOrder) DoDestry();
        }
        if (mood == Mood.upgrade && actor.Exists() && !actor.CanLearn) DoDestry();
    }

    protected override void Update()
    {
        if (!isRigtSide && !actor.Exists() && !building.Exists() || isRigtSide && !parentMood.Exists()) DoDestry();
        else if (actor.Exists() && actor.moodUnit == this && actor.IsMoodOver) actor.ClearMood();
        else if (second.Due()) FlashIsCanDeal();
        if (isRigtSide && reminder.Due()) Object.ShakeScale(.5f, .4f); // somebody is still waiting for an answer
        if (mood is Mood.point or Mood.repair) moodIcon.Object.Angles = new Vector3(0, 0, 12 * MathF.Sin(10 * Now));
    }
}
