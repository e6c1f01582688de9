namespace Lamplight.Game.People;

/// <summary>News of gangs that go to war: why, that they gather, and that they arm. Texts by their keys.</summary>
static class GangNews
{
    public readonly record struct Reasons(string Why, string Gathers, string Arms);

    /// <summary>By the kind of gang.</summary>
    public static readonly Dictionary<int, Reasons> ByGang = new()
    {
        [0] = new(
            "工程队一些成员因为无钱不得不吃土。",
            "工程队认为需要通过战争获得自己的报酬。",
            "有人群在策划购买大量武器。"),
        [1] = new(
            "一些农民感觉深深地被欺骗了。",
            "农夫们组织起来要攻击地堡了。。",
            "收割队用在世界求购军火。"),
        [2] = new(
            "部分采气队成员因无钱换肺死亡。",
            "采气队组织了一些人马，要夺回自己的利益。。",
            "采气队在积极囤积战争物质。"),
        [3] = new(
            "有人因为欠薪饿死，激发了人们极大的愤怒。",
            "欠薪的人招募了敢死队，誓死要夺回自己的报酬。",
            "有人群在筹款卖武器"),
        [5] = new(
            "被抢，非常生气!",
            "",
            ""),
        [6] = new(
            "工作中死亡的维修队成员抚恤金中断，家人沦为乞丐。",
            "维修队被号召起来为抚恤金而战斗。",
            "维修队放弃了维修破旧的武器。"),
    };

    /// <summary>Whom an armed gang has won over, by the number of that people's land.</summary>
    public static readonly Dictionary<int, string> Allies = new()
    {
        [0] = "发现武装队伍联合了铁路兄弟会。",
        [1] = "发现武装队伍联合了市民会。",
        [2] = "发现武装队伍联合了自然乌托邦。",
        [3] = "发现武装队伍联合了天神教",
        [4] = "发现武装队伍联合了匪帮势力。",
        [100] = "发现武装队伍出卖灵魂，联合了夜袭者。",
    };
}
