namespace Lamplight.Game.Buildings;

// Whoever turns up with empty hands gets a bat and two rations, and learns which end is which.
public sealed partial class Camp
{
    public const int MostInTraining = 10;
    const int SecondsEach = 120;

    public const int Trainee = 1700;

    /// <summary>What so many recruits are given.</summary>
    public static Price KitFor(int num) =>
        Price.Of(Game.itemDefData[Trainee].GetMatDic().Select(part => KeyValuePair.Create(part.Key, part.Value * num)));

    public void Train(int num)
    {
        if (data.trainNum > 0 || num < 1) return;
        (data.trainNum, data.trainTime, needSave) = (num, num * SecondsEach, true);
    }

    /// <summary>One after the other joins those who wait for orders.</summary>
    void GoOnTraining()
    {
        if (data.trainNum < 1) return;
        data.trainTime--;
        if (data.trainTime > (data.trainNum - 1) * SecondsEach) return;
        data.trainNum--;
        needSave = true;
        TakeIn(Trainee, 1);
        if (data.trainNum == 0) InfoTipManager.Tell(Text("army_trained"), infoTipType.gather, place: Position);
    }

    /// <summary>Whoever was ready in the meantime reports within the next seconds.</summary>
    public override void LeaveOutputProduce(int deltalTime) => data.trainTime = Math.Max(data.trainNum, data.trainTime - deltalTime);

    /// <summary>The camp is torn down; one that moves takes its recruits along.</summary>
    public override void CleanFactoryData()
    {
        if (data.trainNum > 0) KitFor(data.trainNum).GiveBack();
        data.trainNum = 0;
        base.CleanFactoryData();
    }
}
