/*
 * Shows one of three invented messages, picked by sample: 0, 1, or any other value for news about
 * a tribe.
 */
namespace Lamplight.Game.Tribes;

public sealed partial class DealMessage : IHasSample
{
    public int sample;

    void IHasSample.ShowSample()
    {
        if (sample == 0) FlashData("320", Text("tribe_2") + Text("接受到了玩家消息"), 1060);
        else if (sample == 1) FlashData("radio", Text("玩家求购"), 11);
        else FlashData("tribe_3", Text("tribe_3") + Text("遇到了饥荒。"), 0);
    }
}
