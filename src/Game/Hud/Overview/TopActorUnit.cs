namespace Lamplight.Game.Hud;

/// <summary>How many managers, crews and squads are free, in three short lines; the board tells who. It comes with the first of them.</summary>
public sealed class TopActorUnit : Script
{
    public Frame plate = null!;
    public Label adminNum = null!, crewNum = null!, armyNum = null!;
    public SceneObject board = null!;

    Every second = new(1);

    protected override void Start()
    {
        plate.Click = () => board.Active = !board.Active;
        Show();
    }

    protected override void Update()
    {
        if (second.Due()) Show();
    }

    /// <summary>Takes the board off its nail, opens the stocks and shakes the card of this one, if there is one.</summary>
    public IEnumerable<Wait> ShowStock(int id)
    {
        const int times = 3;
        board.Active = true;
        if (!board.IsShown || board.GetBelow<TopUnitWin>()?.OpenStocks(id) is not { } card) yield break;
        for (var i = 0; i < times; i++)
        {
            card.Object.ShakeScale(.4f, .12f);
            yield return Seconds(.5f);
        }
    }

    void Show()
    {
        if (GameInfo.InstanceOrNull is not { isInit: true }) return;
        plate.Active = AdminstorManager.Instance is { adminstorDataList.Count: > 0 } or { crewDataList.Count: > 0 };
        foreach (var (label, list) in new[] { adminNum, crewNum, armyNum }.Zip(Overview.All)) label.text = list.Count();
    }
}
