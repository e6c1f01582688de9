namespace Lamplight.Game.Tests.DataChecks;

/// <summary>
/// Each weapon in somebody's hand has its shot (the guns of the turret name theirs themselves), and each sound that the game
/// plays by name has been written.
/// </summary>
public sealed class EverythingIsHeard : IDataCheck
{
    public IEnumerable<string> Problems(ContentFiles content) =>
        content["weaponDefData"].Rows.Where(weapon => weapon.Id >= 50).Select(weapon => $"gun{weapon.Id}").Concat(Enum.GetNames<Audio>())
            .Where(name => !WrittenNames.Sounds.Contains(name)).Select(name => $"content/sounds: nobody has written \"{name}\"");
}
