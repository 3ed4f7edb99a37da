using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>Builds the camp at dusk, around a fire at its parent's origin. The main menu and the camp's screen each arrange it.</summary>
public sealed class CampSite
{
    /// <summary>Warm and low from the left, as if from the fire, under a violet sky. For a camera that looks along +z.</summary>
    public static readonly Daylight Dusk = new()
    {
        Direction = new(-0.8f, 0.62f, -0.3f),
        Brightest = new(-0.62f, 0.055f, -0.78f),
        Sun = new(0.62f, 0.5f, 0.34f),
        Sky = new(0.21f, 0.23f, 0.38f),
        Vignette = 1,
    };

    private static readonly ParticleLook fireflies = new()
    {
        Shape = Bits.Flash, Loops = true, Rate = 14, Lifetime = (3, 4), Speed = (0.1f, 0.4f), Size = (0.02f, 0.034f), SizeAtBirth = 0,
        EmitterRadius = 6, Spread = 0, StartColor = Color.Hex(0xE8FF8A), OtherColor = Color.Hex(0xFFE07A),
    };

    private readonly SceneObject root;
    private readonly Chance chance = new(seed: 7);

    /// <summary>Patches of bare earth: middle and half size.</summary>
    private readonly List<(Vector2 Middle, Vector2 Half)> clearings = [];

    public CampSite(SceneObject parent, Vector3 fire)
    {
        root = new SceneObject("Camp", parent);
        Put(CampModels.Hilltop, 0, 0);
        Campfire.Create(root).LocalPosition = fire;
        new SceneObject("Fireflies", root) { LocalPosition = new(0, 0.4f, 3.5f) }.Add(new ParticleSystem(fireflies) { PlaysOnWake = true });
    }

    /// <summary>Makes the models of an object and its children before they are shown, so that they don't appear one by one.</summary>
    public static void SculptAhead(SceneObject thing)
    {
        (thing.Get<SkinnedRenderer>()?.Model ?? thing.Get<MeshRenderer>()?.Model ?? thing.Get<Scatter>()?.Model)?.SculptAhead();
        foreach (var child in thing.Children)
            SculptAhead(child);
    }

    public SceneObject Put(Model model, float x, float z, float yaw = 0, float size = 1)
    {
        var thing = new SceneObject(model.Name, root) { LocalPosition = new(x, 0, z), LocalRotation = Angles.Euler(0, yaw, 0) };
        thing.LocalScale = new Vector3(size);
        thing.Add(new MeshRenderer(model));
        return thing;
    }

    public void Clear(float x, float z, float halfWidth, float halfDepth)
    {
        Put(CampModels.Earth, x, z).LocalScale = new(halfWidth, 1, halfDepth);
        clearings.Add((new(x, z), new(halfWidth, halfDepth)));
    }

    public void RaiseCairn(float x, float z)
    {
        var cairn = Put(CampModels.HalfCairn, x, z);
        new SceneObject("Light", cairn) { LocalPosition = new(0, 2.2f, -0.5f) }.Add(new Lamp { Strength = 0.7f, Reach = 2.4f });
    }

    /// <summary>
    /// Firs and bushes on both sides, from `from` units off the middle to the edge of the widest window. The middle stays open for the sky.
    /// </summary>
    public void PlantWoods(float from)
    {
        for (var i = 0; i < 16; i++)
        {
            var x = (i % 2 == 0 ? -1 : 1) * (from + i / 2 * 0.85f);
            Put(CampModels.Fir, x, 7.8f - i / 2 % 3 * 1.7f, chance.Float(0, 360), chance.Float(0.8f, 1.1f) + i * 0.025f);
            Put(CampModels.Bush, x * 0.9f, 8.2f - i / 2 % 4 * 1.9f, chance.Float(-30, 30), chance.Float(0.6f, 1));
        }
    }

    /// <summary>Call it last: nothing grows on the clearings.</summary>
    public void SowMeadow()
    {
        // The lowest quality thins the grass as it does in a match.
        Sow(CampModels.Grass, Show.Quality.Level == 0 ? 320 : 800, 0.6f, 1.05f);
        Sow(Plants.Daisy, 60, 0.35f, 0.55f);
        Sow(Plants.Mushroom, 10, 0.5f, 0.8f, nearest: 0.5f);
        Sow(Rocks.Small[1], 10, 0.3f, 0.6f, nearest: 0.5f);
    }

    /// <summary>Large things keep away from the camera, where they would look out from behind the buttons.</summary>
    private void Sow(Model model, int count, float smallest, float largest, float nearest = -3.4f)
    {
        var places = Enumerable.Range(0, count)
            .Select(_ => new Vector2(chance.Float(-1, 1), chance.Float(nearest, 8)))
            .Select(at => at with { X = at.X * (7 + at.Y * 0.6f) })
            .Where(at => clearings.TrueForAll(clearing => ((at - clearing.Middle) / clearing.Half).Length() > 1.02f))
            .Select(at => Matrix4x4.CreateScale(chance.Float(smallest, largest)) * Matrix4x4.CreateRotationY(chance.Float(-1, 1))
                * Matrix4x4.CreateTranslation(at.X, 0, at.Y));
        new SceneObject(model.Name, root).Add(new Scatter(model, [.. places]));
    }
}
