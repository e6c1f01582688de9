namespace Lamplight.Game.People;

/// <summary>Who somebody is: face, name, trade, and a word from themselves.</summary>
public sealed class PersonHead : Script
{
    public PersonFace face = null!;
    public Label actorName = null!, belong = null!, words = null!;
    public Button edit = null!;

    public void Show(ActorData person, string trade, string says)
    {
        face.Show(person);
        (actorName.text, belong.text, words.text) = (person.actorName, trade, says);
    }
}
