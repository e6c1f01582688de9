/*
 * Shows the window with four invented creditors: wages of 826 at hate 34 make 826 × 1.34, about
 * 1106.
 */
namespace Lamplight.Game.Rogues;

public sealed partial class CommitteeWin : IHasSample
{
    public void ShowSample() => Show([Creditor(484, 240), Creditor(486, 180), Creditor(480, 96), Creditor(904, 310)], hateV: 34, demand: 1106);

    static ActorData Creditor(int id, int wages) => new() { ID = id, actorName = ActorAttrManager.GetActorName(id), weekSalary = wages };
}
