namespace Lamplight.Game.Hud;

// What is earned flies to its counter, what is paid flies away from it.
public sealed partial class MainUIPanel
{
    const float FlightPerUnit = .001f;
    static readonly Colour Water = new(.5f, .8f, .85f);

    public Sprite flyIcon = null!, hygienicDown = null!;
    public Label addedCoin = null!;
    public Frame clickBuildingCycle = null!;
    public SceneObject matUnitPrefab = null!;
    public SceneObject buildingG = null!;
    public Sound giveCoinAudio = null!;

    float warehouseShaken = float.NegativeInfinity;

    /// <summary>Coins fly to the purse, from a place in the bunker or from a button. What is earned is up to the caller.</summary>
    public void GetCoinAction(int coinNum, Vector3 from) => ShowCoinsFly(coinNum, OnView(from));
    public void GetCoinAction(int coinNum, Widget from) => ShowCoinsFly(coinNum, OnView(from));

    void ShowCoinsFly(int coinNum, Vector2 from)
    {
        Run(Fly("coin", Icons(coinNum, atMost: 10), from, OnView(coin)));
        Run(ShowAddedCoinDelay(coinNum));
    }

    /// <summary>Water flies from a button to its counter; the counter itself tells how much it was.</summary>
    public void GetDiamondAction(int diamondNum, Widget from) =>
        Run(Fly("diamond", Math.Clamp(diamondNum, 1, 20), OnView(from), OnView(diamond)));

    /// <summary>Coins fly from the purse to where they are spent; whoever calls this has paid already.</summary>
    public void PayCoinActoin(int coinNum, Vector3 to, bool byCoin) =>
        Run(Fly(byCoin ? "coin" : "diamond", Icons(coinNum, atMost: 20), OnView(byCoin ? coin : diamond), OnView(to)));

    static int Icons(int amount, int atMost) => Math.Clamp(amount / 50, 1, atMost);

    Vector2 OnView(Vector3 worldPoint)
    {
        if (Stage.Shown.MainEye is not { } eye) return default;
        var seen = Stage.Screen.ToUi(worldPoint, eye);
        return InView(new Vector3(seen.X, seen.Y, 0));
    }

    Vector2 OnView(Widget widget) => InView(widget.Object.WorldPosition);

    Vector2 InView(Vector3 point)
    {
        var local = view.ToLocal(point);
        return new Vector2(local.X, local.Y);
    }

    IEnumerable<Wait> Fly(string sprite, int count, Vector2 from, Vector2 to)
    {
        var seconds = MathF.Max(.3f, Vector2.Distance(from, to) * FlightPerUnit);
        for (var i = 0; i < count; i++)
        {
            var icon = Copy(flyIcon, view);
            icon.sprite = sprite;
            icon.At = from + Chance.InCircle() * 20;
            var bend = (icon.At + to) / 2 + Chance.InCircle() * 100;
            icon.MoveTo(bend, seconds / 2).Ease(Ease.Linear);
            icon.MoveTo(to, seconds / 2).After(seconds / 2).Ease(Ease.Linear);
            icon.FadeTo(0, .3f).After(MathF.Max(.2f, seconds - .3f));
            icon.Object.Destroy(seconds);
            yield return NextFrame;
        }
    }

    IEnumerable<Wait> ShowAddedCoinDelay(int coinNum)
    {
        if (view.Active) giveCoinAudio.Play();
        yield return Seconds(1.5f);
        FloatUp($"+{coinNum}", coin, new Vector2(10, -44), Tones.Amber);
        yield return Seconds(.7f);
        Nudge(coin);
    }

    IEnumerable<Wait> ShowAddedDiamondDelay(int diamondV, float delay)
    {
        yield return Seconds(delay);
        FloatUp($"+{diamondV}", diamond, new Vector2(10, -44), Water);
        yield return Seconds(.15f);
        Nudge(diamond);
    }

    void ShowPopularityChenge(int by)
    {
        Nudge(popularity);
        FloatUp(by > 0 ? $"+{by}" : by.ToString(), popularity, new Vector2(10, -44), by > 0 ? Tones.Good : Tones.Bad);
    }

    /// <summary>The day has brought a bill: it floats under the date.</summary>
    public void ShowDebtChenge(string text)
    {
        const float Stays = 3;
        if (!dayAndDebt.Exists()) return;
        FloatUp(text, dayAndDebt.showSettlementBut, new Vector2(0, -74), Tones.Amber, Stays);
        // What all of it comes to stands in the same place, and waits until this has been read.
        dayAndDebt.debtG.Object.StopTweens();
        dayAndDebt.debtG.alpha = 0;
        dayAndDebt.debtG.FadeTo(1, .5f).After(Stays + .3f);
    }

    public void ShowAddPower(int addedPower) => FloatUp($"+{addedPower}", power, new Vector2(10, -44), Water);

    /// <summary>Something dirty came in.</summary>
    public void ShowHygicDown()
    {
        hygienicDown.Object.StopTweens();
        (hygienicDown.Active, hygienicDown.alpha, hygienicDown.Object.Scale) = (true, 1, Vector3.One);
        hygienicDown.FadeTo(0, .3f).After(.3f);
        hygienicDown.Object.ScaleTo(1.5f, .6f);
    }

    /// <summary>A small text that leaves a counter and fades before it reaches what stands below.</summary>
    void FloatUp(string text, Widget over, Vector2 shift, Colour colour, float stays = .3f)
    {
        var label = Copy(addedCoin, over.Object);
        (label.text, label.colour, label.At, label.fontSize) = (text, colour, shift, 25);
        label.MoveTo(shift - new Vector2(0, 8), stays + .5f);
        label.Object.ScaleTo(1.1f, .5f).After(stays);
        label.FadeTo(0, .5f).After(stays);
        label.Object.Destroy(stays + .7f);
    }

    static void Nudge(Widget widget)
    {
        widget.Object.StopTweens();
        widget.Object.Scale = Vector3.One;
        widget.Object.ShakeScale(.3f, .3f);
    }

    /// <summary>A change of popularity, seen at the button that calls customers once there is one.</summary>
    public void CreatePopularityUnit(int objId, int num)
    {
        if (view.Active && callClientBut.Active) SendMarker("zhan", num, OnView(callClientBut) + new Vector2(-60, 140), OnView(callClientBut));
    }

    /// <summary>Goods fly from a button, or from the middle, to the store; before it has a button they just rise.</summary>
    public void AddMatToWarehouse(int matId, int num, Widget? from = null)
    {
        var start = from.Exists() ? OnView(from) : default;
        if (!wareHouseBut.Object.IsShown)
        {
            SendMarker(matId.ToString(), num, start, start + new Vector2(0, 160));
            return;
        }
        SendMarker(matId.ToString(), num, start, OnView(wareHouseBut));
        if (Now - warehouseShaken <= .2f) return;
        warehouseShaken = Now;
        Nudge(wareHouseBut);
    }

    /// <summary>What a room has just made rises over it.</summary>
    public void CreateObjUnit(int objId, int num, Building building)
    {
        if (!view.Active || Stage.Resources.Make("Hud/CreatedMatShow", buildingG)?.Get<CreatedMatShow>() is not { } gain) return;
        gain.building = building;
        gain.FlashData(objId, num);
    }

    void SendMarker(string sprite, int num, Vector2 from, Vector2 to)
    {
        var marker = matUnitPrefab.Copy(buildingG);
        marker.Active = true;
        marker.GetBelow<Sprite>()!.sprite = sprite;
        marker.GetBelow<Label>()!.text = num > 0 ? $"+{num}" : num.ToString();
        var widget = marker.Get<Widget>()!;
        widget.At = from;
        widget.MoveTo(to, 1.2f).Ease(Ease.OutQuad);
        widget.FadeTo(0, .4f).After(1.1f);
        marker.Destroy(1.5f);
    }

    /// <summary>A ring where a room was tapped, with what the tap did.</summary>
    public void ShowClickBuildingFVX(Vector3 pos, string clickInfoStr)
    {
        if (!view.Active) return;
        var ring = Copy(clickBuildingCycle, moodG);
        ring.At = OnView(pos);
        ring.Object.Scale = new Vector3(.5f);
        ring.Object.ScaleTo(clickInfoStr == "" ? 2.5f : 4.5f, .5f);
        ring.FadeTo(0, .3f).After(.2f);
        ring.Object.Destroy(1);
        if (clickInfoStr == "") return;
        var words = Copy(addedCoin, moodG);
        (words.text, words.At) = (clickInfoStr, ring.At);
        words.Object.ScaleTo(1.5f, .5f);
        words.FadeTo(0, .3f).After(.5f);
        words.Object.Destroy(1);
    }

    static T Copy<T>(T template, SceneObject parent) where T : Widget
    {
        var copy = template.Object.Copy(parent);
        copy.Active = true;
        return copy.Get<T>()!;
    }
}
