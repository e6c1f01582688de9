namespace Lamplight.Game.Battle;

/// <summary>What the slot machine learns as the barracks grow, and how many heroes learn to fight together.</summary>
public enum SlotAttr { none, threeClick, fiveHero, embattle, sevenHero, autoClick, tenHero }
