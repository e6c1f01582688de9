namespace Lamplight.Game.People;

/// <summary>How a visitor behaves in a crowd, and with which words the player may tease it.</summary>
public enum showType
{
    none, qianxi, jiche, getLost, beChared, duizhi, hurt, asylum,
}
