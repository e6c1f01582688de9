namespace Lamplight.Game.Tests.DataChecks;

/// <summary>
/// Each gun stands on the turret with its flash and its voice, what it fires can be seen until it ends, and each monster has
/// its blow. Whatever models and effects these things name have been written.
/// </summary>
public sealed class WhatFightsCanBeSeen : IDataCheck
{
    const int LastOfTheTurret = 49;
    // Light and noise don't fly through the air.
    static readonly int[] WithoutShots = [4, 7];

    public IEnumerable<string> Problems(ContentFiles content)
    {
        using var stage = new Stage();
        foreach (var weapon in content["weaponDefData"].Rows)
        {
            if (weapon.Id > LastOfTheTurret)
            {
                if (!content.Models.Contains($"held.{weapon.Id}")) yield return $"{weapon.At}: no model held.{weapon.Id}";
                continue;
            }
            var things = new List<string> { $"Prefabs/Gun/{weapon.Id}" };
            if (!WithoutShots.Contains(weapon.Id)) things.Add($"Prefabs/Shot/{weapon.Id}");
            foreach (var path in things)
            {
                if (stage.Resources.Make(path) is not { } thing) yield return $"{weapon.At}: no prefab {path}";
                else
                    foreach (var missing in Unwritten(thing, content)) yield return $"{path}: nobody has written \"{missing}\"";
            }
        }
        foreach (var monster in content["monsterDefData"].Rows.Where(row => !WrittenNames.Effects.ContainsKey($"strike.{row.Id}")))
            yield return $"{monster.At}: nobody has written the effect strike.{monster.Id}";
    }

    static IEnumerable<string> Unwritten(SceneObject thing, ContentFiles content) =>
        thing.All<Effect>().Select(effect => effect.use).Where(name => !WrittenNames.Effects.ContainsKey(name))
            .Concat(thing.All<Model>().Select(model => model.use).Where(name => !content.Models.Contains(name)))
            .Concat(thing.All<Sound>().Select(sound => sound.use).Where(name => !WrittenNames.Sounds.Contains(name)));
}
