namespace Lamplight.Game.Tutorial;

/// <summary>What the escape pod writes on its screen, entry by entry. It changes its tune once it has heard the player's name.</summary>
sealed class PodLog
{
    /// <summary>The entry that asks for the name.</summary>
    public const int Prompt = 12;

    /// <summary>Keys of content/texts; an empty one leaves a line free.</summary>
    readonly string[] lines =
    [
        "行动机体激活中...", "", "", "三代Y-273KI型芯片运转中...", "指挥官记忆植入中...", "通讯系统正常...", "思维回路系统正常...", "",
        "地点信息确认完毕...", "发射仓准备完毕...", "", "", "请输入您的名称:", "", "", "", "身份信息已确认...", "", "", "任务再次确认...",
        "消灭X-2星球D7区夜袭者", "拯救X-2星球D7区幸存者", "准备脱离...", "", "", "", "出发",
    ];

    string? name; // shown as it was typed, even if it means something elsewhere

    public int Count => lines.Length;

    /// <summary>The entry in the player's language, and as it was first written.</summary>
    public (string Shown, string Original) this[int index]
    {
        get
        {
            var start = index == 0 ? "" : "\n";
            var words = index == Prompt + 2 ? name : null;
            return (start + (words ?? Text(lines[index])), start + lines[index]);
        }
    }

    /// <summary>A name of one's own makes the machine doubt everything.</summary>
    public void Answer(string name)
    {
        lines[Prompt + 1] = "输入为";
        lines[Prompt + 2] = this.name = name;
        if (name == Text(UserData.DefaultName)) return;
        lines[Prompt + 3] = "???";
        lines[Prompt + 4] = "!!";
    }
}
