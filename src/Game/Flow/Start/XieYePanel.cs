/*
 * Asks for consent until it has been given once: Start looks for the stored key and goes on to the
 * login scene if it is there, otherwise the buttons lead to OnAgree.
 */
namespace Lamplight.Game.Flow;

/// <summary>The agreement, which the player reads once before anything else.</summary>
public sealed class XieYePanel : Script
{
    public const string AgreedKey = "xieye";

    public SceneObject view = null!;
    public ScrollView scrollView = null!;
    public Button agreeBut = null!, refuseBut = null!;

    protected override void Start()
    {
        GameSettingData.Saved(Stage.Store).SetVolumes(Stage.Mixer);
        var hasAgreed = Stage.Store.Has(AgreedKey);
        view.Active = !hasAgreed;
        if (hasAgreed) Stage.Scenes.Load("login");
        scrollView.Reset();
        agreeBut.Click = () => OnAgree(true);
        refuseBut.Click = () => OnAgree(false);
    }

    public void OnAgree(bool isAgree)
    {
        if (!isAgree)
        {
            Stage.Host.End();
            return;
        }
        // A refusal never gets here, so the question comes again at the next start.
        Stage.Store.Set(AgreedKey, 1);
        Stage.Scenes.Load("login");
    }
}
