namespace Lamplight.Engine;

/// <summary>A thing of a test scene that fills itself with something to see: "./play --look" tells it to.</summary>
public interface IHasSample
{
    void ShowSample();
}
