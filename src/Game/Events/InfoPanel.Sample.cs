/*
 * Opens the panel on the news page with sample rows, hides the other pages, and marks Market and
 * Tasks as having something new.
 */
namespace Lamplight.Game.Events;

public sealed partial class InfoPanel : IHasSample
{
    void IHasSample.ShowSample()
    {
        HideOrShow(true);
        eventInfoBut.on = true;
        for (var page = 0; page < signList.Count; page++) signList[page].Active = page is 1 or 2;
        foreach (var page in new[] { marketWhowWin.Object, misShowWin.Object, agreenmentShowWin.Object }) page.Active = false;
        ((IHasSample)infoShowWin).ShowSample();
    }
}
