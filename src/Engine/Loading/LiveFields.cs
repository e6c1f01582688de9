namespace Lamplight.Engine.Loading;

/// <summary>Changes scripts that already stand on the stage, with the names and values that a layout file would use.</summary>
public static class LiveFields
{
    /// <param name="field">Such as "GameTestManager.timeScale"; the first script of that name counts.</param>
    public static void Set(Stage stage, string field, string value)
    {
        var dot = field.IndexOf('.');
        var script = stage.Objects.Every<Script>().FirstOrDefault(script => dot > 0 && script.GetType().Name == field[..dot])
            ?? throw new FormatException($"no script of \"{field}\" stands here");
        if (!Member.Of(script.GetType()).TryGetValue(field[(dot + 1)..], out var member))
            throw new FormatException($"\"{field}\" is not there to be set");
        member.Set(script, Values.Read(value, member.Type));
    }
}
