namespace Lamplight.Game.Explore;

/// <summary>Sends people to a gambling table as soon as the sample bunker stands.</summary>
public sealed class EveningSample : Script, IHasSample
{
    public int game;

    public void ShowSample() => Run(Go());

    IEnumerable<Wait> Go()
    {
        yield return Until(() => Get<BunkerSample>()!.IsReady);
        GameInfo.Instance.curCoinNum = 20_000;
        EveningOut.Begin(game);
    }
}
