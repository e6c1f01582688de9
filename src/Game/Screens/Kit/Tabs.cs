namespace Lamplight.Game.Screens;

/// <summary>The pages of a window: the toggles in it share its width and stand on an orange line.</summary>
public sealed class Tabs : Script
{
    const float Gap = 6, Height = 76, LineBeyond = 10;

    public Sprite line = null!;

    protected override void OnEnable() => Arrange();
    protected override void LateUpdate() => Arrange();

    void Arrange()
    {
        var whole = Get<Widget>()!.size;
        var tabs = Object.Children.Where(child => child.Active).Select(child => child.Get<Toggle>()).OfType<Toggle>().ToArray();
        var width = (whole.X - Gap * (tabs.Length - 1)) / MathF.Max(1, tabs.Length);
        for (var i = 0; i < tabs.Length; i++)
        {
            tabs[i].size = new Vector2(width, Height);
            tabs[i].At = new Vector2((width - whole.X) / 2 + i * (width + Gap), (whole.Y - Height) / 2);
        }
        line.size.X = whole.X + 2 * LineBeyond;
    }
}
