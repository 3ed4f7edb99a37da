using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.App.Shell;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>The view of an altar: its stones light up from both feet as heroes come, and burst into sparks when all have chosen.</summary>
public sealed class AltarView : SimulationView<PerkRandomizer>
{
    /// <summary>The distances from the arch, in units, at which the first stones light up, and the last.</summary>
    private const float Far = 8, Near = 2.5f;

    /// <summary>Seconds between two rows of stones.</summary>
    private const float LightingPace = 0.09f, BurstingPace = 0.05f;

    private const float LampStrength = 0.3f;

    /// <summary>Stones that would cover the local hero shrink away: all that are this near to his middle on the screen, in units.</summary>
    private const float HeroRoom = 1.2f;

    /// <summary>The share of its size by which a stone shrinks or grows.</summary>
    private const float ShrinkPerSecond = 5;

    private ParticleSystem motes = null!;
    private Lamp lamp = null!;
    private SoundSource hum = null!, voice = null!;
    private double nextStep;

    /// <summary>Rows of stones that are lit, from 0 to AltarArch.Rows.</summary>
    public int LitRows { get; private set; }
    public bool HasBurst { get; private set; }

    /// <summary>From the left foot over the keystone to the right foot.</summary>
    public required MeshRenderer[] Stones { get; init; }

    public static void Stand(SceneObject root) => root.Add(new AltarView
    {
        Stones = [.. AltarArch.Stand(root).GetBelow<MeshRenderer>()],
        motes = new SceneObject("Motes", root).Add(new ParticleSystem(Swarms.AltarMotes) { PlaysOnWake = true, IsEmitting = false }),
        lamp = new SceneObject("Lamp", root) { LocalPosition = new Vector3(0, 1.2f, -0.8f) }.Add(new Lamp { Enabled = false, Reach = 5 }),
        hum = root.Add(new SoundSource { Clip = AltarSounds.Hum.Clip, Loop = true, InWorld = true }),
        voice = new SceneObject("Sound", root).Add(new SoundSource { InWorld = true }),
    });

    /// <summary>An altar that comes back with its module after all have chosen there has burst long ago.</summary>
    protected override void Initialize(PerkRandomizer component)
    {
        HasBurst = Nearness(KelSimulation.Frame!) == 1 && PerkRandomizer.DidEveryonePickPerk(KelSimulation.VerifiedFrame!, EntityRef);
        for (var i = 0; HasBurst && i < Stones.Length; i++)
        {
            Stones[i].Model = AltarArch.StoneModel(i, isLit: true);
            Stones[i].Object.Active = AltarArch.RowOf(i) == 0;
        }
    }

    /// <summary>Keeps a hero behind the arch in sight: it opens from the keystone down to the lowest stone that is before him.</summary>
    protected override void OnLateUpdate()
    {
        var whole = AltarArch.Rows;
        for (var i = 0; i < Stones.Length; i++)
        {
            if (AltarArch.RowOf(i) is > 0 and var row && row < whole
                && HeroSight.IsCoveredFrom(Stones[i].Object.Parent!.Position, HeroRoom))
                whole = row;
        }
        var step = ShrinkPerSecond * Show.Clock.Delta;
        for (var i = 0; i < Stones.Length; i++)
        {
            var place = Stones[i].Object.Parent!;
            place.LocalScale = new Vector3(place.LocalScale.X.Fade(AltarArch.RowOf(i) < whole, step));
        }
    }

    protected override void OnUpdate()
    {
        if (HasBurst || KelSimulation.Frame is not { } frame || !frame.Has<PerkRandomizer>(EntityRef) || Show.Clock.Now < nextStep)
            return;
        var wanted = (int)(Nearness(frame) * AltarArch.Rows);
        if (LitRows > 0 && PerkRandomizer.DidEveryonePickPerk(KelSimulation.VerifiedFrame!, EntityRef))
        {
            HasBurst = true;
            StartRoutine(Burst());
        }
        else if (wanted != LitRows)
            Light(LitRows + Math.Sign(wanted - LitRows));
    }

    /// <summary>The mean over all heroes, 0 to 1, so that the keystone stays dark while one of them is missing.</summary>
    private float Nearness(Frame frame)
    {
        var sum = 0f;
        var heroes = 0;
        foreach (var (hero, perks) in frame.Each<HeroPerksComponent>())
        {
            var distance = Vector3.Distance(frame.Get<SimTransform>(hero).Position.ToStage(), Object.Position);
            var hasArrived = perks.Value.activeRandomizerRef == EntityRef || perks.Value.WasThisPerkRandomizerVisited(frame, EntityRef);
            sum += hasArrived ? 1 : Math.Clamp((Far - distance) / (Far - Near), 0, 1);
            heroes++;
        }
        return heroes == 0 ? 0 : sum / heroes;
    }

    private void Light(int rows)
    {
        if (rows > LitRows)
            Play(AltarSounds.Steps[rows - 1]);
        for (var i = 0; i < Stones.Length; i++)
        {
            var row = AltarArch.RowOf(i);
            Stones[i].Model = AltarArch.StoneModel(i, isLit: row < rows);
            if (row == LitRows && rows > LitRows)
                Stones[i].Object.PunchScale(new Vector3(0.25f), LightingPace * 2, vibrato: 2, elasticity: 0);
        }
        LitRows = rows;
        nextStep = Show.Clock.Now + LightingPace;
        Shine((float)rows / AltarArch.Rows);
    }

    private void Shine(float share)
    {
        lamp.Strength = share * LampStrength;
        lamp.Enabled = share > 0;
        motes.IsEmitting = share > 0.5f;
        hum.Volume = share * AltarSounds.Hum.Volume;
        if (share == 0)
            hum.Stop();
        else if (!hum.IsPlaying)
            hum.Play();
    }

    /// <summary>The stones burst from the keystone down. The two feet stay beside the way, and lit.</summary>
    private IEnumerable<Wait> Burst()
    {
        Play(AltarSounds.Burst);
        Light(AltarArch.Rows);
        for (var row = AltarArch.Rows - 1; row > 0; row--)
        {
            yield return Wait.Seconds(BurstingPace);
            foreach (var stone in Stones.Where((_, i) => AltarArch.RowOf(i) == row))
            {
                // Each stone's up points out of the arch, and so the sparks leave the hero below it in sight.
                if (!HeroSight.IsCoveredFrom(stone.Object.Position, HeroRoom))
                    new SceneObject("Sparks", Object) { Position = stone.Object.Position, Rotation = stone.Object.Rotation }
                        .Add(new ParticleSystem(Swarms.AltarSparks)).Play();
                stone.Object.Active = false;
            }
            Shine((row - 1f) / AltarArch.Rows);
        }
    }

    private void Play(AudioClipData sound) => voice.PlayOnce(sound.Clip, sound.Volume);
}
