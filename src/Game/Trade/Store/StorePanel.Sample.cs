namespace Lamplight.Game.Trade;

public sealed partial class StorePanel : IHasSample
{
    void IHasSample.ShowSample()
    {
        window.Note = Text("store_note");
        (diamond.text, luckCoin.text, enengy.text) = ("286", "14", "120");
        small.Fill([(101, 0, 600, 5), (102, 0, 2600, 20), (111, 96, 10, 3), (112, 96, 60, 15), (121, 1044, 30, 5), (122, 1044, 200, 28)],
            (StoreUnit unit, (int Id, int Thing, int Count, int Water) of) => unit.ShowSample(of.Id, of.Thing, of.Count, of.Water, []));
        (int, int)[][] boxes = [[(1000, 60), (1080, 30), (1020, 30), (1140, 20)], [(1041, 400), (1043, 40), (1048, 30), (1300, 4)], [(1130, 60), (1160, 60), (1150, 100), (1044, 60)]];
        wide.Fill([(131, 993, 10, 0), (132, 994, 25, 1), (133, 995, 60, 2)],
            (StoreUnit unit, (int Id, int Thing, int Water, int Box) of) => unit.ShowSample(of.Id, of.Thing, 1, of.Water, boxes[of.Box]));
    }
}
