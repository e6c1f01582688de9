namespace Lamplight.Game.Rocket;

/// <summary>
/// What the whole shaft tells of the Ember: it gets lighter with each component, every whole room hums a note of one chord, and
/// after the last component somebody hangs up bulbs. The day on which it may fly is told to everybody.
/// </summary>
public sealed class EmberGlow : Script
{
    const float Unlit = .15f;

    readonly List<RocketPart> humming = [];
    Every second = new(1);
    InfoTipUnit? sign; // over the feed, as long as the Ember can leave

    SceneObject? shaft;

    protected override void Update()
    {
        if (second.Due() && GameInfo.InstanceOrNull is { isInit: true }) Flash();
    }

    void Flash()
    {
        if (!shaft.Exists()) shaft = Stage.Objects.Find("rocketShaft");
        if (shaft == null) return;
        var light = Unlit + (1 - Unlit) * Readiness.GetComponentRate();
        foreach (var iron in (string[])["walls", "tower"]) shaft.Find(iron)?.Get<Model>()?.power = light;
        shaft.Find("garland")?.Active = Readiness.Fitted == Readiness.Components && !Launch.IsOn;
        foreach (var part in RocketManager.Instance.rockPartList.Skip(1).Where(part => part.IsWhole).Except(humming).ToList())
        {
            humming.Add(part);
            Hum(humming.Count, part);
        }
        if (!Launch.IsOn && InfoTipManager.InstanceOrNull is { } feed) ShowReadiness(feed);
    }

    void ShowReadiness(InfoTipManager feed)
    {
        if (!Readiness.CanLeave)
        {
            if (sign.Exists()) sign.DoDestroy();
            return;
        }
        if (!sign.Exists()) Announce(feed);
        sign?.infoContent?.text = $"{Readiness.Total * 100:0}%";
    }

    void Announce(InfoTipManager feed)
    {
        sign = feed.InsetTopInfoTip(new InfoTipData("", -1, infoTipType.topTip) { topTip = "rocket" });
        sign?.ShowWayTo(RocketManager.Instance.GetRockpartByID(RocketPart.ControlRoom)!.OnClick, isReadOnce: false);
        Notices.ShowLine(Text("ember_is_ready"));
        MyTool.SetAudio("powerUp");
    }

    static void Hum(int note, RocketPart part) =>
        new SceneObject("hum", part.Object).Add(new Sound { use = $"emberHum{note}", loop = true, placed = 1 });
}
