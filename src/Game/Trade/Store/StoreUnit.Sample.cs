namespace Lamplight.Game.Trade;

public sealed partial class StoreUnit : IHasSample
{
    void IHasSample.ShowSample()
    {
        (int, int)[] things = [(1000, 60), (1080, 30), (1020, 30), (1140, 20)];
        ShowSample(inside == null ? 121 : 131, inside == null ? 1044 : 993, inside == null ? 30 : 1, inside == null ? 5 : 10, things);
    }

    public void ShowSample(int id, int thing, int count, int water, IReadOnlyList<(int Id, int Num)> things)
    {
        (title.text, content.text, price.text) = (Text("store_" + id), Text("storeContent_" + id), water.ToString());
        (storeIcon.sprite, coinIcon.sprite) = ("store_" + thing, "diamond");
        num?.text = "x" + count;
        limitNum?.text = Text("store_left_today") + " 1";
        inside?.Fill(things, (SceneObject cell, (int Id, int Num) of) =>
        {
            cell.Find("icon")!.Get<Sprite>()!.sprite = of.Id.ToString();
            cell.Find("num")!.Get<Label>()!.text = "x" + of.Num;
        });
    }
}
