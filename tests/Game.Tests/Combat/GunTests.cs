namespace Lamplight.Game.Tests.Combat;

public class GunTests
{
    const int Kinds = 20;

    [Fact]
    public void Whatever_recoils_jumps_at_each_shot_and_comes_home()
    {
        using var stage = new Stage();
        var parts = Enumerable.Range(0, Kinds).SelectMany(kind => stage.Resources.Make($"Prefabs/Gun/{kind}")!.All<Recoil>()).ToList();
        stage.Step(.01f);
        var home = parts.ConvertAll(part => part.Object.WorldMatrix);
        for (var shot = 0; shot < 2; shot++)
        {
            foreach (var part in parts) part.fireAudio.Play();
            stage.Step(.05f);
            Assert.All(parts.Zip(home), pair => Assert.NotEqual(pair.Second, pair.First.Object.WorldMatrix));
            for (var i = 0; i < 30; i++) stage.Step(.05f);
            Assert.All(parts.Zip(home), pair => Assert.Equal(pair.Second, pair.First.Object.WorldMatrix));
        }
    }

    [Fact]
    public void What_was_struck_decides_about_the_answer()
    {
        using var play = Play.Ready();
        var earth = new SceneObject("earth", stage: play.Stage);
        Assert.Equal([Surface.earth, Surface.flesh, Surface.armour, Surface.shield],
            new[] { earth, Monster(500), Monster(504), Monster(514) }.Select(Surfaces.Of));

        SceneObject Monster(int id) => MyTool.InsNewActor(play.Game.monsterDefData[id].Clone())!;
    }
}
