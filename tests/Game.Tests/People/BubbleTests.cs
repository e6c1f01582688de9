/*
 * Checks how speech bubbles, name plates, marks and offers share the space above people's heads,
 * and how long words stay. Each test builds its own Ground, puts people on the upper floor and
 * lets time run so that the bubbles can settle before they are measured. Where places matter an
 * Eye is added first. Areas are compared in world units, a bubble's own size multiplied by its
 * world scale.
 */
namespace Lamplight.Game.Tests;

public class BubbleTests
{
    [Theory]
    [InlineData(Language.Chinese)]
    [InlineData(Language.English)]
    public void No_bubble_lies_over_another(Language language)
    {
        using var ground = new Ground();
        ground.Stage.Texts.Language = language;
        new SceneObject("eye", stage: ground.Stage) { Position = new Vector3(0, Ground.Upper, -90) }.Add<Eye>();
        // Twelve people stand 1.2 apart, from -7 to 6.2, so that neighbours' bubbles have to
        // compete for room.
        var people = Enumerable.Range(0, 12).Select(i => ground.Person<Client>(200, i * 1.2f - 7)).ToList();
        ground.Run(0.1f);
        for (var i = 0; i < people.Count; i++)
        {
            // Numbers 0, 3, 6 and 9 show a mood and the other eight speak, so both kinds of bubble
            // are mixed.
            if (i % 3 == 0) people[i].ShowMood(Mood.happy);
            else people[i].Say(Chat(i));
        }
        ground.Run(0.5f);

        var places = people.Select(person => person.moodUnit!).Select(bubble =>
            Area.Around(new Vector2(bubble.Object.WorldPosition.X, bubble.Object.WorldPosition.Y), bubble.Room * bubble.Object.WorldScale.X))
            .ToList();
        // With j below i each of the 66 pairs is compared once, and no bubble with itself.
        for (var i = 0; i < places.Count; i++)
            for (var j = 0; j < i; j++)
                Assert.True(places[i].Within(places[j]).IsEmpty, $"{people[i].moodUnit!.str} {places[i]} over {people[j].moodUnit!.str} {places[j]}");
    }

    [Fact]
    public void Of_two_names_in_one_place_one_waits_but_each_thief_keeps_his_mark()
    {
        using var ground = new Ground();
        new SceneObject("eye", stage: ground.Stage) { Position = new Vector3(0, Ground.Upper, -90) }.Add<Eye>();
        // Both people stand at 0, so their names want the same spot.
        var names = new[] { 0, 0 }.Select(x =>
        {
            var name = BubbleLayer.Here.Make<MoodUnit_Admin>();
            name.ShowPhysical(ground.Person<Client>(200, x));
            return name.Widget;
        }).ToList();
        var marks = new[] { 5, 5 }.Select(x =>
        {
            var mark = BubbleLayer.Here.Make<CatchMark>();
            mark.Show(ground.Person<Client>(200, x), 200, 1);
            return mark.Widget;
        }).ToList();
        ground.Run(0.5f);
        // Sorting the two values leaves open which name is shown and which one waits; one must be
        // clear and the other fully visible.
        Assert.Equal([0f, 1f], names.Select(name => name.alpha).Order());
        Assert.All(marks, mark => Assert.Equal(1, mark.alpha));
    }

    [Fact]
    public void Whoever_talks_before_a_broken_turret_is_heard_over_the_offer_to_mend_it()
    {
        using var ground = new Ground();
        new SceneObject("eye", stage: ground.Stage) { Position = new Vector3(0, Ground.Upper, -90) }.Add<Eye>();
        var speaker = ground.Person<Client>(200, 0);
        var sign = ground.Stage.Resources.Make("Screens/BuildingActionUnit", BubbleLayer.Here.Object)!.Get<BuildingActionUnit>()!;
        (sign.target, sign.place) = (speaker.Object, new Vector3(0, 4, 0));
        sign.ShowOffer(() => "mend", () => new CrewFee(50, kind: 0), () => { });
        ground.Run(.1f);
        // The offer has already been on show for a tenth of a second when the speaker begins, so
        // the two must still come apart afterwards.
        speaker.Say(Chat(0));
        ground.Run(.5f);
        Assert.True(On(speaker.moodUnit!.Object, speaker.moodUnit.Room).Within(On(sign.offerBut.Object, sign.offerBut.size)).IsEmpty);

        static Area On(SceneObject thing, Vector2 size) =>
            Area.Around(new Vector2(thing.WorldPosition.X, thing.WorldPosition.Y), size * thing.WorldScale.X);
    }

    [Fact]
    public void Three_who_could_learn_something_are_enough_also_behind_a_window()
    {
        using var ground = new Ground();
        for (var i = 0; i < 3; i++)
        {
            // Asked before each learner's bubble appears: with none, one or two shown it is still
            // news, and after the third no longer.
            Assert.True(BubbleLayer.Here.IsNewsThat(Mood.upgrade));
            var learner = ground.Person<Client>(200, i);
            learner.data.exp = learner.data.GetDefExp();
            learner.ShowMood(new EventData { type = infoType.upgrade });
            // An inactive bubble stands for one hidden by a window; it has to count all the same.
            learner.moodUnit!.Object.Active = false;
        }
        Assert.False(BubbleLayer.Here.IsNewsThat(Mood.upgrade));
    }

    static string Chat(int i) => new[] { "东西真贵！", "要是能住进来就好了！", "强盗太可恶了！" }[i % 3];

    [Fact]
    public void Words_go_after_two_seconds_and_a_remark_leaves_them_alone()
    {
        using var ground = new Ground();
        var client = ground.Person<Client>(200, 0);
        ground.Run(0.1f);
        client.Say("累");
        client.ShowOtherChat("家");
        Assert.Equal("累", client.moodUnit!.str);
        // The words must still vanish on time although the speaker's routines are stopped: there
        // at 1.8 seconds, gone by 2.3.
        client.StopRoutines(); // called away in the middle of a sentence
        ground.Run(1.8f);
        Assert.True(client.moodUnit.Exists());
        ground.Run(0.5f);
        Assert.False(client.moodUnit.Exists());
    }
}
