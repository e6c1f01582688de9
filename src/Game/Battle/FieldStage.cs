namespace Lamplight.Game.Battle;

/// <summary>
/// The ground of a fight outside: one stretch for each wave, and what goes along from one to the next, which is the eye, the
/// light and the slot machine.
/// </summary>
public sealed class FieldStage : Script
{
    const float WalkSeconds = 2;

    public SceneObject rig = null!;
    public Slot slot = null!;

    public static FieldStage Raise(BattleFieldManager field, int waves)
    {
        var stage = Stage.Current.Resources.Make("Prefabs/Scence/FieldStage")!.Get<FieldStage>()!;
        stage.Object.Position = field.GetMidPos();
        for (var i = -1; i <= waves; i++) Stage.Current.Resources.Make("Prefabs/Scence/FieldStretch", stage.Object)?.Position = new Vector3(i * BattleFieldManager.Apart, 0, 0);
        Stage.Current.Screen.Orientation = Orientation.Landscape;
        return stage;
    }

    /// <summary>On to the next wave.</summary>
    public void Follow(Vector3 middle) => rig.MoveToWorld(middle, WalkSeconds).Ease(Ease.InOutSine);

    protected override void OnDestroy() => Stage.Screen.Orientation = Orientation.Any;
}
