namespace Lamplight.Game.People;

/// <summary>The face of a person or monster in a frame, with nothing else to say about them.</summary>
public sealed class FaceUnit : Script
{
    public Sprite face = null!;

    public void Show(int id) => face.sprite = "actor/" + id;
}
