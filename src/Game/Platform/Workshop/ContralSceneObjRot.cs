namespace Lamplight.Game.Platform;

/// <summary>Turns a thing round the soft body that lies on it, as the mouse pulls. It keeps turning until the button is let go.</summary>
public sealed class ContralSceneObjRot : Script
{
    const float Below = .8f; // the axis lies that much under the body's middle

    public SoftBodyBase sbShpere = null!;
    public SceneObject scenceObj = null!;
    public float maxSpeed = .2f, maxRot = 40; // degrees a second, the first for each unit that the mouse moves

    float rotX, rotZ;

    protected override void Update()
    {
        if (Stage.Input.Touch is not { OnWorld: true, IsOver: false } hand)
        {
            rotX = rotZ = 0;
            return;
        }
        rotX = Math.Clamp(rotX + maxSpeed * hand.Moved.Y, -maxRot, maxRot);
        rotZ = Math.Clamp(rotZ - maxSpeed * hand.Moved.X, -maxRot, maxRot);
        var turn = Turn.FromAngles(new Vector3(rotX, 0, rotZ) * Delta);
        var axis = sbShpere.centerPos - new Vector3(0, Below, 0);
        scenceObj.WorldPosition = axis + Vector3.Transform(scenceObj.WorldPosition - axis, turn);
        scenceObj.WorldRotation = turn * scenceObj.WorldRotation;
    }
}
