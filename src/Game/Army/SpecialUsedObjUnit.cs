/*
 * A card for one wish of a garrison, with a button to fulfil it and a countdown. FlashData sets
 * the wish and two callbacks, one for the time left and one to report the delivery. Update
 * refreshes the time at intervals, and the button checks, pays and then reports.
 */
namespace Lamplight.Game.Army;

/// <summary>Something that a garrison asks for, and only for a while.</summary>
public sealed class SpecialUsedObjUnit : Script, IHasSample
{
    public Sprite objIcon = null!;
    public Label numLabel = null!, words = null!, countDown = null!;
    public Button fillSpecailBut = null!;
    public int id = -1, num;

    Func<int>? secondsLeft;
    Action? given;
    Every second = new(1);

    /// <summary>
    /// Worked out anew at each use, so the button follows both the current wish and the current
    /// stock.
    /// </summary>
    Price Wish => Price.Of(id, num);

    protected override void Awake()
    {
        fillSpecailBut.Click = OnFillSpecailItem;
        fillSpecailBut.Enabled = () => Wish.CanPay();
        fillSpecailBut.Why = () => Wish.WhyInShort();
        fillSpecailBut.Lead = () => Wish.LeadToLacking();
    }

    /// <param name="secondsLeft">How long they still wait for it; below 1 the wish is gone.</param>
    /// <param name="given">They have got it.</param>
    public void FlashData(int id, int num, Func<int> secondsLeft, Action given)
    {
        (this.id, this.num, this.secondsLeft, this.given) = (id, num, secondsLeft, given);
        (objIcon.sprite, numLabel.text, words.text) = (id.ToString(), $"x{num}", string.Format(Text("army_wish"), GUItool.NameOf(id)));
        ShowTime();
    }

    protected override void Update()
    {
        if (second.Due()) ShowTime();
    }

    void ShowTime()
    {
        // Before the first FlashData there is no clock to ask, and Update may already be running.
        if (secondsLeft == null) return;
        // The card hides itself once less than a whole second is left: 1 still shows, 0 doesn't.
        Object.Active = secondsLeft() >= 1;
        countDown.text = GUItool.TimeDispley(secondsLeft());
    }

    public void OnFillSpecailItem()
    {
        if (!Wish.Ask()) return;
        Wish.Pay();
        // Cleared after paying, since the price depends on it, and before the callback, so that a
        // new wish set from there isn't wiped out.
        id = -1;
        given?.Invoke();
    }

    void IHasSample.ShowSample()
    {
        if (Parent == null) SampleRoom.Show(this, () => FlashData(1078, 1, () => 840, () => { }));
    }
}
