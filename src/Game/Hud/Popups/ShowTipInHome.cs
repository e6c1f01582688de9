namespace Lamplight.Game.Hud;

/// <summary>
/// Short announcements over the bunker: something was built, somebody has joined, something was won or opened.
/// They come by message, one after another, and go by themselves.
/// </summary>
public sealed class ShowTipInHome : Script
{
    const float Above = 160, Step = 100, GainStep = 190; // under the notices

    readonly List<HomePopup> gains = [], lines = [];
    HomePopup? building;

    protected override void Start()
    {
        var messages = Stage.Messages;
        messages.Listen<SceneObject>(GameInfo.showUpgradeBuildingTip, this, ShowHeroOrBuildingTip);
        messages.Listen<int, int>(GameInfo.showGetObjTip, this, ShowGetObjTip);
        messages.Listen<string>(GameInfo.showTip, this, ShowStrTip);
        messages.Listen<string, int, bool>(GameInfo.showUnLockTip, this, ShowUnLockOrActive);
        messages.Listen<string>(GameInfo.showActiveGMTip, this, ShowActiveGM);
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
        if (Make<ShowTipForGetObj>() is { } popup) popup.FlashData(objId, num, QueueUp(popup, gains, GainStep));
    }

    /// <summary>Three crews that finish together are one piece of news.</summary>
    void ShowStrTip(string text)
    {
        var isComing = lines.OfType<ShowTipForUnlockAndActive>().Any(line => line.Exists() && line.Waits && line.tipLabel.text == text);
        if (!isComing) ShowUnLockOrActive(text, -1, false);
    }

    void ShowUnLockOrActive(string text, int id, bool isObj)
    {
        if (Make<ShowTipForUnlockAndActive>() is { } popup) popup.FlashData(text, id, isObj, QueueUp(popup, lines, Step));
    }

    /// <summary>They appear one after another, and each pushes the earlier ones up.</summary>
    /// <returns>How many are before it.</returns>
    static int QueueUp(HomePopup popup, List<HomePopup> queue, float step)
    {
        queue.RemoveAll(earlier => !earlier.Exists());
        var others = queue.ToArray();
        popup.Appears = () =>
        {
            foreach (var earlier in others)
                if (earlier.Exists()) earlier.RiseBy(step);
        };
        queue.Add(popup);
        return others.Length;
    }

    void ShowActiveGM(string module) => Make<ShowTipForActiveGM>()?.FlashData(module);

    T? Make<T>() where T : HomePopup
    {
        var popup = Stage.Resources.Make("Hud/Popups/" + typeof(T).Name, Object)?.Get<T>();
        if (popup != null) popup.Object.Position = new(0, Above, 0);
        return popup;
    }
}
