namespace Lamplight.Game.Bunker;

// Searchlights over the turret. They can be seen for miles, also by those who shouldn't.
public sealed partial class HomeFieldManager
{
    const int Searchlights = 10;

    public LightShowUnit? lightShowPreab;
    public List<LightShowUnit> lightShowList = [];
    Routine? lightShow;

    /// <summary>The lamps are lit, and whoever has seen them is on the way.</summary>
    public bool InLightShow => lightShow is { IsRunning: true };

    public void OnLightShow(int lightShowType)
    {
        Log("灯光秀");
        PlayBgAudioByType(LightShowMusic);
        while (lightShowPreab != null && lightShowList.Count < Searchlights)
        {
            var light = lightShowPreab.Object.Copy().Get<LightShowUnit>()!;
            (light.Object.Position, light.Object.Rotation) = (default, Quaternion.Identity);
            lightShowList.Add(light);
        }
        lightShow = Run(ZionmbeAttackByLightShow(lightShowType));
    }

    IEnumerable<Wait> ZionmbeAttackByLightShow(int lightShowType)
    {
        foreach (var light in lightShowList)
        {
            light.Flash(lightShowType);
            yield return Seconds(0.05f);
        }
        yield return Seconds(10);
        const int untilTheyCome = 7;
        InfoTipManager.InstanceOrNull?.InsetOneInfoTip(new InfoTipData(Text("有大量夜袭者即将袭击地堡"), untilTheyCome, infoTipType.warWarning));
        yield return Seconds(untilTheyCome);
        yield return Until(() => GameInfo.Instance.InHome && !HomeBattle.Instance.IsTaken);
        if (!IsNight) yield break;
        HomeBattle.Instance.ZombieFloorAttackByLightShow(lightShowType);
        // Nothing is saved any more until the fight is over: whoever leaves before its end may light them again.
        LightShowBut.Heat(lightShowType);
    }
}
