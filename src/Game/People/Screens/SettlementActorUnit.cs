/*
 * Draws one contract row, which CrewManagerWin fills again and again while it is open. The button
 * handlers read data when clicked, so they act on the person shown last. Renewing resets the
 * period in that data and redraws the row. Ending a contract takes two ways: heroes are confirmed
 * in the warning window and leave through LoseHero, managers are handed to CharacterInfoWin.
 */
namespace Lamplight.Game.People;

/// <summary>Somebody's contract: what they get, how long it runs, and the ways to make it longer or end it.</summary>
public sealed class SettlementActorUnit : Script
{
    public PersonFace face = null!;
    public Label actorName = null!, belong = null!, salary = null!, lastWeek = null!;
    public Button renewBut = null!, fireBut = null!;

    ActorData data = null!;

    bool IsHero => ActorData.IsHero(data.ID);

    protected override void Awake()
    {
        renewBut.Click = () =>
        {
            data.curPeriod = 0;
            FlashData(data);
        };
        renewBut.Enabled = () => !data.WorksForNothing;
        renewBut.Why = () => Text("contract_wants_more");
        fireBut.Click = OnFire;
        fireBut.Enabled = () => !data.inExplore;
        fireBut.Why = () => Text("army_on_the_road");
    }

    public void FlashData(ActorData person)
    {
        data = person;
        face.Show(person);
        (actorName.text, belong.text) = (person.actorName, GUItool.NameOf(ActorData.KindOf(person.ID)));
        salary.text = IsHero ? string.Format(Text("contract_a_journey"), person.GetHeroAppearanceFee()) : $"{Short(person.defWeekSalary)}/{Text("week")}";
        // Heroes are paid by the journey, so no remaining time is shown for them.
        lastWeek.text = IsHero ? "" : person.WeeksLeft > 0 ? string.Format(Text("contract_left"), person.WeeksLeft.ToString("0.0")) : Text("contract_over");
        // With 1.5 weeks left the text has the plain colour, with 0.4 it is amber, and at 0 it is
        // the bad one.
        lastWeek.colour = person.WeeksLeft >= 1 ? Tones.Text : person.WeeksLeft > 0 ? Tones.Amber : Tones.Bad;
        // Renewal is offered only in the last week and after it: hidden at 1.0, shown at 0.9.
        renewBut.Active = !IsHero && person.WeeksLeft < 1;
    }

    void OnFire()
    {
        if (IsHero)
        {
            WarringPanel.Instance.warringWin.FlashData(string.Format(Text("contract_hero_sure"), data.actorName), LoseHero);
            return;
        }
        // The row knows only the data, but the sheet needs the Administrator that holds this very
        // object; if the manager has left meanwhile, nothing happens.
        if (AdminstorManager.Instance.adminstorList.Find(person => person.data == data) is not { } manager) return;
        CharacterInfoWin.Instance.FlashData(manager);
        CharacterInfoWin.Instance.OnFireAdmin();
    }

    /// <summary>A hero owns nothing here but a trunk.</summary>
    void LoseHero()
    {
        // Matched by dateStamp instead of by reference. Without barracks or a matching hero there,
        // only the data is given up.
        if (GameInfo.Instance.barracks?.heroList.Find(person => person.data.dateStamp == data.dateStamp) is not Hero hero)
        {
            Barracks.Lose(data);
            return;
        }
        hero.Say("以后再也别找我了！！！");
        hero.Quit();
    }
}
