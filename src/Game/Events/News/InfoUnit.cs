/*
 * Turns one EventData into a row: its words and age, who it is about, the price asked, and a
 * waiting bar with a button that leads to the visitor. InfoShowWin calls FlashData for each line,
 * and a row may be filled again with other news, so what an earlier line changed has to be set
 * anew.
 */
namespace Lamplight.Game.Events;

/// <summary>A row of the information centre's log.</summary>
public sealed class InfoUnit : Script
{
    /// <summary>Dark enough for paper.</summary>
    internal static readonly Colour Gain = new(.16f, .45f, .2f), Loss = new(.7f, .2f, .13f);

    public bool isActive;

    public Label infoContent = null!, infoTime = null!, actorName = null!, priceRate = null!, waitTime = null!, unActiveTip = null!;
    public Sprite actorIcon = null!;
    public Bar waiterSlider = null!;
    public Button goToBut = null!;

    static readonly (Vector2 At, Vector2 Size) WholeStrip = (new(-60, -4), new(630, 120));
    (Vector2 At, Vector2 Size) besideFace;

    /// <summary>
    /// Remembers the laid-out place of the words, so that FlashData can put them back after plain
    /// news has widened them.
    /// </summary>
    protected override void Awake() => besideFace = (infoContent.At, infoContent.size);

    /// <summary>Plain news leave out the face and have the whole strip for their words.</summary>
    public void FlashData(EventData line)
    {
        var visitor = line.isNormalInfo ? null : line.actor;
        // A line outlives its visitor: once he is gone, leaving or escaping, the row stays but
        // offers no way to him.
        isActive = visitor.Exists() && visitor.actionState is not (ActionState.leave or ActionState.escape);
        (infoContent.text, infoTime.text) = (OwnWords.Of(line), GUItool.GetBeforeDataStr(line.date));
        actorIcon.Active = !line.isNormalInfo;
        var kind = ActorData.KindOf(line.actorId);
        (actorIcon.sprite, actorName.text) = line.isNormalInfo ? ("", "") : (kind.ToString(), GUItool.NameOf(kind));
        // Has to follow the line above, because a tribe's sign and people replace the single face
        // and name.
        if (line.tribe is { } tribe) (actorIcon.sprite, actorName.text) = ("tribe_" + tribe.ID, tribe.People);
        // Only trade shows a price, as percent of the usual one: a priceRate of -15 gives 85%.
        priceRate.text = line.type is infoType.askForBuy or infoType.askForSale && !line.isNormalInfo ? $"{100 + line.priceRate}%" : "";
        priceRate.colour = line.priceRate < 0 ? Loss : Gain;
        waiterSlider.Active = goToBut.Active = Get<Frame>()!.selected = isActive;
        unActiveTip.Active = !line.isNormalInfo && !isActive;
        goToBut.Click = () => GoTo(visitor);
        (infoContent.At, infoContent.size) = line.isNormalInfo ? WholeStrip : besideFace; // the row may have shown other news before
        // Past this point there surely is a visitor; for all others the bar is already hidden. The
        // time left is read once per call: 30 of 120 fills .25 of the bar.
        if (!isActive) return;
        var left = visitor!.GetWaitTimeForEvent();
        (waiterSlider.value, waitTime.text) = (left / (float)GameInfo.Instance.maxWaitTimeForClient, GUItool.TimeDispley(left));
    }

    static void GoTo(Client? visitor)
    {
        // Asked again at the click, since he may have gone after the row was filled.
        if (!visitor.Exists()) return;
        UICameraManager.Instance.HidePanels();
        CamContrallor.InstanceOrNull?.FllowActor(visitor);
    }
}
