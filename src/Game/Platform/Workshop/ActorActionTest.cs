/*
 * Three indices, for body, movement and thing in the hand, hold the whole state. A button moves
 * one of them on, and the plain Show then puts all three on the figure and into the labels, so
 * they cannot drift apart.
 */
namespace Lamplight.Game.Platform;

/// <summary>One person on a bench of the workshop: each button shows the next body, movement or thing in the hand.</summary>
public sealed class ActorActionTest : Script
{
    static readonly int[] actorIDs = [210, 212, 250, 300, 310, 350, 360, 400, 410, 500, 507, 700, 802];
    static readonly string[] aniation =
    [
        "idle", "walk", "run", "fight", "claw", "aim", "shoot", "toss", "shoulder", "kneelShoot", "hammer", "cheer", "dizzy", "thrown", "fall",
    ];
    static readonly string[] additionType = ["", "held.1052", "held.bangzi", "held.1045", "held.1050", "held.1065", "held.fiddle"];

    public Figure curActor = null!;
    public Label actor = null!, ania = null!, addtion = null!;
    public Button create = null!, testAction = null!, testAddtion = null!;

    int body, movement, thing;

    protected override void Awake()
    {
        create.Click = () => Show(ref body, actorIDs.Length);
        testAction.Click = () => Show(ref movement, aniation.Length);
        testAddtion.Click = () => Show(ref thing, additionType.Length);
        // Shows the first entry of each list before any button is pressed.
        Show();
    }

    /// <summary>
    /// Takes the index by reference, so one method serves all three buttons. After the last entry
    /// it begins again: with 13 bodies, 12 becomes 0.
    /// </summary>
    void Show(ref int choice, int many)
    {
        choice = (choice + 1) % many;
        Show();
    }

    void Show()
    {
        (curActor.look, curActor.held) = ("p." + actorIDs[body], additionType[thing]);
        // Play comes before the labels, which read the pose back from the figure.
        curActor.Play(aniation[movement]);
        (actor.text, ania.text, addtion.text) = (curActor.look, curActor.pose, thing == 0 ? "-" : curActor.held);
    }
}
