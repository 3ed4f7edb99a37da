using System.Numerics;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

/// <summary>A swarm of signs that is thrown up and then pulled into its counter. It is pooled; lengths are canvas units.</summary>
public sealed class CurrencyParticleView : KelView
{
    private const int MostSigns = 14;
    private const float SignSize = 66, CaughtWithin = 50, Drag = 4;

    /// <summary>The pull to the counter, in units/s² for each second of the swarm's age: it grows so that every sign arrives.</summary>
    private const float Pull = 16000;

    [Inject] private readonly CurrencyParticleReachTargetSignal reachTargetSignal = null!;
    [Inject] private readonly SFXPlayerModel sfxPlayerModel = null!;

    private readonly List<(Vector2 Position, Vector2 Velocity)> signs = [];
    private CurrencyParticleData row = null!;
    private float amount, age;
    private bool reachedTarget;

    public static Template Template { get; } = new("Swarm", swarm =>
    {
        swarm.Add<Rect>().Fill();
        swarm.Add(new Painter(swarm.Add<CurrencyParticleView>()));
    });

    /// <summary>Called once, when the last sign has arrived.</summary>
    public Action? ParticleCompleted { get; set; }

    private Rect Rect => Object.Get<Rect>()!;

    /// <summary>`from` is in pixels of the window.</summary>
    public void Play(CurrencyParticleData currency, float gained, Vector2 from)
    {
        row = currency;
        amount = gained;
        age = 0;
        reachedTarget = false;
        signs.Clear();
        for (var i = 0; i < Math.Clamp(gained, 1, MostSigns); i++)
            signs.Add((Rect.ToLocal(from) ?? default, new Vector2(Show.Chance.Float(-900, 900), Show.Chance.Float(-1100, 500))));
        sfxPlayerModel.PlayParticleSpawnSFX(row.ParticleName);
    }

    protected override void OnUpdate()
    {
        if (signs.Count == 0)
            return;
        var seconds = Show.Clock.UnscaledDelta;
        var target = Rect.ToLocal(row.Target.ScreenArea.Center) ?? default;
        age += seconds;
        for (var i = signs.Count - 1; i >= 0; i--)
        {
            var (position, velocity) = signs[i];
            var way = target - position;
            if (way.Length() < CaughtWithin + velocity.Length() * seconds)
            {
                Catch(i);
                continue;
            }
            velocity = velocity * MathF.Exp(-Drag * seconds) + Vector2.Normalize(way) * Pull * age * seconds;
            signs[i] = (position + velocity * seconds, velocity);
        }
        if (signs.Count == 0)
            ParticleCompleted?.Invoke();
    }

    private void Catch(int sign)
    {
        signs.RemoveAt(sign);
        sfxPlayerModel.PlayParticleDeathSFX(row.ParticleName);
        if (reachedTarget)
            return;
        reachedTarget = true;
        reachTargetSignal.Dispatch(row.Type, amount);
    }

    private sealed class Painter(CurrencyParticleView swarm) : Graphic
    {
        protected override void Draw(Brush brush, Area area)
        {
            foreach (var (position, _) in swarm.signs)
                brush.Still(swarm.row.Sign, new Area(position, position).Grow(SignSize / 2), Rect.RootCanvas!.ScaleFactor, Color);
        }
    }
}
