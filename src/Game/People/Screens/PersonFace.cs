namespace Lamplight.Game.People;

/// <summary>A photograph of somebody, framed in the colour of how rare such people are, with a star for each step.</summary>
public sealed class PersonFace : Script
{
    public Sprite actorIcon = null!, rareCircle = null!;
    public List<Sprite> starList = [];
    /// <summary>Where the photograph comes from: a face alone, or "photo/guest/p." with the gate behind it.</summary>
    public string album = "actor/";

    public void Show(ActorData person)
    {
        actorIcon.sprite = album + person.GetLook();
        rareCircle.colour = Tones.Rarity(person.step);
        for (var star = 0; star < starList.Count; star++) starList[star].Active = person.step >= star;
    }
}
