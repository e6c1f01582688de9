namespace Lamplight.Game.Weather;

/// <summary>The one storm of the map: a round field of clouds that drifts a little within itself.</summary>
public sealed class WorldDisaster : Script
{
    public const int Range = 100;
    const int Step = 20;
    const float BesideName = 36, UnderName = 24;
    /// <summary>Where its sign may hang on the way to the lamp, the best place first.</summary>
    static readonly float[] SignsAt = [.58f, .1f, -.4f];

    public SceneObject disasterSingG = null!;
    /// <summary>Says which weather it is, where it comes nearest to the lamp.</summary>
    public SceneObject kind = null!;
    public Billboard kindIcon = null!;
    /// <summary>What only falls out of a wet sky, and what lies on the ground instead of hanging over it.</summary>
    public SceneObject rain = null!, fog = null!;
    /// <summary>Made anew for each place of the field.</summary>
    public string disasterSign = "Prefabs/World/DisasterSign";

    /// <summary>What hangs in the sky, and how thick. A drought is a sky with nothing in it.</summary>
    static readonly Dictionary<Disaster, (Colour Tint, float Thick)> Skies = new()
    {
        [Disaster.inWind] = (Colour.Parse("D8D2C0"), .45f), [Disaster.inRain] = (Colour.Parse("A8B4D0"), .86f),
        [Disaster.inFlash] = (Colour.White, .86f),
        [Disaster.inSGS] = (Colour.Parse("B890E0"), .7f),
    };

    readonly List<DisasterSign> disasterSginList = [];
    Every second = new(1);

    public void FlashDisaster(DisasterData disaster)
    {
        Object.Active = disaster.disaster != Disaster.fine;
        if (!Object.Active) return;
        if (disasterSginList.Count == 0) LayOut();
        Object.Position = disaster.curPos;
        kindIcon.picture = disaster.disaster.ToString();
        PlaceKind();
        fog.Active = disaster.disaster == Disaster.inFog;
        rain.Active = disaster.disaster is Disaster.inRain or Disaster.inFlash;
        var hasClouds = Skies.TryGetValue(disaster.disaster, out var sky);
        disasterSingG.Active = hasClouds;
        foreach (var sign in disasterSginList) sign.Show(sky.Tint, sky.Thick, disaster.disaster == Disaster.inFlash);
    }

    protected override void Update()
    {
        if (second.Due()) PlaceKind(); // the storm drifts on
    }

    /// <summary>Over no tribe's name.</summary>
    void PlaceKind()
    {
        var towardsLamp = Object.Position.Length() > Range ? -Vector3.Normalize(Object.Position) * Range : default;
        kind.Position = SignsAt.Select(part => towardsLamp * part).FirstOrDefault(IsClear, towardsLamp * SignsAt[0]);
    }

    bool IsClear(Vector3 place) => WorldScenceManager.InstanceOrNull?.worldTribeList.Exists(home =>
    {
        var away = home.Object.WorldPosition + home.labelAt - Object.WorldPosition - place;
        return MathF.Abs(away.X) < BesideName && MathF.Abs(away.Z) < UnderName;
    }) != true;

    void LayOut()
    {
        const int Places = Range / Step;
        for (var i = 0; i < 2 * Places; i++)
            for (var j = 0; j < 2 * Places; j++)
            {
                var place = new Vector3((i - Places) * Step, 5, (j - Places) * Step);
                if (place.Length() > Range) continue;
                var sign = Stage.Resources.Make(disasterSign, disasterSingG)!.Get<DisasterSign>()!;
                sign.Object.Position = place + new Vector3(Chance.Range(-5f, 5f), Chance.Range(0f, 12f), Chance.Range(-5f, 5f));
                // Only below its southern edge no other cloud hides the bolt.
                sign.Stray(hasBolt: place.Z < -.45f * Range && (i + j) % 2 == 0);
                disasterSginList.Add(sign);
            }
    }
}
