namespace Lamplight.Game.Battle;

/// <summary>The fight for a place: who stands on which side, and how much each of them has left.</summary>
public sealed class AreaFight : Script
{
    const int Blows = 8;
    const float BetweenBlows = .28f;

    /// <summary>What a side had and what is left of it.</summary>
    public readonly record struct Side(int Before, int After)
    {
        public float At(float time) => float.Lerp(Before, After, time);
    }

    public Widget us = null!, them = null!;
    public List<Sprite> ourFaces = [], theirFaces = [];
    public Bar ourBar = null!, theirBar = null!;
    public Label ourNum = null!, theirNum = null!;
    public SceneObject swords = null!;

    public void Gather(IEnumerable<int> soldiers, IEnumerable<int> monsters)
    {
        Stand(ourFaces, [.. soldiers.Select(soldier => soldier - 1000)]);
        Stand(theirFaces, [.. monsters]);
    }

    static void Stand(List<Sprite> places, List<int> people)
    {
        foreach (var (i, place) in places.Index()) (place.Active, place.sprite) = (i < people.Count, "figure/" + people.ElementAtOrDefault(i));
    }

    /// <summary>Blow by blow. Whoever has no chance at all is gone after a few.</summary>
    public IEnumerable<Wait> Play(Side ours, Side theirs)
    {
        var most = (float)Math.Max(ours.Before, theirs.Before);
        var isFought = theirs.After < theirs.Before;
        Show(0);
        yield return RealSeconds(.5f);
        for (var blow = 1; blow <= (isFought ? Blows : Blows / 3); blow++)
        {
            MyTool.SetAudio("fight0" + Chance.Range(1, 4));
            swords.ShakeScale(BetweenBlows, .5f).RealTime();
            (blow % 2 == 0 ? us : them).Object.ShakePlace(BetweenBlows, new Vector3(22, 8, 0)).RealTime();
            Show((float)blow / Blows);
            yield return RealSeconds(BetweenBlows);
        }

        void Show(float time)
        {
            (ourBar.value, theirBar.value) = (ours.At(time) / most, theirs.At(time) / most);
            (ourNum.text, theirNum.text) = (Short((int)ours.At(time)), Short((int)theirs.At(time)));
        }
    }
}
