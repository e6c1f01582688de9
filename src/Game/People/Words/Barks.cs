namespace Lamplight.Game.People;

/// <summary>
/// What people say on their way, in a crowd, in a fight. Each sentence is the key of its words in content/texts, where it
/// may read quite differently.
/// </summary>
static class Barks
{
    /// <summary>On the way to a room, by the room's kind; 0 is for everywhere.</summary>
    public static readonly Dictionary<int, string[]> ToRooms = new()
    {
        [0] =
        [
            "莫挡道！", "东西真贵！", "要是能住进来就好了！", "强盗太可恶了！", "要提防小偷！", "辐射风暴又严重了！",
            "没有真爱！", "奸商！我的氧气罐不够了！",
        ],
        [Ids.foodFactoryID] =
        [
            "好饿，好饿！", "好渴，好渴！！", "好吃的！", "我要吃个够！",
        ],
        [Ids.energyFactoryID] =
        [
            "我要装备！", "希望能有好装备！", "环境太恶劣了",
        ],
        [Ids.bulletFactoryID] =
        [
            "武装自己！", "我要武器！", "要补充弹药了！", "武器坏了！",
        ],
        [Ids.drugFactoryID] =
        [
            "药！", "药物随身带！", "抗生素！",
        ],
        [Ids.equipFactoryID] =
        [
            "有好设备！", "工具坏了！", "差一些设备！",
        ],
        [Ids.campID] =
        [
            "给吃的就干！", "打击坏人！", "有枪才有尊严！",
        ],
        [Ids.wareHouseID] =
        [
            "环境太恶劣了！", "要是能住进来就好了！", "东西真贵！", "shop_list", "shop_cake", "shop_springs", "shop_shelf", "shop_change",
            "shop_lamp", "shop_present", "shop_lid", "shop_return", "shop_look", "shop_last", "shop_bag", "shop_credit",
        ],
    };

    /// <summary>A room may also have words of its own in the texts: toRoom_102, and toRoom_102~2 as another way to say it.</summary>
    public static string[]? ToRoom(int kind) =>
        Stage.Current.Texts.Has("toRoom_" + kind) ? ["toRoom_" + kind] : ToRooms.GetValueOrDefault(kind);

    /// <summary>On the way after sunset.</summary>
    public static readonly string[] AtNight =
    [
        "希望不要遇到夜袭者！", "听说地堡很安全！", "要是能住进来就好了！", "可以免费呼吸地堡的氧气了！",
        "要提防小偷！", "希望不会被咬！", "怎么没看到巡逻的队伍！", "感觉好危险的样子！",
    ];

    /// <summary>Residents among themselves.</summary>
    public static readonly string[] AtHome =
    [
        "home_rain", "home_snorer", "home_soup", "home_socks", "home_sky", "home_lamp", "home_cards", "home_birthday", "home_promotion",
        "home_shower", "home_pipes", "home_rocket",
    ];

    /// <summary>Soldiers among themselves, between two alarms.</summary>
    public static readonly string[] InCamp =
    [
        "camp_pot", "camp_left", "camp_letter", "camp_boots", "camp_quiet", "camp_dummy", "camp_sentry", "camp_bunk", "camp_nail",
        "camp_hit", "camp_soup", "camp_promotion",
    ];

    /// <summary>Heroes between two journeys.</summary>
    public static readonly string[] OfHeroes =
    [
        "hero_socks", "hero_cards", "hero_map", "hero_scar", "hero_bed", "hero_rain", "hero_song", "hero_trunk",
    ];

    /// <summary>With these the player teases a visitor into buying.</summary>
    public static readonly Dictionary<showType, string[]> Teasing = new()
    {
        [showType.qianxi] =
        [
            "路远会饿死！", "没装备会死", "保命药品还不足吧", "路还远，买点东西吧！", "要不要买点水", "面包老香了",
        ],
        [showType.jiche] =
        [
            "没油了吧", "弹药够么", "你车子要修了", "加点油，加点油", "你车没油了", "武器是没子弹了吧，买点儿",
        ],
        [showType.getLost] =
        [
            "路远会饿死", "烂装备才会迷路", "买点东西告诉方向", "跑累了吧，买点吃喝？", "买点装备吧！",
        ],
        [showType.beChared] =
        [
            "赶紧进来", "进来不会死", "下面很安全", "我会保护你", "快！",
        ],
        [showType.duizhi] =
        [
            "你好怂", "不敢上吧", "胆子好小", "咋还不打", "上啊，怂啥", "还打不打", "打完，有药卖啊",
            "打吧！我这里有疗伤药！",
        ],
        [showType.hurt] =
        [
            "没药会死的", "流血不止会死", "伤口感染会死", "这里有救命药", "买点药治伤吧", "再不买药治伤就会死啊",
        ],
        [showType.asylum] =
        [
            "现在东西打折", "吃的准备足了么？", "装备齐了么？", "药品不够吧？", "再准备充分点吧！",
            "待着也是待着，买点东西吧！", "饿不饿啊！",
        ],
    };

    /// <summary>Of a worker.</summary>
    public static readonly string[] LastWords =
    [
        "老婆！", "面包！", "钱！", "痛！", "工资啊！", "不想死！", "肚子烂掉了！", "可恶！",
    ];

    /// <summary>People who cross the land.</summary>
    public static readonly string[] OnTheRoad =
    [
        "累", "哪里有乐土", "哎", "为什么", "想放弃了", "家", "什么时候是个头", "哪里才是绿洲啊", "要不换个部落",
        "可恶的战争", "可恶的资本干涉", "我又能做什么，我只有10岁", "麻烦的侵略者", "万恶的资本强盗",
        "什么才能拯救我们",
    ];

    /// <summary>Who runs about without knowing where to.</summary>
    public static readonly string[] Lost =
    [
        "这是哪里", "迷路了", "不该跟着", "智障头目", "算了", "好想买点东西", "歇歇啊！", "到底谁是头！", "啥情况！",
        "弱智啊！", "瞎！",
    ];

    /// <summary>Who chases somebody.</summary>
    public static readonly string[] Chasing =
    [
        "还跑", "追", "打", "别跑", "小子，别跑", "真能跑啊", "快累死", "这小子咋得罪老大了", "这小子太能跑了",
        "追，别让他跑了", "这小子是窜地鼠吧", "算了", "有点可怜", "要不放过他！", "别跑！", "杀！", "好灵活啊！",
        "真抗揍！",
    ];

    /// <summary>Two crowds that face each other.</summary>
    public static readonly string[] FacingOff =
    [
        "尿急了", "有点不讲究啊", "腿麻了", "还不动手", "啥时整", "眼睛瞪得累了", "你愁啥", "瞅你咋地", "你瞅个试试",
        "来啊，练练", "谁怕谁", "还要站多久", "脚都麻了", "来啊，来啊", "算了", "氛围不浓啊", "大家情绪没上来啊！",
        "等下别跑！", "杀！", "好紧张！", "就这样杵着！", "尴尬",
    ];

    /// <summary>In the middle of it.</summary>
    public static readonly string[] Fighting =
    [
        "为了地堡的荣光", "怒吼吧，兄弟们", "不胜利勿宁死", "杀", "偷袭我，不讲规矩", "诶...诶...诶...",
        "打哪呢，阴招啊", "猴子偷桃", "白虎掏心", "无敌挠痒手", "残影撩档腿", "不按套路出招啊！", "小鸡啄蛋",
        "打不着，诶，打不着", "连环乱打掌", "别打脸，别打脸", "啊...啊...", "敢不敢别放开我头发", "谁挠我胳肢窝",
    ];

    /// <summary>When it is over.</summary>
    public static readonly string[] AfterFight =
    [
        "这次手下留情了", "提到裆部了", "痛", "还是你们猛", "下次看到我们绕道走", "我超猛", "有点无聊", "好怂！",
        "可能来错了！", "肚子都饿了！", "不过瘾！", "报仇！", "对面好弱", "哼，一般菜鸟", "下次注意点",
    ];

    /// <summary>The wounded.</summary>
    public static readonly string[] Hurt =
    [
        "哎呦...", "快死了...", "疼...嘶...", "救救我",
    ];

    /// <summary>Who searches for somebody.</summary>
    public static readonly string[] Searching =
    [
        "跑不了的", "别躲了", "呵呵", "费体力", "好好搜搜", "哈哈，快出来吧", "你跑不了的", "搜仔细点",
        "这么大搜达啥时候", "我看到你啦，出来吧",
    ];

    /// <summary>After a search for nothing.</summary>
    public static readonly string[] FoundNobody =
    [
        "又扑空了", "情报有误", "躲哪里呢", "逃不掉的", "要不再搜搜", "走了，走了", "该死的窜地鼠", "这地方蛮乖的",
        "无聊", "来错了！", "肚子都饿了！", "不过瘾！", "报仇！", "该死，咋交代",
    ];

    /// <summary>After a search that had its fight.</summary>
    public static readonly string[] FoundSomebody =
    [
        "过瘾", "可以休息了", "痛", "痛快", "还好装死了", "这些暴力份子", "就知道打打杀杀的", "我超猛", "好刺激",
        "受伤了！", "他们也有点可怜！", "怎么有点同情他们！", "仇恨到底有什么意义！", "报仇！", "我们是正义的么",
    ];
}
