/*
 * Lets the player pick a hero and a stake before a gambling game. Awake notes where the two
 * portraits rest and wires the buttons; FlashData fills in the game, the dealer and the party at
 * each opening. Hero and stake are kept by ExploreMiniGamePanel, so a choice is passed to the host
 * first and the labels are then drawn from it. Update does nothing but make the portraits bob.
 */
namespace Lamplight.Game.Explore;

/// <summary>Before a gambling game: who plays, against whom and for how much.</summary>
public sealed class MiniGameStarInfoWin : Script
{
    const float Bob = 3, Pace = 1.5f;

    public SceneObject view = null!;
    public Label title = null!, gamblerName = null!, otherCapital = null!, heroName = null!, gameName = null!, gameInfo = null!,
        curCapital = null!, odds = null!;
    public Sprite gambler = null!, hero = null!, gameIcon = null!;
    public Button addBut = null!, subBut = null!, enterBut = null!, closeBut = null!;
    public List<Frame> actorButList = [];

    Vector2 gamblerOriPos, heroOriPos;

    static ExploreMiniGamePanel Host => ExploreMiniGamePanel.Instance;
    static List<ActorData> Party => Host.curExplore!.data.actorDataList;

    protected override void Awake()
    {
        (gamblerOriPos, heroOriPos) = (gambler.At, hero.At);
        for (var i = 0; i < actorButList.Count; i++)
        {
            // A copy for each turn of the loop: a lambda that captured i itself would see its
            // final value, and every button would pass on actorButList.Count.
            var index = i;
            actorButList[i].Click = () => OnChoiceActor(index);
        }
        addBut.Click = () => OnChengeCapital(true);
        subBut.Click = () => OnChengeCapital(false);
        // Keeps the button from taking the stake's multiplier below 1.
        subBut.Enabled = () => GameInfo.Instance.capitalMulRate > 1;
        addBut.Enabled = () => Host.CanRaiseStake;
        addBut.Why = () => Text("gamble_purse_full");
        enterBut.Click = OnEnter;
        closeBut.Click = () => Host.GoBack();
        view.Get<Widget>()!.Back = () => Host.GoBack();
    }

    public void FlashData(int game, Dealer dealer)
    {
        view.Active = true;
        (title.text, gameName.text, gameInfo.text, gameIcon.sprite) =
            (Text("miniGame_" + game), Text("gamble_rules"), Text("miniGameInfo_" + game), "miniGame/miniGame_" + game);
        (gambler.sprite, gamblerName.text, odds.text) = ($"miniGame/NPC{dealer.ID + 1}", dealer.Name, TableRules.OddsOf(game));
        ShowCapital();
        // Whoever has come with a single stake has nothing to choose.
        addBut.Active = subBut.Active = Host.CanRaiseStake;
        for (var i = 0; i < actorButList.Count; i++)
        {
            // Faces are added anew at each opening, so the old ones have to go or they would pile
            // up. The copy keeps the loop independent of changes that Destroy makes to Children.
            foreach (var face in actorButList[i].Object.Children.ToArray()) face.Destroy();
            actorButList[i].Active = i < Party.Count;
            if (i < Party.Count) new SceneObject("face", actorButList[i].Object).Add(new Sprite { sprite = FaceOf(Party[i]), size = new(116) });
        }
        // Each opening starts with the first of the party. Party[0] is read on the way, so the
        // party must not be empty.
        OnChoiceActor(0);
    }

    static string FaceOf(ActorData person) => ActorData.KindOf(person.ID).ToString();

    public void OnChoiceActor(int index)
    {
        Host.SetHero(index);
        for (var i = 0; i < actorButList.Count; i++) actorButList[i].selected = i == index;
        (hero.sprite, heroName.text) = ("actor/" + FaceOf(Party[index]), Party[index].actorName);
    }

    void ShowCapital()
    {
        // Both sides bring the same sum, so one figure serves for both. Only the player's is
        // coloured: with a capital of 1000, a purse of 900 shows Bad and one of 1000 Amber.
        otherCapital.text = curCapital.text = Short(Host.Capital);
        curCapital.colour = Host.Purse < Host.Capital ? Tones.Bad : Tones.Amber;
    }

    /// <summary>Up to ten times the usual stake, if the purse holds it.</summary>
    public void OnChengeCapital(bool isAdd)
    {
        Host.ChangeStake(isAdd ? 1 : -1);
        ShowCapital();
        curCapital.Object.ShakeScale(.3f, .3f);
    }

    public void OnEnter()
    {
        // If the host refuses, the window stays open for another choice.
        if (Host.EnterTable()) view.Active = false;
    }

    protected override void Update()
    {
        // Counts from the resting place and not from the current one, so the portrait can't drift.
        // It moves 3 up and down, once in about 4.2 seconds (2π / 1.5).
        gambler.At = gamblerOriPos + new Vector2(0, Bob * MathF.Sin(Pace * Now));
        // 1.57 is about a quarter of a full swing: the hero is at the top while the gambler passes
        // the middle.
        hero.At = heroOriPos + new Vector2(0, Bob * MathF.Sin(Pace * Now + 1.57f));
    }
}
