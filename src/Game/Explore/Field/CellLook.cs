namespace Lamplight.Game.Explore;

/// <summary>The ground of one cell, and what stands on it or hangs over it.</summary>
public sealed class CellLook
{
    const float Bounce = .35f;

    /// <summary>The land of each kind, one of several if there are more; and the sign over it, with its height.</summary>
    sealed record Land(string[] Models, string Sign = "", float High = 3);

    /// <summary>What comes out of the fog says so, softly.</summary>
    static readonly Dictionary<exploreEventType, string> Sounds = new()
    {
        [exploreEventType.rob] = "cellFight", [exploreEventType.robAFExplore] = "cellFight", [exploreEventType.pepleRob] = "cellFight",
        [exploreEventType.assisting] = "cellFight",
        [exploreEventType.game] = "cellCards", [exploreEventType.deal] = "cellShop", [exploreEventType.scatteredDeal] = "cellShop",
        [exploreEventType.beg] = "cellCamp", [exploreEventType.plots] = "cellCamp", [exploreEventType.pepleAskforHelp] = "cellCamp",
        [exploreEventType.tellFindHold] = "cellCamp",
        [exploreEventType.box] = "cellFind", [exploreEventType.expedition] = "cellFind",
    };

    static readonly string[] Plain = ["field.plain.0", "field.plain.1", "field.plain.2", "field.plain."];

    /// <summary>What the ground of each place of the region has to itself; 3 is a piece of road.</summary>
    static readonly string[] Grounds =
    [
        "rails", "coal", "3", "planks", "coal", "garden", "3", "garden", "3", "chalk", "mud", "garden", "chalk", "runway", "runway",
    ];

    static readonly Land Nothing = new(Plain), Unknown = new(["area_unknownArea"], "area_unknownArea");

    static readonly Dictionary<exploreEventType, Land> Kinds = new()
    {
        [exploreEventType.get] = new(["area_someOne"], "area_someOne"),
        [exploreEventType.lost] = new(["area_someOne"], "area_someOne"),
        [exploreEventType.plots] = new(["area_plots"], "area_plots"),
        [exploreEventType.box] = new(["area_box"]),
        [exploreEventType.beg] = new(["area_beg"], "area_beg", 3.2f),
        [exploreEventType.expedition] = new([], "area_expedition", 4),
        [exploreEventType.scatteredDeal] = new(["area_stall"], "area_stall", 3.4f),
        [exploreEventType.deal] = new(["area_caravan"], "area_caravan", 3.4f),
        [exploreEventType.game] = new(["area_miniGame"], "area_miniGame", 3.2f),
        [exploreEventType.assisting] = new(["area_assisting"], "area_assisting", 3.8f),
        [exploreEventType.pepleAskforHelp] = new(Plain, "area_beg"),
        [exploreEventType.rock] = new(["area_rock", "area_rock.1"]),
        [exploreEventType.hideArea] = new(["area_hide", "area_hide.1", "area_hide.2"]),
        [exploreEventType.rob] = Nothing, [exploreEventType.pepleRob] = Nothing, [exploreEventType.robAFExplore] = Nothing,
    };

    readonly ExploreFieldUnit unit;
    readonly SceneObject spot;
    readonly int variant, area;
    ExploreEventData? shown;
    bool wasSeen;
    SceneObject? land, sign;

    public CellLook(ExploreFieldUnit unit, int area, SceneObject parent)
    {
        (this.unit, this.area, variant) = (unit, area, Variant(unit));
        spot = new SceneObject($"unit {unit.x}_{unit.y}", parent) { Position = FieldLand.PlaceOf(unit) };
        Put(unit.isActive ? ModelOf() : Fog);
        (wasSeen, shown) = (unit.isActive, unit.eventData);
        if (wasSeen) ShowSign();
    }

    /// <summary>No two neighbours alike, as far as that goes.</summary>
    public static int Variant(ExploreFieldUnit unit) => ((unit.x * 73856093) ^ (unit.y * 19349663)) >> 5 & 1023;

    string Fog => "fog." + (unit.x * 3 + unit.y * 7) % 5;

    public bool HasChanged => unit.isActive != wasSeen || unit.isActive && unit.eventData != shown;

    Land Kind => unit.eventData == null ? Nothing : Kinds.GetValueOrDefault(unit.type, Unknown);

    string ModelOf()
    {
        if (unit.isEnter || unit.isExit) return unit.isExit ? "exit" : "enter";
        if (unit.eventData is { type: exploreEventType.outputObj } deposit) return FieldDeposits.ModelOf(deposit.objId, variant);
        if (unit.eventData is { type: exploreEventType.expedition } ruin) return "area_expedition." + ruin.ID; // as its words tell
        var model = Kind.Models[variant % Kind.Models.Length];
        return model.EndsWith('.') ? model + Grounds[area] : model;
    }

    /// <summary>Shows what is there now. Answers what is heard of it, if it comes out of the fog.</summary>
    public string? Refresh()
    {
        var comesFromFog = !wasSeen && unit.isActive;
        // Whoever has only walked in or out leaves the ground as it was.
        var isOnlyPassing = !comesFromFog && FieldPeople.Walks(shown) != FieldPeople.Walks(unit.eventData)
            && (shown == null || unit.eventData == null);
        (wasSeen, shown) = (unit.isActive, unit.eventData);
        if (isOnlyPassing) return null;
        if (comesFromFog) LiftFog();
        Put(ModelOf());
        if (unit.eventData != null) Shake();
        ShowSign();
        return comesFromFog ? Sounds.GetValueOrDefault(unit.type) : null;
    }

    void Put(string model)
    {
        land?.Destroy();
        land = new SceneObject("land", spot);
        land.Add(new Model { use = model });
    }

    void LiftFog()
    {
        var fog = new SceneObject("fog", spot);
        fog.Add(new Model { use = Fog });
        fog.MoveTo(new Vector3(0, -2.6f, 0), .5f).Ease(Ease.InQuad);
        fog.Destroy(after: .5f);
        var wisp = new SceneObject("wisp", spot);
        wisp.Add(new Effect { use = "fieldfoggoes" });
        wisp.Destroy(after: 2);
    }

    void ShowSign()
    {
        sign?.Destroy();
        sign = null;
        if (unit.eventData == null) return;
        // Who sees a heap wants to know of what.
        var (icon, high) = unit.type == exploreEventType.outputObj ? (unit.eventData.objId.ToString(), 2.6f) : (Kind.Sign, Kind.High);
        if (icon == "") return;
        sign = new SceneObject("sign", spot) { Position = new Vector3(0, high, .4f) };
        sign.Add(new FieldSign { icon = icon });
    }

    public void Shake()
    {
        if (land == null) return;
        land.Scale = new Vector3(1, .6f, 1);
        land.ScaleTo(1, Bounce).Ease(Ease.OutBack);
    }
}
