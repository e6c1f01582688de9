using static Lamplight.Game.People.ActionState;

namespace Lamplight.Game.Combat;

// In the camp: it drills, eats, sleeps and gets well; and it leaves from there.
public partial class Soldier
{
    const float SameFloor = 3, AtTheDoor = 5;

    float showChengeedFeelingV; // healed since a number last told it

    void Rest()
    {
        if (!IsUnderground && belongHouse.Exists()) SetTarget(belongHouse.GetRandomPos());
    }

    void StrollOn()
    {
        if (belongHouse.Exists() && MathF.Abs(belongHouse.Position.Y - Position.Y) > SameFloor) SetTarget(belongHouse.GetRandomPos());
    }

    /// <summary>Whoever is at home again can be sent out again.</summary>
    void ComeHome()
    {
        if (!belongHouse.Exists()) return;
        if (MathF.Abs(belongHouse.Position.Y - Position.Y) > SameFloor || MathF.Abs(belongHouse.Position.X - Position.X) > 7)
        {
            SetTarget(belongHouse.GetRandomPos());
            return;
        }
        TransState(idle);
        if (team is { state: goBackAndRest }) team.state = idle;
    }

    /// <summary>In a second; in a good camp it goes faster.</summary>
    public static float HealsIn(Building home) => 1 + 0.1f * home.data.level;

    void Heal()
    {
        if (!belongHouse.Exists() || actionState is not (idle or rest or goBackAndRest)) return;
        var whole = data.GetDefHP(team);
        if (data.curHp >= whole || MathF.Abs(belongHouse.Position.Y - Position.Y) > SameFloor) return;
        var gain = HealsIn(belongHouse);
        HP = data.curHp + gain;
        showChengeedFeelingV += gain;
        if (showChengeedFeelingV < 1 || !show || !Chance.Roll(0.2f)) return;
        ShowRising($"+{(int)showChengeedFeelingV}", Tones.Good);
        showChengeedFeelingV = 0;
    }

    void OnGoExplore()
    {
        if (HomeFieldManager.InstanceOrNull?.exploreBuilding is not { } gate || !gate.Exists()) return;
        curBuilding = gate;
        SetTarget(gate.GetRandomPos());
    }

    /// <summary>Beyond the last house nobody sees them any more.</summary>
    void SetOutForGood()
    {
        if (!curBuilding.Exists()) return;
        if (Vector3.Distance(Position, curBuilding.Position) > AtTheDoor + 3)
        {
            SetTarget(curBuilding.GetRandomPos());
            return;
        }
        ShowOrHide(false);
        team?.inMove = false;
    }
}
