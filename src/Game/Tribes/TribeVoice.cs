namespace Lamplight.Game.Tribes;

/// <summary>
/// Every tribe says things in its own way: the railway announces, the council minutes, Utopia translates for a tree, the
/// church looks up. The text "key@2" is what tribe 2 says where everybody else says "key".
/// </summary>
public static class TribeVoice
{
    public static string Say(int tribe, string key)
    {
        var own = $"{key}@{tribe}";
        return Text(Stage.Current.Texts.Has(own) ? own : key);
    }
}
