namespace Lamplight.Game.Rogues;

/// <summary>
/// What people say while something goes wrong, by the keys of their words. Whoever speaks picks one by chance: a thief comes
/// every few minutes, and nobody laughs at the same line twice.
/// </summary>
static class RogueTalk
{
    // ---- Thieves
    public static readonly string[] ThiefLooksRound =
    [
        "好久没练手了!", "好久没遇到大活了！", "现在大家都这么穷了么！", "没有挑战啊！",
        "thief_look_1", "thief_look_2", "thief_look_3", "thief_look_4", "thief_look_5", "thief_look_6",
    ];
    public static readonly string[] ThiefFindsVictim = ["呵呵，找到目标了", "thief_pick_1", "thief_pick_2", "thief_pick_3"];
    public static readonly string[] ThiefHasIt = ["呵呵，得手了！！！", "thief_got_1", "thief_got_2", "thief_got_3"];

    /// <summary>Caught with a full sack.</summary>
    public static readonly string[] Excuses =
    [
        "好吧好吧，东西我都不要了！", "thief_excuse_1", "thief_excuse_2", "thief_excuse_3", "thief_excuse_4", "thief_excuse_5", "thief_excuse_6",
    ];
    public static readonly string[] GoesHomeRich =
    [
        "呵呵，今天收入不错！", "呵呵，不要哭啊，还没完呢！", "现在世道太艰难了，总碰到穷鬼！",
        "thief_home_1", "thief_home_2", "thief_home_3", "thief_home_4",
    ];
    public static readonly string[] DrivenOff =
    [
        "我会报仇的！！！！", "你们会感受到这个世界的善意的！！！", "太丢人了,会被这样的弱鸡驱赶！！！！", "当屠杀来临的时候，不要后悔！！",
        "thief_chased_1", "thief_chased_2", "thief_chased_3", "thief_chased_4",
    ];

    // ---- Robbers
    public static readonly string[] RobberLooksRound =
    [
        "今天上班有点早!", "希望今天有个好收成！", "最近一定都没有挑战性！", "好无聊，过来看看！",
        "rob_look_1", "rob_look_2", "rob_look_3", "rob_look_4",
    ];
    public static readonly string[] RobberInBadWeather = ["这种破天气，这样站着合适么！", "rob_weather_1"];
    public static readonly string[] RobberFindsVictim = ["呵呵，发现一个我的钱罐子！！！", "rob_pick_1", "rob_pick_2"];
    public static readonly string[] RobberPoked = ["我是谁，你知道么!", "rob_poked_1", "rob_poked_2"];
    public static readonly string[] RobberDemands = ["赶紧给钱！", "rob_pay_1", "rob_pay_2", "rob_pay_3", "rob_pay_4"];

    /// <summary>One in five would rather have become a baker.</summary>
    public static readonly string[] ShyRobberDemands = ["rob_shy_1", "rob_shy_2", "rob_shy_3", "rob_shy_4", "rob_shy_5"];
    public static readonly string[] Victim = ["放过我吧！", "victim_1", "victim_2", "victim_3", "victim_4"];

    // ---- Bystanders
    /// <summary>Said by children and old people close to a thief, before anybody has lost anything.</summary>
    public static readonly string[] SpotsThief = ["spot_thief_1", "spot_thief_2", "spot_thief_3", "spot_thief_4"];
    /// <summary>Has just missed something.</summary>
    public static readonly string[] Robbed = ["我的东西都丢了！！！", "stop_thief_1", "stop_thief_2", "stop_thief_3", "stop_thief_4"];

    // ---- The unpaid
    public static readonly string[] Chants = ["还我们血汗钱！！！", "chant_1", "chant_2", "chant_3", "chant_4", "chant_5"];

    // ---- Rooms, pipes and air
    public static readonly string[] InGas = ["gas_1", "gas_2", "gas_3"], AtSteam = ["steam_1", "steam_2", "steam_3"],
        InBrokenRoom = ["broken_1", "broken_2"];

    // ---- The bitten, and whoever knows their name
    public static readonly string[] Ill = ["好难受", "ill_1", "ill_2", "ill_3", "ill_4", "ill_5", "ill_6"];
    public static readonly string[] FriendOfIll = ["ill_friend_1", "ill_friend_2", "ill_friend_3"];
}
