/*
 * Fills the three grids with fixed faces, heroes and levels, without LoadData or Refresh, so
 * playedDataList and unPlayedDataList stay as they are.
 */
namespace Lamplight.Game.Battle;

public sealed partial class SlotSetWin : IHasSample
{
    void IHasSample.ShowSample()
    {
        // The -1 is a place without a face, as in Reel.
        playedUnitList.Fill([(104, 2), (8, 0), (102, 3), (-1, 0)], (SlotSkillUnit cell, (int Id, int Level) skill) => cell.Show(skill.Id, skill.Level, true));
        heroSkillUnitList.Fill([(800, 100), (804, 101), (810, 105)], (HeroFace cell, (int Hero, int Skill) of) => cell.Show(of.Hero, of.Skill));
        uiUnitBG.Fill([(103, 1), (106, 0), (107, 0), (0, 4), (1, 2), (2, 3), (4, 1), (5, 0), (7, 2)], (SlotSkillUnit cell, (int Id, int Level) skill) => cell.Show(skill.Id, skill.Level, false));
    }
}
