using System.Runtime.InteropServices;

namespace Cairnfall.App.Tests.Together;

/// <summary>
/// Fixture: a sound card that keeps what a program sends to it. Linux's sound library hands the samples to a shell, which takes them at
/// the pace of a real card.
/// </summary>
internal sealed class SoundCard(string folder)
{
    /// <summary>The library offers every rate, and the game takes 48,000 samples a second for each of two channels.</summary>
    private const int BytesPerSecond = 48000 * 2 * sizeof(float);

    private readonly string heard = Path.Combine(folder, "heard");

    /// <summary>True for a card that takes no sample, like that of a desktop whose sound server has ended.</summary>
    public bool IsDead { get; init; }

    /// <summary>For a program that is about to start.</summary>
    public void Connect(IDictionary<string, string?> environment)
    {
        var settings = Path.Combine(folder, "sound-card");
        var shell = IsDead
            ? "tail -f /dev/null --pid $PPID"
            : $"while [ $(head -c {BytesPerSecond / 4} | tee -a '{heard}' | wc -c) -gt 0 ]; do sleep 0.25; done";
        File.WriteAllText(settings, $$"""
            pcm.default {
                type file
                slave.pcm { type null }
                format "raw"
                file "|{{shell}}"
            }
            """);
        environment["ALSA_CONFIG_PATH"] = settings;
        // A desktop's sound server would come first.
        environment["PULSE_SERVER"] = "/dev/null";
    }

    /// <summary>The left loudspeaker's samples so far.</summary>
    public float[] Left => File.Exists(heard)
        ? [.. MemoryMarshal.Cast<byte, float>(File.ReadAllBytes(heard)).ToArray().Where((_, i) => i % 2 == 0)]
        : [];
}
