namespace Lamplight.Engine.Widgets;

/// <summary>On or off. Toggles with the same group name under one parent switch each other off: tabs, choices.</summary>
public class Toggle : Button
{
    /// <summary>Names the choice it belongs to; alone if empty.</summary>
    public string group = "";
    /// <summary>What is shown only while this one is on: the page of a tab.</summary>
    public SceneObject? page;
    public bool on;

    /// <summary>Heard at every change, also one made by code.</summary>
    public Action<bool>? Changed;

    bool? known;

    public Toggle() => style = "toggle";

    protected override void Start()
    {
        known ??= on;
        ShowState();
    }

    protected override void LateUpdate()
    {
        if (on != known) Settle();
        base.LateUpdate();
    }

    internal override void Clicked()
    {
        if (CanBeUsed)
        {
            on = group.Length > 0 || !on;
            if (on != known) Settle();
        }
        base.Clicked();
    }

    /// <summary>Switches it on as a tap does, and at once: of several in the same frame the last one stays.</summary>
    public void Choose()
    {
        on = true;
        if (on != known) Settle();
    }

    void Settle()
    {
        known = on;
        ShowState();
        if (on && group.Length > 0)
            foreach (var sibling in Parent?.Children ?? Stage.Objects.Roots)
                if (sibling.Get<Toggle>() is { on: true } other && other != this && other.group == group) other.SwitchOff();
        Changed?.Invoke(on);
    }

    void SwitchOff()
    {
        on = false;
        Settle();
    }

    void ShowState()
    {
        selected = on;
        if (page.Exists()) page.Active = on;
    }
}
