namespace Lamplight.Game.Combat;

/// <summary>The badge over a monster that leads others.</summary>
public sealed class MonLeaderMood : Script, IHasSample
{
    static readonly string[] Icons = ["shield", "attack", "hp2", "speed.walk"];

    public Sprite moodIcon = null!;
    public Label bufValue = null!;
    public int type = 1, buff = 30;

    protected override void Start() => (moodIcon.sprite, bufValue.text) = (Icons[type], type == 0 ? "+" + buff : $"+{buff}%");

    void IHasSample.ShowSample() { }
}
