/*
 * Lets the player choose how many recruits to train, shows the kit they need, and starts the
 * training. The chosen number lives here, while the number under way and its remaining time live
 * in the camp's data. FlashData stores the camp and redraws, and both the number buttons and the
 * start button end by calling it. It must have run once before any of them is used, since they
 * need the camp.
 */
namespace Lamplight.Game.Army;

/// <summary>Recruits for garrisons and armies: how many, what they are given, and how long they still learn.</summary>
public sealed class TrainingActorUnit : Script
{
    public Sprite soliderIcon = null!;
    public Label soliderName = null!, numLabel = null!, countdownLabel = null!;
    public SceneObject setG = null!, trainG = null!; // to be chosen, or under way
    public List<ObjUnit> kit = [];
    public Button addBut = null!, subBut = null!, starBut = null!;

    Camp camp = null!;
    int num = 1;

    protected override void Awake()
    {
        addBut.Hold = () => OnAdd(1);
        addBut.Enabled = () => num < Camp.MostInTraining;
        subBut.Hold = () => OnAdd(-1);
        subBut.Enabled = () => num > 1;
        starBut.Click = OnStar;
        (starBut.Enabled, starBut.Why) = (() => Camp.KitFor(num).CanPay(), () => Camp.KitFor(num).WhyInShort());
        starBut.Lead = () => Camp.KitFor(num).LeadToLacking();
    }

    public void FlashData(Camp camp)
    {
        this.camp = camp;
        // A number above zero in the camp's data means that a course is running, and this alone
        // decides which half of the card is shown.
        var isTraining = camp.data.trainNum > 0;
        (setG.Active, trainG.Active) = (!isTraining, isTraining);
        (soliderIcon.sprite, soliderName.text) = (Camp.Trainee.ToString(), GUItool.NameOf(Camp.Trainee));
        numLabel.text = $"x{(isTraining ? camp.data.trainNum : num)}";
        countdownLabel.text = string.Format(Text("army_in_training"), GUItool.TimeDispley(camp.data.trainTime));
        // Pairs parts with cards and stops at the shorter list, so a part without a card isn't
        // shown.
        foreach (var (part, unit) in Camp.KitFor(num).Parts.Zip(kit))
        {
            unit.ShowAtRest(part.Id);
            (unit.objNum!.text, unit.objNum.colour) = ($"{part.Stock}/{part.Num}", part.IsThere ? Tones.Text : Tones.Bad);
        }
    }

    void OnAdd(int change)
    {
        // The clamp keeps the number in range even if a held button fires once more at the limit:
        // at 1, a further -1 stays 1.
        num = Math.Clamp(num + change, 1, Camp.MostInTraining);
        FlashData(camp);
    }

    void OnStar()
    {
        // The check for a running course is handed over along with the order, so that a second
        // course isn't started on top of the first.
        Camp.KitFor(num).PayFor(() => camp.data.trainNum == 0, () => camp.Train(num));
        FlashData(camp);
    }
}
