namespace Lamplight.Game.World;

/// <summary>
/// What one sees of an area on the map: whose it is by the ring, orange when soldiers hold it for the bunker; how strong those are
/// who would defend it and what it yields, or how many of ours stand there and for how long they have supplies.
/// </summary>
public sealed class AreaMark : Script
{
    const float flashTime = 1.2f, Unseen = .45f;

    static readonly Colour[] Owners = [.. new[] { "5B8FD0", "D0523A", "5FB04A", "F2C23A", "6E6A78" }.Select(Colour.Parse)];

    public Sprite range = null!, ring = null!, icon = null!, owner = null!, treaty = null!, newsIcon = null!, flash = null!;
    public Frame plate = null!;
    public SceneObject news = null!, facts = null!, garrison = null!;
    public Label nameLabel = null!, strength = null!, soldiers = null!, days = null!;
    public List<Sprite> things = [];

    Every second = new(1), glow = new(flashTime);

    /// <summary>Its scale once it stands there.</summary>
    public float Grown = 1;

    public AreaUIUnit? Area { get; private set; }

    public void FlashData(AreaUIUnit area)
    {
        Area = area;
        Show();
    }

    /// <summary>The map has been opened: it appears in its turn.</summary>
    public void Appear(float delay)
    {
        Object.StopTweens();
        Object.Scale = Vector3.Zero;
        Object.ScaleTo(Grown, .4f).After(delay).Ease(Ease.OutBack).RealTime();
        range.Object.Scale = Vector3.Zero;
        range.Object.ScaleTo(Arm, 1).After(delay + .3f).Ease(Ease.OutQuad).RealTime();
    }

    /// <summary>How far the owner's arm reaches round the place, as a part of its least.</summary>
    float Arm => 1 + .1f * (Area?.Owner?.Military ?? 0);

    protected override void Update()
    {
        if (Area == null) return;
        if (second.Due()) Show();
        if (!news.Active || !glow.Due()) return;
        (flash.alpha, flash.Object.Scale) = (1, new Vector3(1));
        flash.Object.ScaleTo(2.4f, .8f);
        flash.FadeTo(0, .8f);
    }

    void Show()
    {
        var (area, land) = (Area!, Area!.pepleMapData);
        (icon.sprite, nameLabel.text) = ($"area_{area.index}", area.Name);
        (plate.style, plate.alpha, icon.grey) = (area.IsHeld ? "round.main" : "round", area.IsSeen ? 1 : Unseen, !area.IsSeen);
        (ring.colour, ring.alpha) = (area.IsHeld ? Tones.Amber : Owners[Math.Clamp(land.trideId, 0, Tribe.Gangs)], area.IsSeen ? 1 : Unseen);
        range.Active = area is { IsSeen: true, IsHeld: false, Owner: not null } && Tribe.AreKnown;
        (range.colour, range.alpha) = (Owners[Math.Clamp(land.trideId, 0, Tribe.Gangs)], .15f + .06f * (area.Owner?.Military ?? 0));
        nameLabel.colour = area.IsSeen ? Tones.Text : Tones.Dim;
        (owner.Active, owner.sprite) = (area.IsSeen, $"tribe_{land.trideId}");
        (treaty.Active, treaty.sprite) = (area.IsSeen && area.Treaty != 0, SignOf(area.Treaty));
        (facts.Active, garrison.Active) = (area.IsSeen && !area.IsHeld, area.IsHeld);
        (strength.text, strength.colour) = (Short(area.Strength), Danger(land.diffLevel));
        Things.ShowIcons(things, [.. land.Materials]);
        soldiers.text = land.GetSoldierDic().Values.Sum().ToString();
        (days.text, days.colour) = (Days(area.DaysLeft), Tones.Stamina(area.DaysLeft / 3));
        news.Active = area.areaFieldType > AreaUIUnit.Plain;
        newsIcon.sprite = area.specialObjId > 0 ? area.specialObjId.ToString() : area.areaFieldType switch
        {
            AreaUIUnit.Market => "shop",
            AreaUIUnit.Party => "dice",
            _ => "warning",
        };
    }

    /// <summary>A tick where one may pass; otherwise the face that its people make at the treaty.</summary>
    static string SignOf(int treaty) => treaty switch
    {
        AgreementData.RightOfWay => "check",
        AgreementData.Friendship => "happy",
        AgreementData.Supply => "silly",
        _ => "angry",
    };

    /// <summary>The danger from which on a place is marked.</summary>
    public const int Warns = 2;

    /// <summary>Whoever sends heroes reads about their way, and whether there is something to fear.</summary>
    public static void Warn(Window window, string words, int danger) => (window.Note, window.note.colour) =
        (danger < Warns ? words : string.Format(Text("slot_danger"), words), Danger(danger));

    /// <summary>In which colour the strength of a place is written.</summary>
    public static Colour Danger(int level) => level < Warns ? Tones.Good : level < 4 ? Tones.Amber : Tones.Bad;
}
