/*
 * Fills one row of the committee's window; the wages shown are the bare weekSalary, without what
 * Committee.Demand adds for anger.
 */
namespace Lamplight.Game.Rogues;

/// <summary>Somebody whom the bunker owes wages.</summary>
public sealed class CreditorCard : Script
{
    public FaceUnit face = null!;
    public Label who = null!, work = null!, wages = null!;

    public void Show(ActorData creditor)
    {
        face.Show(creditor.ID);
        (who.text, work.text) = (creditor.actorName, GUItool.NameOf(ActorData.KindOf(creditor.ID)));
        wages.text = Short(creditor.weekSalary);
    }
}
