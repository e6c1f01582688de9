namespace Lamplight.Game.Battle;

/// <summary>What the slot machine learns as the barracks grow.</summary>
public enum SlotAttr { none, threeClick, autoClick }
