using static Lamplight.Game.People.ActionState;

namespace Lamplight.Game.People;

// What a person carries: a sack, tools and weapons, a protest sign, riders.
public partial class ActorBase
{
    const float BiggestSack = 2;

    /// <summary>Where things are held: 1 hand, 2 like a gun, 3 like a launcher, 4 on the back.</summary>
    static readonly Dictionary<string, int> HeldPlaces = new()
    {
        ["chanzi"] = 1, ["gaotou"] = 1, ["liandao"] = 1, ["bangzi"] = 1, ["gasBall"] = OnBack, ["1069"] = OnBack,
        ["50"] = 1, ["1043"] = 1, ["1045"] = 1, ["1046"] = 1, ["1061"] = 1, ["1063"] = 1, ["1065"] = 1,
        ["1047"] = 1, ["1048"] = 1, ["1049"] = 1, ["1050"] = 1, ["1052"] = 1, ["1053"] = 1, ["1055"] = 1,
        ["1064"] = 2, ["1066"] = 2, ["1071"] = 3, ["1072"] = 3,
    };

    const int OnBack = 4;

    static readonly string[] Baggage =
    [
        "back.bag.khaki", "back.bag.denim", "back.bag.rust", "back.bag.cream", "back.mattress", "back.clock", "back.pots", "back.child",
    ];

    public SceneObject? bag; // the sack on the model
    public SceneObject? bagObj; // what is carried in its place
    public bool isFillBag;
    public int weaponPosType = -1;

    /// <summary>Takes up a load: -1 is a sack, which grows with each further load; else a thing by its number.</summary>
    public void FillBag(int id)
    {
        if (isFillBag)
        {
            if (bag.Exists() && bag.Scale.X < BiggestSack) bag.Scale = new Vector3(bag.Scale.X + 0.2f);
            return;
        }
        isFillBag = true;
        if (!bag.Exists()) return;
        bag.Active = id == -1;
        bag.GetOrAdd<Bag>().actor = this;
        if (id > 0) bagObj = CarryThing(id, bag);
    }

    static SceneObject? CarryThing(int id, SceneObject place)
    {
        if (HomeFieldManager.Instance.GetMatObj(id, place.WorldPosition) is not { } thing) return null;
        if (thing.Get<Body>() is { } body) body.isKinematic = true;
        if (thing.Get<SphereCollider>() is { } collider) collider.Enabled = false;
        thing.Object.SetParent(place.Parent);
        thing.Object.Position += new Vector3(0, 0, 0.2f);
        thing.Object.Angles = new Vector3(0, 90, 0);
        return thing.Object;
    }

    public void CleanBag()
    {
        isFillBag = false;
        if (bag.Exists()) (bag.Active, bag.Scale) = (false, Vector3.One);
        bagObj?.Destroy();
        bagObj = null;
    }

    /// <summary>Whoever leaves for good takes what matters most, and that is seldom a sack.</summary>
    public void FillBaggage() => Hold(Chance.Pick(Baggage), onBack: true);

    /// <summary>Spoils of a torn-down room.</summary>
    public void FillBuildingPart() => FillBag(-1);

    public virtual void InitAdditons(int objID) => InitAdditons(objID.ToString());

    /// <summary>Takes a tool or weapon by its name; an unknown one changes nothing.</summary>
    public virtual void InitAdditons(string addtionName)
    {
        if (!HeldPlaces.TryGetValue(addtionName, out var place))
        {
            Log("has no prefab for id " + addtionName);
            return;
        }
        weaponPosType = place;
        Hold("held." + addtionName, place == OnBack);
    }

    /// <summary>Shows a model in the hand or on the back; "" puts it away.</summary>
    public void Hold(string model, bool onBack = false)
    {
        if (!mAnimator.Exists()) return;
        if (onBack) mAnimator.figure.back = model;
        else mAnimator.figure.held = model;
    }

    /// <summary>What somebody carries who sets out to do this.</summary>
    public virtual void SetShowByState(ActionState state)
    {
        switch (state)
        {
            case idle or randomMove:
                Hold("", onBack: true);
                break;
            case goGetGas:
                InitAdditons("gasBall");
                break;
            case goProtestForWage:
                Hold("");
                if (Chance.Roll(0.3f)) SetProtestPai(0);
                break;
        }
    }

    /// <summary>A sign with a slogan: 0 about wages, 1 about a fight.</summary>
    public void SetProtestPai(int type)
    {
        if (mAnimator == null || Stage.Resources.Make("Prefabs/Scence/protestPai", mAnimator.Object) is not { } sign) return;
        sign.Get<ProtestPai>()?.FlashData(type);
        sign.Position = new Vector3(0.2f, 1.2f, -0.4f);
    }
}
