namespace Lamplight.Game.Bunker;

// How the bunker greets its Keeper: an old hand sees it light up room by room.
public sealed partial class HomeFieldManager
{
    const int OldHand = 4; // the level of the research centre from which on there is a show

    public List<SceneObject> wealcomeParList = [];

    IEnumerable<Wait> Welcome()
    {
        yield return Until(() => GameInfo.InstanceOrNull is { researchCenter: not null, isInit: true });
        var lessons = GameBeginFlow.InstanceOrNull;
        lessons?.ActiveGuildByFinishMis(flowStep.dropFromRocket);
        if (lessons?.hasActivedStep(flowStep.showAutoOrder) == true && !lessons.hasActivedStep(flowStep.showThief))
            RandomSystem.InstanceOrNull?.gangsList.FirstOrDefault()?.SendSomeThiefOrRober(true, false);

        var level = GameInfo.Instance.ResearchLevel;
        if (level >= OldHand)
        {
            PlayBgAudioByType(WelcomeMusic);
            foreach (var light in wealcomeParList.Take(level))
            {
                light.Active = true;
                yield return Seconds(0.05f);
            }
            Notices.ShowTip(Text("欢迎回来，基地再次激活"));
            yield return Seconds(2);
            foreach (var light in wealcomeParList)
            {
                light.Active = false;
                yield return Seconds(0.05f);
            }
            yield return Seconds(2);
        }
        yield return Seconds(1);
        if (!IsLanding && HomeBattle.InstanceOrNull is not { IsFought: true })
            PlayBgAudioByType(HomeMusic);
    }
}
