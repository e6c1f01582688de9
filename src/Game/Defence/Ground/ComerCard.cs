/*
 * Shows one comer and at most three of the guns on its own list. FlashData fills the card and
 * wires each gun's button to the preparation panel, which is asked whether the gun is chosen and
 * told to consider it on a tap.
 */
namespace Lamplight.Game.Defence;

/// <summary>Somebody who comes tonight, beside the guns that he fears. A tap on one leads to it among the choices.</summary>
public sealed class ComerCard : Script
{
    const int MostGuns = 3;
    const float Unknown = .5f;

    public Widget face = null!;
    public Grid guns = null!;
    public Label none = null!;

    public void FlashData(int monster, RepairBattlePanel preparation)
    {
        face.Get<ObjUnit>()!.ShowAtRest(monster);
        var feared = GameInfo.Instance.monsterDefData.GetValueOrDefault(monster)?.GetNaturalWeaponID() ?? [];
        none.Active = feared.Count == 0;
        guns.Fill(feared.Take(MostGuns), (SceneObject cell, int gun) =>
        {
            var (button, icon) = (cell.Get<Button>()!, cell.Find("icon")!.Get<Sprite>()!);
            // Null for a gun not yet built: its icon is half clear, it can't be selected and a tap
            // does nothing.
            var choice = BattleChoice.OfGun(gun);
            (icon.sprite, icon.alpha) = ("skillAtlas/" + gun, choice == null ? Unknown : 1);
            button.selected = choice != null && preparation.IsChosen(choice);
            button.Tip = () => Text("weapon_" + gun) + (choice == null ? Text("battle_gun_unknown") : "");
            button.Click = choice == null ? () => { } : () => preparation.Consider(choice);
        });
    }
}
