namespace Lamplight.Game.Defence;

/// <summary>A neighbour has won his war: he says how it hurt him, counts what he takes, and reads out the peace.</summary>
public sealed class Reparations : Manager<Reparations>
{
    const int Steps = 50, ClosesAfter = 15;

    public Widget view = null!, coinG = null!;
    public Window window = null!;
    public Sprite tribeIcon0 = null!;
    public Label tribeName0 = null!, tribeProtest = null!, reparationsNum = null!, countDown = null!;
    public Button backButForFail = null!;

    int paid;

    static GameInfo Game => GameInfo.Instance;

    /// <summary>What a lost war costs.</summary>
    public static int Amount => GameInfo.Instance.ResearchLevel * 300 + 200;

    protected override void Awake()
    {
        view.Active = false;
        backButForFail.Click = view.Back = Close;
    }

    /// <param name="isNewPeace">There was no treaty before.</param>
    public void FlashData(Tribe tribe, bool isNewPeace)
    {
        // Taken at once: whoever closes the page has paid, too.
        paid = Math.Min(Amount, Game.curCoinNum);
        Game.AddOrSubCoin(-Amount);
        view.Active = true;
        tribeIcon0.sprite = tribeName0.key = "tribe_" + tribe.ID;
        window.photo.sprite = "photo/tribe." + tribe.ID;
        tribeProtest.key = "因为你们的不负责任的想法，堕落的欲望，可耻的行径，让我们牺牲了这么多优秀的儿子，这么多忠诚的父亲。造成了我们无法估量的伤痛。现向你们索赔！！";
        coinG.Active = false;
        Run(Count(isNewPeace));
    }

    IEnumerable<Wait> Count(bool isNewPeace)
    {
        yield return RealSeconds(5);
        coinG.Active = true;
        for (var step = 0; step <= Steps; step++)
        {
            reparationsNum.text = "-" + paid * step / Steps;
            yield return NextFrame;
        }
        yield return RealSeconds(2);
        tribeProtest.key = isNewPeace
            ? "为了确保世界和平，也是对你们负责。特要求你们无条件签署和平协议！"
            : "如果再次违反协议，将迎来我们最最邪恶，你们无法承受的惩罚！";
        if (isNewPeace)
        {
            yield return RealSeconds(3);
            tribeProtest.key = "agreementContent_" + AgreementData.Truce;
        }
        yield return ToEnd(Closing.After(ClosesAfter, countDown, () => view.Active, Close));
    }

    /// <summary>Whoever doesn't listen to the end still learns what it has cost.</summary>
    void Close()
    {
        if (paid > 0 && !coinG.Active) InfoTipManager.Tell(string.Format(Text("battle_paid"), paid), infoTipType.warning, seconds: 15);
        view.Active = false;
        StopRoutines();
    }
}
