namespace Lamplight.Game.Tribes;

/// <summary>
/// The badge of a tribe: how it likes us, how strong it is, and what has befallen it. The display holds a row of them, and
/// whoever talks with an envoy sees his. A tap tells the rest.
/// </summary>
public sealed class TribeTopShow : Script
{
    const float Refresh = 2, CountingPace = .04f, NewsStay = 60, Faint = .5f;
    const string Signed = "+0;-0;0";

    /// <summary>In words; each disaster has a picture of its own name.</summary>
    static readonly Dictionary<Disaster, string> Disasters = new()
    {
        [Disaster.inCivilStrife] = "乱", [Disaster.inFamine] = "饥", [Disaster.inPlague] = "瘟", [Disaster.inSGS] = "辐",
    };

    /// <summary>Whose: 0 to 3 the tribes, 4 the gangs.</summary>
    public int index;
    /// <summary>Without news it is hardly there.</summary>
    public bool fades;

    public Sprite tribeIcon = null!, chengedFriendLinss = null!, disasterLabel = null!;
    public Sprite? chengedMilitary;
    public Label? tribeName, military;
    public Label friendliness = null!;
    public Widget mark = null!;

    Tribe? tribe;
    int preMilitary, preFriendlinss;
    float changedAt = float.MinValue;
    Every refresh = new(Refresh);

    protected override void Update()
    {
        if (tribe == null && TribeSystem.InstanceOrNull != null || refresh.Due()) FlashData();
    }

    protected override void OnDestroy() => tribe?.Happened -= OnTribeHappendSomething;

    public void InitByTribeId(int id)
    {
        index = id;
        tribe?.Happened -= OnTribeHappendSomething;
        tribe = null;
        FlashData();
    }

    public void FlashData()
    {
        // Until a game is loaded all tribes stand where they begin; nobody changes his mind by that.
        if (GameInfo.InstanceOrNull is not { isInit: true } || TribeSystem.InstanceOrNull?.GetTibeByTribeId(index) is not { } found) return;
        if (tribe != found) Bind(found);
        Show(found.Friendliness, found.Military, MarkOf(found));
        ShowChange(chengedFriendLinss, found.Friendliness - preFriendlinss);
        if (chengedMilitary != null) ShowChange(chengedMilitary, found.Military - preMilitary);
        if (found.Friendliness != preFriendlinss || found.Military != preMilitary) changedAt = Now;
        if (fades) Get<Widget>()!.alpha = mark.Active || Now - changedAt < NewsStay ? 1 : Faint;
        if (found.Friendliness != preFriendlinss) OnTribeHappendSomething();
        Run(MyTool.JumpNumber(friendliness, preFriendlinss, found.Friendliness, CountingPace, Signed));
        if (military != null) Run(MyTool.JumpNumber(military, preMilitary, found.Military, CountingPace));
        (preMilitary, preFriendlinss) = (found.Military, found.Friendliness);
    }

    void Bind(Tribe found)
    {
        tribe = found;
        tribe.Happened += OnTribeHappendSomething;
        (preMilitary, preFriendlinss) = (found.Military, found.Friendliness);
        // Gangs have no home to look at.
        Get<Widget>()!.Click = found.ID == Tribe.Gangs ? null : () => TribeWin.InstanceOrNull?.FlashData(found);
    }

    void Show(int friends, int arms, (string Picture, string Words)? befallen)
    {
        tribeIcon.sprite = "tribe_" + index;
        tribeName?.text = Text("tribe_" + index);
        (friendliness.text, friendliness.colour) = (friends.ToString(Signed), friends < 0 ? Tones.Amber : Tones.Good);
        if (military != null) (military.text, military.colour) = (arms.ToString(), arms > Tribe.midMilitary ? Colour.White : Tones.Good);
        (disasterLabel.sprite, mark.Active) = (befallen?.Picture ?? "", befallen != null);
        Get<Widget>()!.Tip = () => string.Format(Text("tribe_badge_tip"), Text("tribe_" + index), arms, Tribe.maxMilitary,
            Text(befallen?.Words ?? "tribe_badge_why"));
    }

    /// <summary>What is worst goes first.</summary>
    static (string Picture, string Words)? MarkOf(Tribe tribe) =>
        Disasters.TryGetValue(tribe.curDisaster, out var disaster) ? (tribe.curDisaster.ToString(), disaster)
        : tribe.warState == 2 ? ("brokenShield", "伤")
        : tribe.warState == 1 ? ("attack", "备")
        : tribe.unitedTribe is { } ally ? ("tribe_" + ally.ID, "联")
        : null;

    static void ShowChange(Sprite arrow, int change) => (arrow.Active, arrow.sprite) = (change != 0, change > 0 ? "up" : "down");

    public void OnTribeHappendSomething()
    {
        Object.Scale = Vector3.One;
        Object.ShakeScale(.8f, .3f);
    }
}
