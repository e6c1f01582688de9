namespace Lamplight.Game.Tribes;

// Who sets out for the bunker, and with which words.
public sealed partial class Tribe
{
    const float FavoursOne = .3f;
    const int Fee = 20_000, Threat = 50, LostEnough = 2;

    /// <summary>
    /// Sends somebody with a wish. They wait for peace and for a free place at the turret, and come again after loading.
    /// </summary>
    void Send(RandomEvent wish, string notice = "")
    {
        (wish.curType, wish.tribeId) = (TribeEnvoy.Kind, ID);
        if (wish.actorId < 1) wish.actorId = EnvoyOf(ID);
        System.OnSent(wish, this);
        if (notice != "") InfoTipManager.Tell(OwnWords.Anew(notice));
        RandomSystem.Instance.Expect(wish);
    }

    /// <summary>One wish a day is enough for any host. Anger doesn't wait.</summary>
    bool HasToWait => System.HadVisitToday;

    public void SendBuyApply(int factoryId, int itemId, bool threat)
    {
        if (HasToWait) return;
        if (factoryId < 1 || itemId < 1)
        {
            var factories = Home.GetActivedFactroyList().Where(room => GetRandomItemForTribeBuy(room.data.ID) > 0).ToList();
            if (factories.Count == 0) return;
            // The weak would like to keep warm, the strong to stay strong.
            var favourite = data.military > midMilitary ? Ids.equipFactoryID : Ids.energyFactoryID;
            factoryId = (factories.Find(room => room.data.ID == favourite && Chance.Roll(FavoursOne)) ?? Chance.Pick(factories)).data.ID;
            itemId = GetRandomItemForTribeBuy(factoryId);
        }
        var (num, rate) = Fair(itemId, GetBuyObjNum(itemId, true));
        var respects = threat && state.lostWars >= LostEnough;
        if (respects) state.lostWars--;
        Send(new RandomEvent
        {
            wish = (int)infoType.askForBuy, itemId = itemId, itemNum = num, targetType = factoryId,
            rate = rate - (threat && !respects ? Threat : 0),
            words = respects ? "敬仰你们的实力，更相信你们的货物品质！"
                : threat ? "我们实力和名誉告诉我们，一定要实实在在的做互惠的生意，好价格好买卖！"
                : WordsOfFriends ?? WishFor(itemId, factoryId) + WordsOfProtectors("在我们的保护下。你一定经营的不错吧！"),
        }, "有部落商业代表即将到达");
    }

    const int Panels = 1140, Cement = 1150;

    /// <summary>They talk about what the factory is known for. But nobody heats with the panels that are made beside the fuel.</summary>
    static string WishFor(int goods, int maker) => goods is Ids.alloyID or Panels or Cement ? "askForBuy_content_walls"
        : maker < 0 ? "askForBuy_Content" : "askForBuy_content_" + maker;

    (int Num, int Rate) Fair(int itemId, int num) => TradersLedger.Instance.Fair(itemId, num, GetPriceRate(infoType.askForBuy));

    public void SendSaleApply(bool threat, int areaId)
    {
        var mat = areaId > 0 ? GetMatFromSelfAreaID(areaId) : GetMatFromSelfAreas();
        if (HasToWait || mat < 1) return;
        Send(new RandomEvent
        {
            wish = (int)infoType.askForSale, itemId = mat, itemNum = GetSaleObjNum(),
            rate = GetPriceRate(infoType.askForSale) + (threat ? Threat : 0),
            words = threat ? "这些东西一定是你们需要的，相信你们没有拒绝的理由吧！"
                : WordsOfFriends ?? "askForSale_content" + WordsOfProtectors("我们不但保护你们的安全。我们的东西也都是上等货色。你一定没有理由拒绝的。"),
        }, "有部落商业代表即将到达");
    }

    /// <summary>The player has called for this material over the radio, and pays for the hurry.</summary>
    public void SendSeller(int mat) => Send(new RandomEvent
    {
        wish = (int)infoType.askForSale, actorId = GetPepleClient(), itemId = mat,
        itemNum = RandomSystem.Instance.GetSaleObjNum(mat, false), rate = 10 * Chance.Range(5, 7),
        words = "askForSale_Content",
    });

    string? WordsOfFriends => Treaties?.GetFriendlyAgreenment(this) == null ? null
        : data.military < midMilitary ? "我们是友好盟友。现在我们也很困难。希望能以这个价格支持下我们！！" : "我们是友好盟友。我们的价格一定是最好的！！";

    string WordsOfProtectors(string words) => Treaties?.GetHumiliationAgreenment(this) == null ? "" : OwnWords.AndThen + words;

    /// <summary>Crystals against the cold, or something that grows. Whoever has little is asked for less.</summary>
    public void SendHandoutApply()
    {
        if (HasToWait) return;
        var thing = Chance.Pick([Ids.enengyID, .. Game.matDefData.Values.Where(mat => mat.canProduce == 1).Select(mat => mat.ID)]);
        var (stock, num) = (Game.GetObjStoredNum(thing), GetHandoutObjNum());
        if (num < 1) return;
        Send(new RandomEvent
        {
            wish = (int)infoType.askForAHandout, itemId = thing,
            itemNum = Math.Max(1, stock < num ? (stock + num) / 2 : num), actorId = KindOf(Beggar),
            words = thing == Ids.enengyID ? "天气太寒冷了。很多儿童都冻死了。行行好，送点能量块帮助我们御寒吧" : "人们都没有食物了。给点食物原料就好，让我们给孩子们做点吃的吧！",
        });
    }

    public void SendFreeOfferApply()
    {
        var (mat, num) = (GetMatFromSelfAreas(), GetOfferObjNum());
        if (HasToWait || mat < 1 || num < 1) return;
        Send(new RandomEvent
        {
            wish = (int)infoType.freeOffer, itemId = mat, itemNum = num,
            words = "freeOffer_Content" + (AgreeOrRefuseV >= StrongestOpinion ? OwnWords.AndThen + "非常感谢这段时间你对我们的帮助！！" : ""),
        });
    }

    public void SendProtectionFeeApply()
    {
        if (HasToWait) return;
        Send(new RandomEvent
        {
            wish = (int)infoType.protectionFee, itemNum = Fee, words = "我们是这里的商队联盟，如果支付一些我们的管理费，这周可以派商队过来，满足你们发展需要！",
        }, "商盟将过来交谈");
    }

    /// <summary>One paper at a time, however long a battle keeps its bearer waiting.</summary>
    public void SendAgreemnetApply()
    {
        if (RandomSystem.Instance.AllComing.Any(IsMyPaper)) return;
        Send(new RandomEvent { wish = (int)infoType.agreement, targetType = AgreementData.Friendship, words = "我代表部落想你提交一份协议，希望你能认真我们合作的可能性。" });

        bool IsMyPaper(RandomEvent coming) => coming.curType == TribeEnvoy.Kind && coming.tribeId == ID && coming.wish == (int)infoType.agreement;
    }

    /// <summary>They are angry, and want to be told that somebody is sorry. Whoever has set out already only walks faster.</summary>
    public void SendProtest(float days = 0)
    {
        var delay = (int)(days * TimeSystem.Instance.oneDayTime);
        if (RandomSystem.Instance.randomEventList.Find(planned =>
            planned.curType == TribeEnvoy.Kind && planned.tribeId == ID && planned.wish == (int)infoType.protest) is { } planned)
        {
            planned.delayTime = Math.Min(planned.delayTime, delay);
            return;
        }
        Send(new RandomEvent
        {
            wish = (int)infoType.protest, delayTime = delay,
            words = AgreeOrRefuseV > -Fond
                ? "你们一定是一些不可控的因素，没有完成已经答应的承诺。希望你们后面能够履行承诺，否则会有很可怕的事情发生！！"
                : "你们卑鄙的行为严重影响了整个地区的和平稳定，希望你们能收敛类似行为，否则会有很可怕的事情发生！！",
        }, days > 0 ? "" : "有愤怒的部落代表即将到达");
        if (days > 0) InfoTipManager.Tell(People + Text("抗议队伍即将到达！"));
    }

    /// <summary>
    /// War. It takes them a while to gather; whoever has forced a truce on the bunker keeps to it. Nobody marches against a friend,
    /// or has promised to help him.
    /// </summary>
    public void SendWarWarring()
    {
        if (Treaties?.GetHumiliationAgreenment(this) != null || TribeMarch.IsComing(this) || IsTiredOfWar) return;
        if (Treaties?.GetFriendlyAgreenment(this) is { } friendship) Abolish(friendship, BrokenFriendship);
        TribeMarch.Begin(this);
    }

    /// <summary>What an ordinary person of this tribe would ask the bunker for; none when there is nothing to ask for.</summary>
    public void SendPeople()
    {
        var needed = GetBuyOrAskItemInDisaster(false);
        if (needed > 0 && data.military < midMilitary && Chance.Roll(.6f))
        {
            Send(new RandomEvent
            {
                wish = (int)infoType.askForAHandout, actorId = GetPepleClient(), itemId = needed,
                itemNum = Math.Min(GetHandoutObjNum(), Game.GetObjStoredNum(needed)),
                words = "askForAHandout_Content",
            });
            return;
        }
        var goods = System.GetOneItemPlayerNeedSale() is > 0 and var offered && Game.GetObjStoredNum(offered) > 0 ? offered : needed;
        if (goods < 1)
            goods = Game.wareHouse.warehouseObjDic.Keys.Where(id => MarketSystem.IsGoods(id) && HasPlenty(id) && GetFactoryByItemId(id) != null)
                .ToList() is { Count: > 0 } plenty ? Chance.Pick(plenty) : -1;
        if (goods < 1) return;
        var maker = GetFactoryByItemId(goods)?.data.ID ?? -1; // what was offered over the radio may have been found
        // They buy many meals, and fewer of what takes a good workshop.
        var share = maker < 0 ? 1 : BuildingData.GetFactoryRate(maker);
        var (num, rate) = Fair(goods, Math.Max(1, (int)(share * GetBuyObjNum(goods, false))));
        Send(new RandomEvent
        {
            wish = (int)infoType.askForBuy, actorId = GetPepleClient(), itemId = goods, itemNum = num, targetType = maker, rate = rate,
            words = WishFor(goods, maker),
        });
    }
}
