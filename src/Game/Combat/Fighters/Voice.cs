namespace Lamplight.Game.Combat;

/// <summary>Leaders are heard before they are seen; the ground hears the largest ones at every step.</summary>
public sealed class Voice : Script
{
    /// <summary>How much of it the distance may take away.</summary>
    const float Placed = .45f;
    const float ShakesTheGround = 2;
    /// <summary>Feet that come down while the figure's phase grows by one.</summary>
    const float Footfalls = .955f;

    public string says = "", steps = "";

    Figure? figure;
    int stepsTaken;

    protected override void Start()
    {
        Hear(says);
        figure = Object.GetBelow<Figure>();
        Enabled = figure?.size >= ShakesTheGround;
    }

    protected override void Update()
    {
        var taken = (int)(figure!.phase * Footfalls + .5f);
        if (taken != stepsTaken && figure.pose == "stomp") Hear(steps);
        stepsTaken = taken;
    }

    void Hear(string sound) => MyTool.SetAudio(sound, Object)?.Get<Sound>()?.placed = Placed;
}
