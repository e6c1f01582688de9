/*
 * Looks up texts by key and hands notices to InfoTipManager; while there is none, a notice is
 * dropped.
 */
using Lamplight.Game.Common;
using Lamplight.Game.Hud;

namespace Lamplight.Game.State;

public sealed partial class GameInfo
{
    static string Text(string key) => GUItool.LabeStrSet(key);

    static void Tell(string text, infoTipType type, int seconds = 7) =>
        InfoTipManager.InstanceOrNull?.InsetOneInfoTip(new InfoTipData(text, false, seconds) { type = type });
}
