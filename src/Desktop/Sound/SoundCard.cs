using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Lamplight.Desktop.Sound;

/// <summary>Carries the voices to the loudspeakers. Without a sound card the game is silent and goes on.</summary>
public sealed unsafe class SoundCard : IDisposable
{
    static Voices? heard;

    readonly AudioStream stream;

    public bool IsThere { get; }

    public SoundCard(Voices voices)
    {
        if (!HasLoudspeakers) return;
        Raylib.InitAudioDevice();
        IsThere = Raylib.IsAudioDeviceReady();
        if (!IsThere) return;
        heard = voices;
        stream = Raylib.LoadAudioStream(Synthesiser.Rate, 32, 2);
        Raylib.SetAudioStreamCallback(stream, &Fill);
        Raylib.PlayAudioStream(stream);
    }

    public void Dispose()
    {
        if (!IsThere) return;
        Raylib.UnloadAudioStream(stream);
        Raylib.CloseAudioDevice();
        heard = null;
    }

    /// <summary>Linux fills the terminal with complaints when it is asked for sound that it doesn't have.</summary>
    static bool HasLoudspeakers =>
        !OperatingSystem.IsLinux() || Directory.Exists("/dev/snd") || Environment.GetEnvironmentVariable("PULSE_SERVER") != null
        || File.Exists(Path.Combine(Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR") ?? "/", "pulse/native"));

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Fill(void* buffer, uint frames) => heard?.Fill(new Span<float>(buffer, (int)frames * 2));
}
