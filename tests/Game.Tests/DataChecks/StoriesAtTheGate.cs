/*
 * Takes each row of gateStories and follows its numbers and names into clientDefData, the objects,
 * the other stories, the texts and the models.
 */
namespace Lamplight.Game.Tests.DataChecks;

/// <summary>Whoever comes to the gate with a story has a face, words and answers, and asks for something that exists.</summary>
public sealed class StoriesAtTheGate : IDataCheck
{
    static readonly int[] Kinds = [1, 2, 3, 4, 40, 41];

    public IEnumerable<string> Problems(ContentFiles content)
    {
        var stories = content["gateStories"];
        foreach (var story in stories.Rows)
        {
            if (!Kinds.Contains(story["type"])) yield return $"{story.At}: type {story["type"]} is no wish that a story can have";
            if (!content["clientDefData"].Has(story["actorId"])) yield return $"{story.At}: nobody is {story["actorId"]}";
            // An objId of 0 stands for no thing; a negative one is still looked up.
            if (story["objId"] != 0 && !content.IsObject(story["objId"])) yield return $"{story.At}: {story["objId"]} is no thing";
            // Here 0 is already looked up as a story's number, and only a negative value follows
            // nothing.
            if (story["after"] >= 0 && !stories.Has(story["after"])) yield return $"{story.At}: there is no story {story["after"]} to follow";
            foreach (var part in new[] { "", "_name", "_yes", "_no" })
                if (!content.Texts.ContainsKey($"gate_{story.Id}{part}")) yield return $"{story.At}: the text gate_{story.Id}{part} is missing";
            // Both columns may hold several names separated by "|" or be empty; "a|b" joined with
            // an empty one gives just a and b.
            foreach (var model in $"{story.Text("held")}|{story.Text("back")}".Split('|', StringSplitOptions.RemoveEmptyEntries))
                if (!content.Models.Contains(model)) yield return $"{story.At}: there is no model {model}";
        }
    }
}
