namespace Lamplight.Game.Tribes;

/// <summary>The drawer with everything that was ever signed: what is in force first, the newest on top.</summary>
public sealed class AgreementShowWin : Script
{
    public ScrollView list = null!;
    public Grid rows = null!;
    public Label noAgreenment = null!;

    public void FlashData()
    {
        var sorted = AgreeMentSystem.Instance.allAgreementList.AsEnumerable().Reverse().OrderByDescending(treaty => treaty.isActive).ToList();
        rows.Fill(sorted, (AgreementUIUnit unit, AgreementData treaty) => unit.FlashData(treaty, ShowAgreementInfoWin));
        noAgreenment.Active = sorted.Count == 0;
        list.Reset();
    }

    void ShowAgreementInfoWin(AgreementData treaty) => AgreementInfoShow.Instance.FlashData(treaty, FlashData);
}
