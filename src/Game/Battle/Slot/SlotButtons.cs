namespace Lamplight.Game.Battle;

/// <summary>Something on the machine that can be tapped.</summary>
public abstract class SlotButton : Script
{
    public Slot slot = null!;

    /// <summary>How near a finger has to come, in units of the interface.</summary>
    public float reach = 34;

    public void Press()
    {
        MyTool.SetAudio(Audio.click2);
        Object.ShakeScale(.2f, .15f);
        OnClick();
    }

    protected abstract void OnClick();
}

/// <summary>One coin for a pull, or three.</summary>
public sealed class SetMulLuckBut : SlotButton
{
    public int addNum = 1;
    public Text3D label = null!;

    public void SetActive(int chosen) => label.colour = chosen == addNum ? Colour.White : Tones.Closed;

    protected override void OnClick() => slot.SetMulLuckCoin(addNum);
}

/// <summary>No pull this time.</summary>
public sealed class SkipSlotHandler : SlotButton
{
    protected override void OnClick() => slot.SkillpCurStep();
}

/// <summary>The tray: five lucky coins for a drop of pure water, after a question.</summary>
public sealed class AddLuckCoinBut : SlotButton
{
    const int Coins = 5;

    static Price Water => Price.Water(1);

    protected override void OnClick() => Water.PayAfterQuestion("slot_buy", () =>
    {
        GameInfo.Instance.AddOrSubLuckCoin(Coins);
        slot.luckCoinNum.SetNum(GameInfo.Instance.curLuckyCoin);
        Stage.Messages.Send(Notices.getItem, Ids.luckyCoinID, Coins, "");
    });
}
