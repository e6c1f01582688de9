namespace Lamplight.Game.Common;

/// <summary>A warning, or what the player has just got.</summary>
public sealed class TipLine : MessageLine
{
    const float ShowTime = 3, Rises = 200, RiseSeconds = .8f;

    /// <summary>A warning. Lines that follow each other begin at five heights in turn.</summary>
    public void FlashData(string text, int index)
    {
        oriPos = new Vector3(0, -100 + 50 * index, 0);
        content.text = Text(text);
        Begin(ShowTime, 0, Rises, RiseSeconds);
    }

    /// <summary>So many of a thing, after the given words or after "got".</summary>
    public void FlashData(int id, int num, string text, float showTime)
    {
        oriPos = new Vector3(0, 300, 0);
        content.text = text.Length == 0
            ? $"{Text("get")}{NameOf(id)} x {num}"
            : $"{Text(text)}  {NameOf(id)} x {num}";
        Begin(showTime, 1, Rises, RiseSeconds);
    }

    static string NameOf(int id) => id switch
    {
        0 => Text("coin"),
        10000 => Text("objName"),
        _ => GUItool.NameOf(id),
    };
}
