namespace Lamplight.Game.State;

/// <summary>What the list of saved games shows of one of them.</summary>
public sealed class archiveData
{
    public int dayIndex; // its slot
    public float day;
    public int coinNum;
    public float oxygenLastDay, foodLastDay, drugLastDay;
    public string gameDataStr = "", wareHouseDataStr = "", misDataStr = "", scDataStr = "", buildingDataStr = "",
        streamDataStr = "", rockDataStr = "", tribeDataStr = "", logDataStr = "", agreementDataStr = "";

    public archiveData() { }

    public archiveData(int dayIndex)
    {
        this.dayIndex = dayIndex;
        if (GameInfo.InstanceOrNull is not { } game) return;
        coinNum = game.curCoinNum;
        day = TimeSystem.Instance.curDay;
        (oxygenLastDay, foodLastDay, drugLastDay) = (game.GetOxygenLastDay(), game.GetFoodLastDay(), game.GetDrugLastDay());
    }
}
