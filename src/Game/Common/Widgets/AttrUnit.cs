namespace Lamplight.Game.Common;

/// <summary>One quality of a person or a weapon: its sign, its name, how much of it, and its level.</summary>
public sealed class AttrUnit : Script
{
    static readonly string[] Percents = ["killRate", "critRate", "bloodBack"];

    public Label attrVLabel = null!;
    public Label? attrTitle;
    public Sprite attrIcon = null!;
    public Label? lv;
    public bool showLv;

    public void FlashData(string attrName, float attrV, int level)
    {
        // A small fraction isn't worth the room.
        var pattern = attrV - MathF.Truncate(attrV) > .3f ? "0.0" : "0";
        FlashData(attrName, attrV.ToString(pattern) + (Percents.Contains(attrName) ? "%" : ""), level);
    }

    public void FlashData(string attrName, string value, int level)
    {
        attrIcon.sprite = attrName;
        attrTitle?.text = Text(attrName);
        if (attrTitle is not { Active: true }) Get<Widget>()?.tip = attrName;
        attrVLabel.text = value;
        lv?.Active = showLv;
        lv?.text = GUItool.Level(level);
    }
}
