namespace Lamplight.Engine;

/// <summary>Is told that the scene will be taken down, while everything in it still lives.</summary>
public interface IHearsLeaving
{
    void OnLeaving();
}
