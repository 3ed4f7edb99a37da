using Cairnfall.App.Shell;
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.EnemyVoice;
using static Cairnfall.App.Presentation.Throats;

namespace Cairnfall.App.Presentation;

/// <summary>The death sounds of enemies that leave more behind than a heap of bones.</summary>
public static class EnemyFalls
{
    public static readonly AudioClipData
        // A puff, and the wick smokes.
        CandleGoesOut = Bones(9,
            new SoundLayer { Seconds = 0.12f, Noise = 1.6f, Filter = (900, 300), Floor = 200, Fall = 4 }, Sounds.Air(0.5f, 0.5f)),

        // The door falls over its bearer, and its knocker is heard last.
        DoorFalls = Bones(27,
        [
            .. Sounds.Weight(0.78f, 0.9f), .. Timbre.Wood.Struck(210, 0.2f, 1, at: 0.78f),
            .. Timbre.Iron.Struck(560, 0.25f, 0.35f, at: 0.93f),
        ]),

        // The pike trembles in the ground.
        PikeSticks = Bones(14, [.. Enumerable.Range(0, 7).SelectMany(swing
            => Timbre.Wood.Struck(swing % 2 == 0 ? 262 : 247, 0.08f, 0.9f - 0.11f * swing, at: 0.3f + 0.05f * swing))]),

        // Each turn takes longer than the one before.
        EyeRolls = Bones(33, [.. Enumerable.Range(0, 9).SelectMany(turn
            => Timbre.Clay.Struck(300 + 12 * turn, 0.07f, 0.6f - 0.05f * turn, at: 0.5f + 0.05f * turn + 0.003f * turn * turn))]),

        VeilFloats = Sounds.Sound(0.45f,
        [
            new SoundLayer { Seconds = 0.35f, Noise = 1, Filter = (750, 180), Floor = 120, Fall = 3 },
            .. Enumerable.Range(0, 5).Select(flap
                => Sounds.Air(0.5f - 0.08f * flap, 0.18f) with { At = 0.1f + 0.14f * flap, Attack = 0.07f }),
            .. Timbre.Iron.Struck(3150, 0.3f, 0.2f, at: 0.4f), .. Timbre.Iron.Struck(3400, 0.3f, 0.16f, at: 0.52f),
        ]),

        // The giant sits down and begins to snore.
        FallsAsleep = Sounds.Heavy(0.5f,
            [.. Growl(0, 0.35f, (98, 70), (620, 380)), .. Sounds.Weight(0.32f), .. Growl(0.85f, 0.7f, (27, 36), (300, 460))]);
}
