/*
 * Fills the panel with fixed faces, figures and stacks, reading nothing from BattleFieldManager,
 * so no fight has to be running.
 */
namespace Lamplight.Game.Battle;

public sealed partial class BattlePanel : IHasSample
{
    void IHasSample.ShowSample()
    {
        heroIconList.Fill([802, 803, 800], (FaceUnit face, int id) => face.Show(id));
        monIconList.Fill([504, 507, 512], (FaceUnit face, int id) => face.Show(id));
        (heroHP.value, heroHPV.text, monHP.value, monHPV.text) = (.83f, "2,115/2,550", .41f, "1,480/3,600");
        (waveNum.text, brokenLine.text) = ("2/5" + Text("波"), Text("三联！！！"));
        // Pairs are face and stacked percent, as in slotTopSkillDic: 105 stands at 40 of at most
        // 100.
        skillTopUnitList.Fill([(105, 40), (107, 12)], (SlotSkillTopUnit cell, (int Id, int Value) skill) => cell.FlashData(skill.Id, skill.Value));
        mulSpeedBut.selected = true;
    }
}
