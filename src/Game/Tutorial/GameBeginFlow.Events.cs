namespace Lamplight.Game.Tutorial;

// Scenes that missions play when their reward is taken.
public sealed partial class GameBeginFlow
{
    const int EndIsNear = 509; // from here on the days are counted

    /// <summary>Plays the scene of this name, with its present, if it brings one.</summary>
    public void ActiveMisEvent(string misEvent)
    {
        if (Game.misEventDefData.Values.FirstOrDefault(scene => scene.misEvent == misEvent) is not { } scene) return;
        DialogPanel.Instance.FlashData(scene.chatList, isGuildChat: false); // a story: whoever skips lessons hears it all the same
        if (scene.giftId > 0) Home.CreateDropUnitFromBase(scene);
        if (scene.ID != EndIsNear) return;
        TimeSystem.Instance.SetCountDown();
        MainUIPanel.InstanceOrNull?.dayAndDebt?.FlashDay(true);
        Run(CountDownAction());
    }

    IEnumerable<Wait> CountDownAction()
    {
        yield return Seconds(1);
        yield return Until(NobodyTalks);
        yield return Seconds(.5f);
        Notices.ShowLine(Text("倒计时开始！"));
        ArchiveInfo.Instance.SaveCurArchive(ArchiveInfo.Running);
    }
}
