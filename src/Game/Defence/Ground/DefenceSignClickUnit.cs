/*
 * Offers the waiting squads and the barriers in store as buttons around a chosen free place.
 * FlashData binds the menu to the place and builds both rows; a tap sends the squad or sets the
 * barrier there, then closes the menu.
 */
namespace Lamplight.Game.Defence;

/// <summary>What could stand on a free place: squads in a bow above it, barriers below it.</summary>
public sealed class DefenceSignClickUnit : Script
{
    const float Away = 200;
    static readonly int[][] Angles = [[0], [-40, 40], [-60, 0, 60], [-75, -25, 25, 75], [-90, -45, 0, 45, 90]];

    DefenceBaseSign? signUnit;

    public void FlashData(DefenceBaseSign signUnit)
    {
        this.signUnit = signUnit;
        Get<FollowWorld>()!.target = signUnit.Object;
        var squads = Squads.Waiting.Select(team => new Option(team.soldierId, team.GetTeamActor().Count, () => signUnit.Send(team)));
        var barriers = Barriers.AtHand.Select(id => new Option(id, GameInfo.Instance.GetObjStoredNum(id), () => signUnit.Set(id)));
        SetUnitPos([.. squads], isArmy: true);
        SetUnitPos([.. barriers], isArmy: false);
        if (Object.Children.Count == 0) Notices.ShowLine("battle_nothing_to_set");
    }

    sealed record Option(int Icon, int Count, Action Choose);

    void SetUnitPos(List<Option> options, bool isArmy)
    {
        for (var i = 0; i < options.Count; i++)
        {
            // The number of options picks the row of angles, and both indexes are capped to stay
            // within the table. With three options the first stands at -60 degrees: 200 * sin is
            // -173 across and 200 * cos is 100 up, or down for a barrier.
            var (option, angle) = (options[i], Angles[Math.Min(options.Count, Angles.Length) - 1][Math.Min(i, Angles.Length - 1)] * MathF.PI / 180);
            var button = Stage.Resources.Make("Defence/Ground/DefenceSubClickUnit", Object)!;
            button.Get<ObjUnit>()!.ShowAtRest(option.Icon, option.Count);
            button.Get<Button>()!.Click = () =>
            {
                option.Choose();
                Close();
            };
            var place = new Vector3(Away * MathF.Sin(angle), (isArmy ? 1 : -1) * Away * MathF.Abs(MathF.Cos(angle)), 0);
            (button.Position, button.Scale) = (place / 2, new Vector3(.6f));
            button.MoveTo(place, .1f).RealTime();
            button.ScaleTo(1, .1f).RealTime();
        }
    }

    void Close()
    {
        // Makes the place drop and destroy this menu; after Send or Set that has already happened,
        // and the call only refreshes the place.
        signUnit?.OnClick(false);
        BatterBattlePanel.Instance.BackToNormalTimeScale(true);
    }
}
