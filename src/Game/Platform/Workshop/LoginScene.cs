namespace Lamplight.Game.Platform;

/// <summary>Who plays here. The game knows nobody but this machine's player, so all of it is answered at once.</summary>
public sealed class LoginScene : Script
{
    public Button guestLogin = null!, objectId = null!, loginout = null!, back = null!;
    public Label label = null!;

    protected override void Awake()
    {
        guestLogin.Click = GuestLogin;
        objectId.Click = () => label.text = UserData.Load(Stage.Store) is { } user ? $"{user.nickName}, {user.ID}" : "nobody";
        loginout.Click = () =>
        {
            Stage.Store.Delete(UserData.Key);
            label.text = "nobody";
        };
        back.Click = () => Stage.Scenes.Load("agreement");
    }

    void GuestLogin()
    {
        var user = UserData.Load(Stage.Store) ?? new UserData();
        user.Save(Stage.Store);
        label.text = user.nickName;
    }
}
