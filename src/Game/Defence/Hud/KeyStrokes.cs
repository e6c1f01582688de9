namespace Lamplight.Game.Defence;

/// <summary>Which keys have just gone down; a key that is held counts once.</summary>
public sealed class KeyStrokes
{
    static readonly Key[] Known = [Key.Space, Key.Enter, .. Enumerable.Range((int)Key.D0, 10).Select(digit => (Key)digit)];

    readonly HashSet<Key> held = [], hit = [];

    /// <summary>Once a frame.</summary>
    public void Read(InputState input)
    {
        hit.Clear();
        foreach (var key in Known)
        {
            if (!input.IsDown(key)) held.Remove(key);
            else if (held.Add(key)) hit.Add(key);
        }
    }

    public bool Hit(Key key) => hit.Contains(key);
}
