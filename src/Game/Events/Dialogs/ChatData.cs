/*
 * Holds one line of a conversation and the numbers by which DialogPanel decides what follows.
 * ShowButtons chooses between options, a question and plain reading on; Settle gives or charges by
 * type and reward. Each constructor fills what its kind of line needs, and the defaults left
 * elsewhere mean no options, no payment and no jump.
 */
namespace Lamplight.Game.Events;

/// <summary>One line of a dialogue, with what the player may answer.</summary>
public sealed class ChatData
{
    public int ID;
    public int type = 1; // 1 plain, 8 a plot's, 11 a field battle's, 100 a plot mission's
    public string title = "chat";
    public int misId, misStep = -1;
    public int actorId;
    public string actorName = "";
    public ActorData actorData = new(); // who speaks
    public string content = "";
    public string image = "";
    public int mapId, mapStep;
    public int yesNextId, noNextId;
    /// <summary>
    /// Index of the right option, 0 to 2; below 0 there are none to choose from.
    /// </summary>
    public int answer = -1;
    public string optionA = "", optionB = "", optionC = "";
    /// <summary>
    /// Above 0 is given; below 0 is a price if rewardId is 0, so -50 costs 50 coins.
    /// </summary>
    public int rewardId = -1, rewardNum;
    public int plotsId = -1;
    public string finalContent = "";
    public int objId, areaId;
    public string yesStr = "", noStr = ""; // two buttons and the lines they lead to
    /// <summary>
    /// Positions in the panel's list, not IDs; below 1 there is no jump, so position 0 can't be a
    /// target.
    /// </summary>
    public int yesId, noId;
    public string speEff = "";

    public ChatData() { }

    /// <summary>Words alone.</summary>
    public ChatData(int actorId, string str) : this(actorId, str, "", "", -1, -1, -1, "") { }

    public ChatData(int actorId, string str, string yesStr, string noStr, int yesId, int noId, int id, string speEff)
    {
        this.actorId = actorData.ID = actorId;
        content = str;
        (this.yesStr, this.noStr, this.yesId, this.noId) = (yesStr, noStr, yesId, noId);
        ID = id;
        this.speEff = speEff;
    }

    public ChatData(int actorId, string str, string image, int id)
    {
        actorData.ID = actorId;
        content = str;
        this.image = image;
        ID = id;
    }

    /// <summary>
    /// Keeps the caller's own object, so a later change to the speaker shows here too.
    /// </summary>
    public ChatData(ActorData actorData, string str)
    {
        this.actorData = actorData;
        content = str;
    }

    public ChatData(PlotsData plots, string content)
    {
        actorId = actorData.ID = plots.actorId;
        this.content = content;
        title = plots.title;
        type = 8;
        (rewardId, rewardNum, answer) = (plots.rewardId, plots.rewardNum, plots.answer);
        (optionA, optionB, optionC) = (plots.optionA, plots.optionB, plots.optionC);
        (yesNextId, objId, plotsId, areaId) = (plots.yesNextId, plots.objId, plots.ID, plots.rowNum);
        finalContent = plots.finalContent;
    }

    /// <summary>
    /// What is excepted keeps its default: yesId and noId stay 0, and the copy jumps nowhere.
    /// </summary>
    public ChatData(ChatData obj) => Records.Copy(obj, this, except:
        [nameof(title), nameof(actorId), nameof(actorName), nameof(yesStr), nameof(noStr), nameof(yesId), nameof(noId)]);

    public void Init() => actorData.ID = actorId;
}
