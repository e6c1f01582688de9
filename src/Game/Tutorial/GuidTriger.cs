namespace Lamplight.Game.Tutorial;

/// <summary>Something that lies about and makes people wonder. Its row of guidDefData has an answer for whoever taps it first.</summary>
public sealed class GuidTriger : Script, ITapped
{
    public void OnTapped() => Guides.Instance.Show(Object);
}
