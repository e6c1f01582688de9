namespace Lamplight.Game.Explore;

// Thirty steps and some more, and the three ways home: by the exit with everything, by turning back with half of it, or carried.
public sealed partial class ExploreFieldWin
{
    const int FirstSteps = 30, LongMarch = 5;

    public int stepNum;
    public int hasWalkStepNum; // towards what the leader can do

    /// <summary>Steps left. Each that is walked brings the leader's talents nearer.</summary>
    public int StepNum
    {
        get => stepNum;
        set
        {
            if (value < stepNum && Record.actorDataList is [var leader, ..]) value += Lead(leader);
            stepNum = value;
        }
    }

    /// <summary>Who walks in front may know a shorter way, or how to bind up a foot.</summary>
    int Lead(ActorData leader)
    {
        var more = 0;
        if (leader.addOneStepNeed > 0 && ++hasWalkStepNum >= leader.addOneStepNeed)
        {
            (hasWalkStepNum, more) = (0, LongMarch);
            Notices.ShowLine("探险队长途跋涉天赋触发，步数+5");
        }
        if (leader.addHPNeed > 0 && curExploreUnit.totalHP < curExploreUnit.defHP && ++hasWalkStepNum >= leader.addHPNeed)
        {
            hasWalkStepNum = 0;
            curExploreUnit.ChengeHP(1);
            Notices.ShowLine("探险队医疗天赋触发，生命+1");
        }
        return more;
    }

    public void AddStepOrHP(int addedNum, bool byBox)
    {
        if (!byBox)
        {
            var price = Price.Water(LackStepWin.Cost);
            if (!price.Ask()) return;
            price.Pay();
        }
        StepNum += addedNum;
        stepNumLabel.Object.ShakeScale(.3f, .3f);
    }

    public bool HasFinds => Record.hasedObjDic.Count > 0;

    /// <summary>Back the way they came. Whoever runs can't carry everything.</summary>
    public void CancelAddStep() => Leave(touchExit: false);

    void Leave(bool touchExit)
    {
        if (!touchExit && HasFinds && curExploreUnit.totalHP > 0)
        {
            Record.HalveFinds();
            Notices.ShowLine("步数已经用完，探险队不得不丢弃有些东西返回！");
        }
        GoHome(Record);
    }

    void GoHome(ExploreData? party)
    {
        course?.Stop();
        land?.Object.Destroy();
        (land, curMetUnit, isBusy, curExploreUnit) = (null, null, false, null!);
        ExplorePanel.Instance.ComeHome(party);
    }

    public void AllHeroDie()
    {
        course?.Stop();
        ExploreFieldWin_AllHeroDie.Instance.FlashData(Record.actorDataList.Count, AllHeroDieAction);
    }

    /// <summary>Somebody fetches them with all they have, or nobody ever sees them again.</summary>
    void AllHeroDieAction(bool isSaved)
    {
        var party = Record;
        if (!isSaved)
        {
            foreach (var hero in party.actorDataList) Barracks.Lose(hero);
            ExplorePanel.Instance.DelExploreLine(party);
        }
        GoHome(isSaved ? party : null);
    }
}
