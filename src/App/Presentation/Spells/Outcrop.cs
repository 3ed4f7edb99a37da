using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>Copies of a model that shoot out of the ground around the object, from the middle outward, stand a while and sink.</summary>
public sealed class Outcrop(Model model, int count) : Behaviour
{
    /// <summary>Radians from one copy to the next: the golden angle, which never lines two of them up.</summary>
    private const float Turn = 2.39996f;

    /// <summary>Seconds.</summary>
    private const float Rises = 0.16f, Sinks = 0.3f;

    private readonly SceneObject[] pieces = new SceneObject[count];
    private float time, spread, stay;
    private bool isPlaying;

    /// <summary>Shares of the radius between which the copies stand.</summary>
    public (float Inner, float Outer) Band { get; init; } = (0, 1);
    public (float Least, float Most) Size { get; init; } = (0.6f, 1);

    /// <summary>Degrees by which each copy leans away from the middle.</summary>
    public float Lean { get; init; } = 20;

    /// <summary>The last copy appears after `spreadSeconds`, and each stands for `staySeconds`.</summary>
    public void Play(float radius, float spreadSeconds, float staySeconds)
    {
        time = 0;
        spread = spreadSeconds;
        stay = staySeconds;
        isPlaying = true;
        for (var i = 0; i < count; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * Turn);
            var away = radius * float.Lerp(Band.Inner, Band.Outer, MathF.Sqrt((i + 0.5f) / count));
            pieces[i].LocalPosition = new Vector3(sine * away, 0, cosine * away);
            pieces[i].LocalRotation = Angles.Euler(Lean, Angles.Degrees(i * Turn), 0);
        }
    }

    protected override void OnWake()
    {
        for (var i = 0; i < count; i++)
        {
            pieces[i] = new SceneObject(model.Name, Object) { Active = false };
            pieces[i].Add(new MeshRenderer(model));
        }
    }

    protected override void OnUpdate()
    {
        if (!isPlaying)
            return;
        time += Show.Clock.Delta;
        for (var i = 0; i < count; i++)
        {
            var age = time - spread * i / count;
            var grown = Eases.OutBack(Math.Clamp(age / Rises, 0, 1)) * (1 - Eases.InQuad(Math.Clamp((age - stay) / Sinks, 0, 1)));
            pieces[i].Active = grown > 0.01f;
            pieces[i].LocalScale = new Vector3(grown * float.Lerp(Size.Least, Size.Most, i * 7 % 5 / 4f));
        }
        isPlaying = time < spread + stay + Sinks;
    }
}
