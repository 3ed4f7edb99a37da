/*
 * Checks what is seen and heard of shots, beams, footsteps and another player's skills. The first
 * two tests write components straight into the simulation's frame and bind a view to the entity
 * through EntityRef, after which the view follows the components. The other two call the
 * presentation classes directly and pass the time frame by frame.
 */
using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.App.Presentation;
using Cairnfall.App.Shell;
using Cairnfall.Engine;
using Cairnfall.Shelf;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.Presentation;

public sealed class ShotTests : Arena
{
    [Fact]
    public void A_lobbed_shot_flies_in_an_arc_to_where_its_mark_lies_and_bursts_there()
    {
        var (source, target) = (HeroPlace + FixedVec3.Up, HeroPlace + FixedVec3.Forward * 8);
        var timer = new Sim.Timer();
        timer.SetAndStartTimer(Frame, 2);
        var shot = Frame.Create();
        Frame.Set(shot, new ProjectileComponent { sourcePosition = source, projectileConfig = new(AssetId.Of("projectiles/arrow")) });
        // DeadObject keeps the rules from moving the shot. Once it is removed, they destroy the shot as an arrow that has flown too far.
        Frame.Set(shot, new DeadObject());
        // The radius of 3 returns in the last check, where the impact is scaled to 6, its
        // diameter.
        Frame.Set(shot, new BallisticProjectile { radius = 3, fallDurationTimer = timer });
        // The builder assigns this while Stand runs, so it must not be read earlier.
        IceBombView bomb = null!;
        var view = new EntityLook("bomb", root =>
        {
            root.Position = target.ToStage();
            root.Add(bomb = new IceBombView
            {
                Projectile = new SceneObject("Body", root),
                ImpactVFX = new SceneObject("Impact", root).Add(new ParticleSystem(Swarms.Hit)),
                Burst = GroundBurst.Ice(root),
                Marker = new SceneObject("Mark", root).Add<CircleMarker>(),
            });
        }).Stand();
        view.EntityRef = shot;

        // The middle of the straight line from source to target: one unit up at the start and none
        // at the end make a height of 0.5, four units ahead.
        var (highest, late) = (0f, (source.ToStage() + target.ToStage()) / 2);
        // The condition also records the peak, as it is evaluated again and again while the shot
        // flies. At half fill the body should be over the middle, about 3 units above the straight
        // line.
        Until(() => (highest = MathF.Max(highest, bomb.Projectile.Position.Y)) > 0 && bomb.Marker.Fill > 0.5f);
        Assert.InRange(Vector3.Distance(bomb.Projectile.Position with { Y = 0 }, late with { Y = 0 }), 0, 0.3f);
        Assert.InRange(highest - late.Y, 2.9f, 3.2f);
        Until(() => bomb.Marker.Fill > 0.98f);
        Assert.InRange(Vector3.Distance(bomb.Projectile.Position, target.ToStage()), 0, 0.4f);

        // The shot gets its place and its flown distance while DeadObject still holds the rules
        // back, so that the component is removed last.
        Frame.Set(shot, new SimTransform { Position = target });
        Frame.Set(shot, new UniversalProjectile { distance = 1 });
        Frame.Remove<DeadObject>(shot);
        Until(() => !Frame.Exists(shot));
        Assert.Equal((false, false, true, new Vector3(6)),
            (bomb.Projectile.Active, bomb.Marker.Object.Active, bomb.ImpactVFX.IsPlaying, bomb.ImpactVFX.Object.LocalScale));
    }

    [Fact]
    public void A_beam_hums_higher_the_emptier_its_weapon_is_and_falls_silent_with_it()
    {
        var beam = Frame.Get<Sim.Hero>(Hero).weaponRef;
        Frame.Set(beam, new Laser { isWorking = true });
        // The reference reaches the component itself; a plain local would change only a copy.
        ref var energy = ref Frame.Get<WeaponComponent>(beam).energy;
        energy.currentEnergy = 25;
        energy.maxEnergy = 100;
        var tone = new AudioClipData(new SoundClip(new SoundLayer { Seconds = 0.3f, Tone = 1 }));
        // The curve runs from pitch 1 at full energy to 2 at none. With 25 of 100 left, the weapon
        // is 0.75 empty, which gives 1.75.
        new EntityLook("beam", root => root.Add(new LaserSFXController { PitchCurve = new((0, 1), (1, 2)), MainSFXAudioClip = tone }))
            .Stand().EntityRef = beam;
        var hum = Show.Scenes.Find<LaserSFXController>()!.Object.Children.Single(child => child.Name == "Hum").Get<SoundSource>()!;
        Until(() => hum.IsPlaying);
        Assert.Equal(1.75f, hum.Pitch, 0.01f);
        Frame.Get<Laser>(beam).isWorking = false;
        Until(() => !hum.IsPlaying);
    }

    [Fact]
    public void A_sound_of_walking_lasts_as_long_as_somebody_walks()
    {
        var (walker, steps) = (new SceneObject("Ghost"), new Footsteps { WalkPeriod = 0 });
        AudioClipData[] rustle = [new(new SoundClip(new SoundLayer { Seconds = 0.1f, Noise = 1 }))];
        var heard = new List<bool>();
        // Each speed is held for 20 frames, or 0.4 seconds, while the clip lasts 0.1. A sound
        // still playing then has outlived its clip, and the second 3 shows that a repeated call
        // does not end it.
        foreach (var velocity in new[] { 0f, 3, 3, 0 })
        {
            steps.Walk(walker, rustle, velocity);
            for (var i = 0; i < 20; i++)
                Show.Current.Frame(0.02);
            heard.Add(walker.GetFirstBelow<SoundSource>()!.IsPlaying);
        }
        Assert.Equal([false, true, true, false], heard);
    }

    /// <summary>Several frames per tick, or several ticks per frame.</summary>
    [Theory]
    [InlineData(1 / 120.0)]
    [InlineData(0.1)]
    public void What_another_player_does_with_his_skills_is_told_once(double picture)
    {
        var (told, input) = (new List<string>(), GameplayAPI.InputModel!);
        // The emulator watches the test's own hero, who thus plays the part of the other player.
        var source = new SkillJoysticksEmulator(Hero);
        source.OnSkillJoystickDown += skill => told.Add($"{skill} down");
        source.OnSkillJoystickDrag += (skill, direction, _) => told.Add($"{skill} to {MathF.Round(direction.X)}");
        source.OnSkillJoystickUp += (skill, isCancelled) => told.Add($"{skill} up {isCancelled}");
        input.SetSkillJoystickDown(SkillType.Weapon);
        Watch(picture);
        input.SetSkillJoystickDrag(SkillType.Weapon, Vector2.UnitX, isCancelled: true);
        Watch(picture);
        input.SetSkillJoystickUp(SkillType.Weapon, Vector2.UnitX, isCancelled: true);
        Watch(picture);
        // How often a drag is told may vary with the frame length, so repeats are dropped here.
        // Down and up must come once, which the next two checks count in the full list.
        Assert.Equal(["Weapon down", "Weapon to 0", "Weapon to 1", "Weapon up True"], told.Distinct());
        Assert.Single(told, "Weapon down");
        Assert.Single(told, "Weapon up True");
    }

    private static void Watch(double picture)
    {
        // Passes at least half a second. Rounding may leave a tiny rest and so add a frame, which
        // does no harm here.
        for (var left = 0.5; left > 0; left -= picture)
            Show.Current.Frame(picture);
    }
}
