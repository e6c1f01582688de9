namespace Lamplight.Game.Flow;

/// <summary>Kinds of achievements, each advanced by one kind of deed.</summary>
public enum achievmentType
{
    createGood_1000, createGood_1020, mulSpeedNum, plantNum, melterNum, saleNum, powerOutputV, soldierMisNum,
    callAdminNum, superAdminNum, killNum, bullentUsed_1041, killNum_502, killNum_508, killNum_515, killNum_518,
    killNum_522,
}
