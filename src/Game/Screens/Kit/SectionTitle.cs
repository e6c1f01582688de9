namespace Lamplight.Game.Screens;

/// <summary>The line over a group of cards: what they are at the left, how things stand at the right.</summary>
public sealed class SectionTitle : Script
{
    public string key = "";
    public Label title = null!, note = null!;

    protected override void Awake() => title.Text = () => Text(key);
}
