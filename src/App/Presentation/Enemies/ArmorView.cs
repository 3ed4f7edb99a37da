using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.Sim;
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// <summary>Iron bands that turn around an enemy while its armor lasts, and burst when it breaks.</summary>
public sealed class ArmorView : SimulationView<Npc>
{
    private const float DegreesPerSecond = 70;

    private static readonly Model model = new("ArmorBands", s =>
    {
        foreach (var (height, tilt) in new[] { (-.3f, 13f), (.08f, -13f) })
        {
            s.Ink(Iron, IronShade).At(0, height, 0).Turn(0, 0, tilt).Size(1, 2.2f, 1).Ring(1, .07f, 24);
            for (var rivet = 0; rivet < 6; rivet++)
            {
                var at =
                    Vector3.Transform(Vector3.Transform(Vector3.UnitZ * 1.06f, Angles.Euler(0, rivet * 60, 0)), Angles.Euler(0, 0, tilt));
                s.Ink(Gold, GoldShade).At(at.X, height + at.Y, at.Z).Ball(.085f, 7, 4);
            }
        }
    }) { HasSpot = false, IsLarge = true };

    private SceneObject? bands;
    private ParticleSystem? shards;

    /// <summary>Radius of the bands, in the figure's own units.</summary>
    public required float Girth { get; init; }

    public bool IsShown => bands is { Active: true };

    private SkinnedRenderer Body => field ??= Object.GetFirstBelow<SkinnedRenderer>()!;

    protected override void Initialize(Npc component) { }

    protected override void OnUpdate()
    {
        var isArmored = KelSimulation.Frame is { } frame && frame.TryGet<Armor>(EntityRef, out var armor) && armor.Value.IsArmorActive
            && !frame.Has<DeadObject>(EntityRef);
        if (isArmored)
            Turn(bands ??= Create());
        else if (IsShown)
        {
            bands!.Active = false;
            shards!.Play();
        }
    }

    /// <summary>The bands vanish with a body that teleports.</summary>
    private void Turn(SceneObject bands)
    {
        bands.Active = true;
        bands.Get<MeshRenderer>()!.Enabled = Body.Enabled;
        bands.LocalRotation = Angles.Euler(0, (float)(Show.Clock.Now * DegreesPerSecond % 360), 0);
    }

    /// <summary>Runs when the armor is first seen, since most enemies never wear any.</summary>
    private SceneObject Create()
    {
        var center = Object.Get<CharacterHandles>()!.Center!;
        shards = new SceneObject("Shards", center).Add(new ParticleSystem(Swarms.Tinted(Swarms.Splinters, Steel, IronShade)));
        var created = new SceneObject("Armor", center) { LocalScale = new Vector3(Girth, .55f, Girth) };
        created.Add(new MeshRenderer(model));
        return created;
    }
}
