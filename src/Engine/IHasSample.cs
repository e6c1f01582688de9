namespace Lamplight.Engine;

/// <summary>A panel or cell that can be looked at alone: "./play --look" lets it fill itself with something to see.</summary>
public interface IHasSample
{
    void ShowSample();
}
