namespace Lamplight.Game.Common;

/// <summary>A thing and how many of it: the cell that most windows share. A tap tells what the thing is.</summary>
public sealed class ObjUnit : Script
{
    public Label? objName, objNum;
    public Sprite objIcon = null!;
    public bool showTotalNum; // the stock stands before the count
    public bool showLackedColor; // red when the stock is smaller than the count

    public int id, num;

    Tween? shake;

    /// <summary>Without a count only the picture shows.</summary>
    public void FlashData(int id, int num = -1)
    {
        if (id >= 0 && num != this.num) Shake();
        (this.id, this.num) = (id, num);
        objIcon.sprite = id.ToString();
        objName?.text = Text(objIcon.sprite);
        if (objNum == null) return;
        objNum.text = num < 0 ? "" : Short(num);
        if (id <= 0 || num < 0) return;
        var stock = showTotalNum || showLackedColor ? GameInfo.Instance.GetObjStoredNum(id) : 0;
        if (showTotalNum) objNum.text = $"{Short(stock)}/{objNum.text}";
        if (showLackedColor) objNum.colour = stock < num ? Tones.Bad : Tones.Text;
    }

    /// <summary>In a list of things that have been there for a while, nothing asks for attention.</summary>
    public void ShowAtRest(int id, int num = -1)
    {
        this.num = num;
        FlashData(id, num);
    }

    protected override void Awake()
    {
        if (Get<Widget>() is not { } widget) return;
        widget.Click ??= OnClick;
        if (objName == null) widget.Tip ??= () => GUItool.NameOf(id);
    }

    /// <summary>Things have a card of their own; whoever attacks stands in the handbook.</summary>
    public void OnClick()
    {
        if (GameInfo.Instance.monsterDefData.ContainsKey(id)) HandBookInfoWin.InstanceOrNull?.FlashData(id);
        else ItemInfoWin.InstanceOrNull?.FlashDataById(id);
    }

    void Shake()
    {
        shake?.Finish();
        shake = Object.ShakeScale(.3f, .2f).RealTime();
    }
}
