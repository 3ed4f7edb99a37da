using System.Numerics;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>Letters that rise from a figure's head, and its snores, while it plays one of its sleeping clips.</summary>
public sealed class Snoring : Behaviour
{
    private const int Letters = 3;

    private readonly TextInWorld[] letters = new TextInWorld[Letters];
    private SceneObject mouth = null!;
    private SoundSource voice = null!;
    private float time;

    public required AudioClipData Snore { get; init; }

    /// <summary>Seconds of one breath.</summary>
    public required float Period { get; init; }

    private Animator Animator => field ??= Object.Get<Animator>()!;

    protected override void OnWake()
    {
        mouth = Object.Get<SkinnedRenderer>()!.Anchor("Mouth", "head", new Vector3(0, .2f, .4f));
        voice = mouth.Add(new SoundSource { InWorld = true });
        for (var i = 0; i < Letters; i++)
            letters[i] = new SceneObject("Z", Object).Add(new TextInWorld { Text = "z", Color = Color.Hex(0xE8F4FF), Enabled = false });
    }

    protected override void OnLateUpdate()
    {
        var isAsleep = Animator.Playing() is "Asleep" or "Rest";
        var before = time;
        time = isAsleep ? time + Show.Clock.Delta : 0;
        if (MathF.Ceiling(time / Period) > MathF.Ceiling(before / Period))
            voice.PlayOnce(Snore.Clip, Snore.Volume);
        for (var i = 0; i < Letters; i++)
            Float(letters[i], time / Period - i / (float)Letters);
    }

    private void Float(TextInWorld letter, float rounds)
    {
        letter.Enabled = rounds > 0;
        var share = rounds % 1;
        letter.Object.Position = mouth.Position + new Vector3(.5f + 1.3f * share + .25f * MathF.Sin(share * 9), .5f + 2.8f * share, 0);
        letter.Size = .5f + .8f * share;
        letter.OwnMaterial.Set("_Alpha", Math.Clamp(MathF.Min(share * 8, (1 - share) * 4), 0, 1));
    }
}
