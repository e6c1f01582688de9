namespace Lamplight.Game.Events;

/// <summary>A story told in up to three texts, with a question or a reward at its end.</summary>
public sealed class PlotsData
{
    public int ID;
    public string title = "";
    public string contentA = "", contentB = "", contentC = "";
    public string finalContent = "";
    public List<string> contentList = []; // the texts in the order of the telling
    public int misId;
    public string image = "";
    public bool isActive;
    public int answer = -1; // the right option of a question
    public string optionA = "", optionB = "", optionC = "";
    public int yesNextId = -1; // above 0 it ends with yes or no
    public int actorId;
    public int activeLevel;
    public int rewardId = -1, rewardNum; // coins below 0 are a price
    public int objId, rowNum;
    public int inHome; // 1 told in the bunker, else met outside

    public PlotsData() { }

    public PlotsData(PlotsData source)
    {
        Records.Copy(source, this, except: [nameof(isActive), nameof(contentList)]);
        Init();
    }

    public void Init()
    {
        contentList.Add(contentA);
        if (contentB != "") contentList.Add(contentB);
        if (contentC != "") contentList.Add(contentC);
    }
}
