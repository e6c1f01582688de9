namespace Lamplight.Game.Explore;

/// <summary>Sends people to a gambling table as soon as the sample bunker stands, or an informant to the gate.</summary>
public sealed class EveningSample : Script, IHasSample
{
    /// <summary>-1 for the informant.</summary>
    public int game;

    public void ShowSample() => Run(Go());

    IEnumerable<Wait> Go()
    {
        yield return Until(() => Get<BunkerSample>()!.IsReady);
        GameInfo.Instance.curCoinNum = 20_000;
        if (game < 0) RandomSystem.Instance.Expect(new RandomEvent { curType = GamblingParty.Kind });
        else EveningOut.Begin(game, [.. EveningOut.Travellers()], stakes: 3);
    }
}
