namespace Lamplight.Game.World;

/// <summary>One square of the map: ground, ruins in the way, or something worth digging up.</summary>
public sealed class WorldGrid : Script
{
    const float Stray = 2, IconSize = 2.3f, IconStep = .86f;
    const int Rich = 2;

    /// <summary>What is dug where: every material looks like one of three kinds of deposit.</summary>
    static readonly int[][] Deposits = [[10, 14, 20, 23, 25], [11, 15, 17, 18, 19], [12, 13, 16, 21, 22, 24]];

    static readonly string[] Diggers = ["未占领", "已占领", "被其他势力影响"];

    static readonly Dictionary<Disaster, float> Weather = new()
    {
        [Disaster.inWind] = .7f, [Disaster.inRain] = .7f, [Disaster.inFlash] = .6f, [Disaster.inSGS] = .5f,
        [Disaster.inFog] = .8f, [Disaster.inDry] = .7f,
    };

    public Model body = null!;
    public SceneObject moodG = null!;
    public Billboard matIcon = null!;
    /// <summary>Seen from any height while the player looks for a place to dig.</summary>
    public SceneObject rich = null!;
    public Billboard richIcon = null!;

    public WorldGridData data = null!;

    public Disaster curDisaster => World.WeatherAt(Middle);

    static WorldScenceManager World => WorldScenceManager.Instance;

    /// <summary>The middle of the square. What is seen of it stands a little aside, or the country would be a board.</summary>
    public Vector3 Middle { get; private set; }

    public void Init(WorldGridData data)
    {
        this.data = data;
        Middle = World.GetAreaPos(data.rowIndex, data.lineIndex);
        // The same place in every game: nobody's deposit moves because he has slept over it.
        var stray = new Chance(data.rowIndex * World.maxIndex + data.lineIndex);
        Position = Middle + new Vector3(stray.Range(-Stray, Stray), 0, stray.Range(-Stray, Stray));
        var isDeposit = data.Kind == WorldGridData.Deposit;
        body.use = data.Kind switch
        {
            WorldGridData.Deposit => "map.mat." + Math.Max(0, Array.FindIndex(Deposits, group => group.Contains(data.matId))),
            WorldGridData.Wall => "map.wall." + data.type % 10,
            _ => "map.none." + data.type % 10,
        };
        moodG.Active = isDeposit;
        if (isDeposit) (matIcon.picture, matIcon.size) = (data.matId.ToString(), IconSize + IconStep * data.level);
    }

    /// <summary>The best deposits are worth a march, and say so; so does what hides something rare.</summary>
    public void ShowIfRich(bool show)
    {
        rich.Active = show && data.HasMaterial && (data.level == Rich || data.HidesSomething);
        if (rich.Active) (richIcon.picture, richIcon.size) = (data.HidesSomething ? data.specialObjId.ToString() : matIcon.picture, matIcon.size);
    }

    /// <summary>What somebody digs up here in a second.</summary>
    /// <param name="rate">1 with thirty people.</param>
    public float GetMatOutput(float rate) => data.preDayOutput / TimeSystem.Instance.oneDayTime * rate * GetOutputRateByDisaster();

    /// <summary>What else turns up in a second: crystals, and with luck the one thing that lies hidden here.</summary>
    public IEnumerable<(int Id, float Amount)> LookRound(float rate)
    {
        var partOfDay = rate / TimeSystem.Instance.oneDayTime;
        if (data.enengyOutput > 0) yield return (Ids.enengyID, data.enengyOutput * partOfDay);
        if (!data.HidesSomething || !Chance.Roll(data.specailObjRate * partOfDay)) yield break;
        yield return (data.specialObjId, 1);
        data.specialObjId = -1;
    }

    public float GetOutputRateByDisaster() => Weather.GetValueOrDefault(curDisaster, 1);

    /// <summary>What one should know before somebody is sent there.</summary>
    public string AtAGlance => $"{data.lastV:0}/{data.totalV:0}  ·  {WhoDigs}";

    /// <summary>How long one outpost with thirty people could dig here.</summary>
    public float DaysLeft => data.lastV / MathF.Max(1, data.preDayOutput * GetOutputRateByDisaster());

    /// <summary>The first whose people come here to dig.</summary>
    public Tribe? Tribe => World.worldTribeList.Find(home => home.Reaches(Middle))?.tribe;

    /// <summary>0 nobody's, 1 the player's, 2 within a tribe's reach.</summary>
    public int GetBelongType() =>
        Tribe != null ? 2 : World.worldStrongpointUnitList.Exists(post => post.Digs(this)) ? 1 : 0;

    public string WhoDigs => string.Format(Text(Diggers[GetBelongType()]), Tribe?.People);
}
