using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>The view of the Wizard's weapon: draws the beam, its reflections, and the wide blast when the weapon runs dry.</summary>
public sealed class LaserWeaponView : SimulationView<Laser>
{
    private const float SpecialShake = 0.5f;

    /// <summary>The share of the energy below which the beam shows that it will run dry.</summary>
    private const float LowEnergy = 0.35f;

    /// <summary>Units from the hero's middle to the crystal. A shorter beam would run backwards from it.</summary>
    private const float MuzzleReach = 1.4f;

    private readonly List<LaserBeam> laserBeams = [];
    private readonly BeamDirection direction = new();
    private EntityHandle ownerRef;
    private HeroAnimationController? ownerBody;
    private bool isWorkingCached, isGameOver;

    /// <summary>
    /// Where the local player aims the beam by hand. Null while he aims another skill: the match takes the input of one at a time, and
    /// the beam goes on where it was.
    /// </summary>
    private Vector2? aim;

    /// <summary>As many beams as the longest trace so far had segments. Those that the present trace does not need are stopped.</summary>
    public IReadOnlyList<LaserBeam> Beams => laserBeams;

    private EntitySceneView? OwnerView => field is { IsDestroyed: false } ? field : field = KelEntityViewUpdater.ViewOf(ownerRef);

    protected override void Initialize(Laser component)
    {
        if (KelSimulation.Frame!.TryGet<WeaponComponent>(EntityRef, out var weapon))
            InitializeOwner(weapon.Value);
        InitLaserBeams(1);
    }

    protected override void SubscribeSimulationListeners()
    {
        Listen<EventLaserStop>(HandleLaserStop);
        SimulationEventDispatcher.AddListener<EventWeaponCast>(ownerRef, HandleDamageTick);
        SimRunner.Events.Subscribe<EventGameOver>(this, _ => isGameOver = true);
        if (!ownerRef.IsLocalHeroEntity || GameplayAPI.InputModel is not { } input)
            return;
        input.OnSkillJoystickDrag += HandleDrag;
        input.OnSkillJoystickUp += HandleUp;
    }

    protected override void UnsubscribeSimulationListeners()
    {
        base.UnsubscribeSimulationListeners();
        SimulationEventDispatcher.RemoveListener<EventWeaponCast>(ownerRef, HandleDamageTick);
        SimRunner.Events.Unsubscribe(this);
        if (GameplayAPI.InputModel is not { } input)
            return;
        input.OnSkillJoystickDrag -= HandleDrag;
        input.OnSkillJoystickUp -= HandleUp;
    }

    protected override void OnUpdate()
    {
        if (KelSimulation.Frame is not { } frame || OwnerView is not { } owner || !frame.TryGet<Laser>(EntityRef, out var laser)
            || !frame.TryGet<WeaponComponent>(EntityRef, out var weapon))
            return;
        Object.Position = owner.Object.Position;
        ownerBody ??= owner.Object.GetFirstBelow<HeroAnimationController>();
        var isWorking = laser.Value.isWorking && !isGameOver;
        if (isWorking)
            Play(frame, laser.Value, StrainOf(weapon.Value), owner.Object);
        else if (isWorkingCached)
            Stop();
        isWorkingCached = isWorking;
    }

    private void InitializeOwner(in WeaponComponent weapon) => ownerRef = weapon.owner;

    private void InitLaserBeams(int count)
    {
        for (var i = 0; i < count; i++)
            laserBeams.Add(new LaserBeam(Object));
    }

    private static float StrainOf(in WeaponComponent weapon)
        => Math.Clamp(1 - (weapon.energy.currentEnergy / weapon.energy.maxEnergy).ToStage() / LowEnergy, 0, 1);

    private void Play(Frame frame, in Laser laser, float strain, SceneObject owner)
    {
        var target = Vector3.Transform(Vector3.UnitZ, Angles.Look(laser.rotation.ToStage()));
        if (!isWorkingCached)
            direction.Reset(target);
        if (aim is { } way)
            direction.Drag(way);
        else
            direction.Release();
        var ahead = direction.Advance(target, laser.isSnap, Show.Clock.Delta);
        ownerBody?.HoldAim(ahead);
        var isFrozen = frame.TryGet<HeroPerksComponent>(ownerRef, out var perks)
            && perks.Value.IsPerkActive(frame, HeroPerkId.LaserSlowsDown);
        var shown = Lay(frame, laser, owner, ahead);
        for (var i = 0; i < laserBeams.Count; i++)
        {
            if (isFrozen)
                laserBeams[i].SetFrozenLaser();
            var beam = laserBeams[i].NormalLaser;
            beam.Strain = strain;
            if (i < shown)
                beam.Play();
            else
                beam.Stop();
        }
    }

    /// <summary>Puts one beam on every segment of the last trace and returns their number.</summary>
    private int Lay(Frame frame, in Laser laser, SceneObject owner, Vector3 ahead)
    {
        var segments = frame.JexResolveList(laser.laserBeams);
        InitLaserBeams(segments.Count - laserBeams.Count);
        for (var i = 1; i < segments.Count; i++)
            laserBeams[i].SetEnds(segments[i].startPoint.ToStage(), segments[i].endPoint.ToStage());
        if (segments.Count == 0)
            return 0;

        // The first segment follows the hero's view between ticks. When it is reflected, it ends where the next one begins.
        var (start, end) = (segments[0].startPoint.ToStage(), segments[0].endPoint.ToStage());
        var middle = owner.Position with { Y = start.Y };
        var length = Vector3.Distance(start, end);
        if (segments.Count == 1)
            end = middle + ahead * MathF.Max(length, MuzzleReach);
        laserBeams[0].SetEnds(middle + ahead * MathF.Min(length, MuzzleReach), end, owner.Get<CharacterHandles>()?.Weapon);
        return segments.Count;
    }

    private void Stop()
    {
        ownerBody?.ReleaseAim();
        foreach (var beam in laserBeams)
            beam.NormalLaser.Stop();
    }

    private void HandleLaserStop(EventLaserStop stop)
    {
        if (!stop.isSpecial || KelSimulation.Frame is not { } frame || OwnerView is not { } owner
            || !frame.TryGet<Laser>(EntityRef, out var laser))
            return;
        var ahead = Vector3.Transform(Vector3.UnitZ, Angles.Look(laser.Value.rotation.ToStage()));
        for (var i = Lay(frame, laser.Value, owner.Object, ahead) - 1; i >= 0; i--)
            laserBeams[i].SpecialLaser.Flash();
        if (CameraRig.Exist)
            CameraRig.Instance.Shake(owner.Object.Position, SpecialShake);
    }

    private void HandleDamageTick(EventWeaponCast cast)
    {
        foreach (var beam in laserBeams)
            beam.NormalLaser.Pulse();
    }

    private void HandleDrag(SkillType skill, Vector2 way, bool isCancelled) => aim = skill == SkillType.Weapon ? way : null;
    private void HandleUp(SkillType skill, bool isCancelled) => aim = null;
}
