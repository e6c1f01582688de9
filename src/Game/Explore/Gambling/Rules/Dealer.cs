namespace Lamplight.Game.Explore;

/// <summary>Somebody who keeps a table, a row of gamblers: who they are and how they play.</summary>
public sealed class Dealer
{
    public int ID; // as the table counts them, from 0
    public int actorId;
    public int folds; // percent: how often they give up what they think is lost
    public int quits; // percent: how often they give up at twenty-one, whatever they hold
    public int raises; // percent: how often they raise

    static List<Dealer>? all;

    public static IReadOnlyList<Dealer> All => all ??= TableFile.Records<Dealer>("gamblers");

    public string Name => GUItool.NameOf(actorId);

    /// <summary>What they say on this occasion: sits, raises, folds, wins or loses.</summary>
    public string Remark(string occasion) => Text($"gambler_{actorId}_{occasion}");
}
