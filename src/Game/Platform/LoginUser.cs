namespace Lamplight.Game.Platform;

/// <summary>Lets the player in. Nobody needs an account to play alone.</summary>
public sealed class LoginUser : Script
{
    protected override void Start() => Stage.Scenes.Load("starGame");
}
