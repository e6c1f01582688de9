using Lamplight.Engine;
using Lamplight.Engine.Tweens;
using Lamplight.Game.Buildings;
using Lamplight.Game.State;

namespace Lamplight.Game.Hud;

/// <summary>
/// Short announcements over the bunker: something was built, somebody has joined, something was won or opened.
/// They come by message, one after another, and go by themselves.
/// </summary>
public sealed class ShowTipInHome : Script
{
    const float Above = 160, Step = 100; // under the notices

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
        gains.RemoveAll(popup => !popup.Exists());
        if (Make<ShowTipForGetObj>() is not { } popup) return;
        popup.FlashData(objId, num, gains.Count);
        gains.Add(popup);
    }

    void ShowStrTip(string text)
    {
        lines.RemoveAll(popup => !popup.Exists());
        foreach (var line in lines) line.RiseBy(Step);
        AddLine(text, -1, false);
    }

    void ShowUnLockOrActive(string text, int id, bool isObj)
    {
        lines.RemoveAll(popup => !popup.Exists());
        AddLine(text, id, isObj);
    }

    void AddLine(string text, int id, bool isObj)
    {
        if (Make<ShowTipForUnlockAndActive>() is not { } popup) return;
        popup.FlashData(text, id, isObj, lines.Count);
        lines.Add(popup);
    }

    void ShowActiveGM(string module) => Make<ShowTipForActiveGM>()?.FlashData(module);

    T? Make<T>() where T : HomePopup
    {
        var popup = Stage.Resources.Make("Hud/Popups/" + typeof(T).Name, Object)?.Get<T>();
        if (popup != null) popup.Object.Position = new(0, Above, 0);
        return popup;
    }
}
