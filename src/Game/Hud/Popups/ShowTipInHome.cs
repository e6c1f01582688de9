namespace Lamplight.Game.Hud;

/// <summary>
/// Short announcements over the bunker: something was built, somebody has joined, something was won or opened.
/// They come by message, one after another, and go by themselves.
/// </summary>
public sealed class ShowTipInHome : Script
{
    const float Cards = 160; // the large ones, under the notices
    const float LineHeight = 100, GainHeight = 270;

    /// <summary>Over a talk and its button; news pile up from here to where warnings begin.</summary>
    float Foot => Stage.Screen.Breadth >= 1 ? -340 : -430;

    readonly List<HomePopup> gains = [], lines = [];
    HomePopup? building;

    protected override void Start()
    {
        var messages = Stage.Messages;
        messages.Listen<SceneObject>(Notices.showUpgradeBuildingTip, this, ShowHeroOrBuildingTip);
        messages.Listen<int, int>(Notices.showGetObjTip, this, ShowGetObjTip);
        messages.Listen<string>(Notices.showTip, this, ShowStrTip);
        messages.Listen<string, int, bool>(Notices.showUnLockTip, this, ShowUnLockOrActive);
        messages.Listen<string>(Notices.showActiveGMTip, this, ShowActiveGM);
    }

    void ShowHeroOrBuildingTip(SceneObject thing)
    {
        if (thing.Get<Building>() is not { } room)
        {
            Make<ShowTipForHero>()?.FlashData(thing);
            return;
        }
        if (building.Exists()) building.Object.Destroy();
        var popup = Make<ShowTipForBuilding>();
        popup?.FlashData(room);
        building = popup;
    }

    void ShowGetObjTip(int objId, int num)
    {
        if (Make<ShowTipForGetObj>() is { } popup) popup.FlashData(objId, num, QueueUp(popup, gains, GainHeight));
    }

    /// <summary>Three crews that finish together are one piece of news, and what the feed says isn't said twice.</summary>
    void ShowStrTip(string text)
    {
        if (InfoTipManager.InstanceOrNull?.Says(text) == true) return;
        var isComing = lines.OfType<ShowTipForUnlockAndActive>().Any(line => line.Exists() && line.Waits && line.tipLabel.text == text);
        if (!isComing) ShowUnLockOrActive(text, -1, false);
    }

    void ShowUnLockOrActive(string text, int id, bool isObj)
    {
        if (Make<ShowTipForUnlockAndActive>() is { } popup) popup.FlashData(text, id, isObj, QueueUp(popup, lines, LineHeight));
    }

    /// <summary>Those of a kind appear one after another, and each pushes up whatever stands there.</summary>
    /// <returns>How many of its kind are before it.</returns>
    int QueueUp(HomePopup popup, List<HomePopup> queue, float height)
    {
        queue.RemoveAll(earlier => !earlier.Exists());
        popup.Object.Position = new(0, Foot + height / 2, 0);
        popup.Appears = () =>
        {
            foreach (var other in gains.Concat(lines))
                if (other != popup && other.Exists()) other.RiseBy(height);
        };
        queue.Add(popup);
        return queue.Count - 1;
    }

    void ShowActiveGM(string module) => Make<ShowTipForActiveGM>()?.FlashData(module);

    T? Make<T>() where T : HomePopup
    {
        var popup = Stage.Resources.Make("Hud/Popups/" + typeof(T).Name, Object)?.Get<T>();
        if (popup != null) popup.Object.Position = new(0, Cards, 0);
        return popup;
    }
}
