/*
 * Shows the stages of a revolver round, each as a routine that the caller waits for, and leaves
 * the pictures to the den and to windows of their own. Table and den are those that FlashData has
 * set, so a round must be open first.
 */
namespace Lamplight.Game.Explore;

// The revolver goes round: who holds it, and what the onlookers do meanwhile.
public sealed partial class MiniGameActionWin : IRevolverShow
{
    const float ShortestSpin = 6, LongestSpin = 9;
    const float OneMoreComes = .3f;

    public GunLoadAction gunLoad = null!;
    public GunShotInMiniGame gunShot = null!;
    public GunGameCleanning gunCleaning = null!;
    public Widget callers = null!; // the whole table, while the player can call onlookers

    public IEnumerable<Wait> Load(Revolver revolver)
    {
        den.BringOutRevolver();
        return gunLoad.FlashData(revolver, den);
    }

    public IEnumerable<Wait> TurnAround(Action<bool> playerIsFirst)
    {
        // The side is drawn before the spin, because the gun has to come to rest pointing at it;
        // the game hears of it only afterwards.
        var toPlayer = Chance.Roll(.5f);
        yield return ToEnd(den.TurnAroundGun(Chance.Range(ShortestSpin, LongestSpin), toPlayer));
        playerIsFirst(toPlayer);
    }

    public IEnumerable<Wait> Gather(int onlookers)
    {
        den.PutDownGun();
        callers.Active = true;
        callers.Click = CallOneMore;
        for (var i = 0; i < onlookers; i++)
        {
            table.OnStakeByAroundPerson();
            // The pauses grow but add up to 6 seconds at most: with 60 onlookers each lasts .1.
            yield return Seconds(MathF.Min(.1f + .005f * i, 6f / onlookers));
        }
        callers.Active = false;
        yield return Seconds(1);
    }

    void CallOneMore()
    {
        if (!Chance.Roll(OneMoreComes)) return;
        table.OnStakeByAroundPerson();
        Notices.ShowLine(Text("召唤成功！"));
    }

    public IEnumerable<Wait> Shoot(Roulette game, Gambler shooter, int index) => gunShot.ShotAction(game, shooter, index, table.curStake, den);
}
