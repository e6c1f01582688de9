/*
 * Picks what the display shows for a reported deed, reading about as an object id for things made,
 * a key of typeDic for debts and a building id for a raised room.
 */
namespace Lamplight.Game.Hud;

// What can be seen of a deed. Whoever did it doesn't know whether anybody looks.
public sealed partial class MainUIPanel
{
    internal void Hear(Deed deed, int num, int about, Script? at)
    {
        switch (deed)
        {
            // The guard covers all three deeds: without a room nothing rises.
            case Deed.Made or Deed.Grew or Deed.Brought when at is Building room: CreateObjUnit(about, num, room); break;
            // This overload only shows the flight and books no coins.
            case Deed.Earned when at.Exists(): GetCoinAction(num, at.Position); break;
            case Deed.WonFame: CreatePopularityUnit(0, num); break;
            case Deed.CameIn: ShowHygicDown(); break;
            case Deed.Owed: ShowDebtChenge(string.Format(Text("owed_change"), Text(TimeSystem.Instance.typeDic[about]), $"{num:+0;-0}")); break;
            case Deed.EndedWeek: dayAndDebt?.ShowCount(); break;
            case Deed.Learnt or Deed.CentreShone: InitMainUiUnits(); break;
            case Deed.RaisedRoom:
                createLiveAreaMood?.FlashData();
                if (about == Ids.reseachCenterID) ShowOrHidePartAsNewGame(true);
                break;
        }
    }
}
