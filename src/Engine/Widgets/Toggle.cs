namespace Lamplight.Engine.Widgets;

/// <summary>On or off. Toggles with the same group name under one parent switch each other off: tabs, choices.</summary>
public partial class Toggle : Button
{
    /// <summary>Names the choice it belongs to; alone if empty.</summary>
    public string group = "";
    /// <summary>What is shown only while this one is on: the page of a tab.</summary>
    public SceneObject? page;
    public bool on;

    /// <summary>Heard at every change, also one made by code.</summary>
    public Action<bool>? Changed;

    public Toggle() => style = "toggle";
}
