/*
 * Announces single events on popups: an arrival, a received object, a message, an opened module.
 * FlashData fills in texts and pictures and then runs the Show of HomePopup, which waits, fades
 * in, stays and destroys the object. Where a turn is passed, Show first waits that many seconds,
 * so queued popups start one after another.
 */
namespace Lamplight.Game.Hud;

/// <summary>Somebody has joined.</summary>
public sealed class ShowTipForHero : HomePopup
{
    public Sprite heroIcon = null!;
    public Label title = null!, heroName = null!;

    protected override bool EndsWithTap => true;

    public void FlashData(SceneObject person)
    {
        if (person.Get<ActorBase>() is not { } actor)
        {
            // Show would destroy the popup at its end; as it never runs here, the invisible popup
            // would remain.
            Object.Destroy();
            return;
        }
        (heroIcon.sprite, heroName.text) = ("actor/" + actor.data.GetLook(), Text(actor.data.actorName));
        Run(Show(stays: 3, sound: Audio.heroBack));
    }
}

/// <summary>Something has been received.</summary>
public sealed class ShowTipForGetObj : HomePopup
{
    const int LastBlueprint = -999, FirstRare = 1075;

    public Sprite objIcon = null!;
    public Widget specailIcon = null!;
    public Label title = null!, tip = null!;

    protected override bool EndsWithTap => true;

    public void FlashData(int objId, int num, int turn)
    {
        Fill(objId, num);
        Run(Show(stays: 2, turn));
    }

    /// <summary>
    /// An objId below -999 is titled as a blueprint: -1080 gives picture 1080, the special icon, as
    /// 1080 &gt;= 1075, and getItemClip.
    /// </summary>
    void Fill(int objId, int num)
    {
        var id = Math.Abs(objId);
        objIcon.sprite = id.ToString();
        specailIcon.Active = id >= FirstRare;
        title.text = Text(ActorData.IsHero(id) || ActorData.IsStaff(id) ? "解救人员" : objId < LastBlueprint ? "getItemClip" : "get");
        tip.text = num > 1 ? GUItool.Amount(id, num) : GUItool.NameOf(id);
    }
}

/// <summary>Any short message, or what research has just opened, with its picture.</summary>
public sealed class ShowTipForUnlockAndActive : HomePopup
{
    public Label tipLabel = null!;
    public Sprite objIcon = null!;
    public Frame plate = null!;

    /// <summary>The battle itself speaks through these lines.</summary>
    protected override bool CanWaitTillMorning => objIcon.Active;

    public void FlashData(string text, int id, bool isObj, int turn)
    {
        Fill(text, id, isObj);
        Run(Show(id > 0 ? 3.5f : 2.5f, turn));
    }

    void Fill(string text, int id, bool isObj)
    {
        // CanWaitTillMorning reads this state, so it must be set before Show runs: with id -1 the
        // message appears even during a fight.
        objIcon.Active = id > 0;
        if (id > 0) objIcon.sprite = isObj ? id.ToString() : $"skillTexture/{id}";
        tipLabel.text = text == GUItool.NameOf(id) ? $"{text}\n{Text("激活！可以使用！")}" : text;
        tipLabel.At = tipLabel.At with { X = id > 0 ? 50 : 0 };
        // Needs the text set first. A text 300 wide with a picture gives a plate of 540 and puts
        // the picture at 70 - 270 = -200.
        plate.size = plate.size with { X = Math.Clamp(tipLabel.TextSize.X + (id > 0 ? 240 : 120), 360, 900) };
        objIcon.At = objIcon.At with { X = 70 - plate.size.X / 2 };
    }
}

/// <summary>A part of the game has opened; it flies to its button.</summary>
public sealed class ShowTipForActiveGM : HomePopup
{
    public Sprite icon = null!;
    public Label modelName = null!, attrV = null!;
    string module = "";

    static readonly Dictionary<string, string> Icons = new()
    {
        ["callClient"] = "mobile_wave", ["world"] = "type_world", ["SC"] = "reseach", ["tribe"] = "tribe_0",
    };

    public void FlashData(string module)
    {
        this.module = module;
        Fill(module);
        Run(Announce());
    }

    void Fill(string module)
    {
        icon.sprite = Icons.GetValueOrDefault(module, "star");
        modelName.text = Text(module);
        attrV.text = Text("content_" + module);
    }

    IEnumerable<Wait> Announce()
    {
        yield return RealSeconds(1);
        UICameraManager.InstanceOrNull?.HidePanels();
        yield return Run(Show(stays: 4));
    }

    /// <summary>
    /// Show calls this after the stay and destroys the object .4 seconds later, so both moves of .3
    /// can end. Without a button it only shrinks on the spot.
    /// </summary>
    protected override void Leave()
    {
        Object.ScaleTo(.2f, .3f).RealTime();
        if (MainUIPanel.InstanceOrNull is not { } display) return;
        if (display.FlashGMBut(module) is { } button) Object.MoveTo(Object.Parent!.ToLocal(button.Object.WorldPosition), .3f).RealTime();
        display.InitMainUiUnits();
    }
}
