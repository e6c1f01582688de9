namespace Lamplight.Game.Tribes;

/// <summary>The call to the informant, who arranges things.</summary>
public sealed partial class CallLittlebirdG : Script
{
    public SceneObject callG = null!, callRadioObj = null!, raidomes = null!;
    public Sprite circle = null!, face = null!;

    protected override void Start() => face.sprite = "actor/450";
}
