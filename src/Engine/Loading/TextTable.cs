namespace Lamplight.Engine.Loading;

public enum Language { Chinese, English }

/// <summary>The words of content/texts in the player's language.</summary>
public sealed class TextTable
{
    public Language Language { get; set; } = Language.Chinese;

    /// <summary>The text of a key; a key that nobody wrote is shown as it is.</summary>
    public string this[string key] => key;

    public bool Has(string key) => false;
}
