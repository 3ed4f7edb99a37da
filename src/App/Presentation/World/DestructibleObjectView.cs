using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.App.Shell;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>The view of a breakable crate. Its planks stay where it stood.</summary>
public sealed class DestructibleObjectView : SimulationView<DestructibleObject>
{
    /// <summary>Seconds for which the view stays to finish its sound.</summary>
    private const float Echo = 1;

    private static readonly AudioClipData[] cracks = [EnemyVoice.Thud(0.6f, 0.3f, 420, 120), EnemyVoice.Thud(0.6f, 0.28f, 360, 100)];

    public required SceneObject ObjectToDestroy { get; init; }
    public required SceneObject DestroyedObject { get; init; }

    /// <summary>Of several models, each crate shows one.</summary>
    public static EntityLook Look(string path, params Model[] models) => new(path, root =>
    {
        var (whole, broken) = (new SceneObject("Whole", root), new SceneObject("Planks", root) { Active = false });
        var box = new SceneObject("Box", whole);
        box.Add(new Carpentry(models));
        broken.Add(new MeshRenderer(Crates.Planks));
        root.Add(new DestructibleObjectView { ObjectToDestroy = whole, DestroyedObject = broken });
        root.Add(new ExplodeLikeBarrelView { Crate = box });
        root.Add<ExplosiveBarrelSFXController>();
        root.Add(new EnviroMechanicSFXController
        {
            InstanceName = "Crate", SfxDatas = [new(SoundKey.ControlledDestruction, cracks)],
        });
    }) { ViewDestructionDelay = Echo };

    protected override void Initialize(DestructibleObject component) { }

    protected override void HandleControlledDestruction()
    {
        ObjectToDestroy.Active = false;
        DestroyedObject.LocalRotation = Angles.Euler(0, 90 * Show.Chance.Integer(0, 3), 0);
        DestroyedObject.SetParent(Object.Parent, keepWorldPlace: true);
        DestroyedObject.Active = true;
        VFXProvider.Instance?.GetCommonVFXPool(CommonVFXType.CrateDestroyed)?.Get(null, ObjectToDestroy.Position)?.Play();
    }
}

/// <summary>Varies boxes: their place decides on model, size and angle, so that a view that is built anew looks the same.</summary>
internal sealed class Carpentry(Model[] models) : Behaviour
{
    /// <summary>The range of the boxes' sizes, as shares of the model's, and how far they are turned at most, in degrees.</summary>
    private const float Smallest = 0.92f, Largest = 1.08f, Turned = 9;

    protected override void OnStart()
    {
        var place = Object.Parent!.Parent!.LocalPosition;
        var chance = new Random((int)(place.X * 31 + place.Z * 7));
        Object.Add(new MeshRenderer(models[chance.Next(models.Length)]));
        Object.LocalScale = new Vector3(float.Lerp(Smallest, Largest, chance.NextSingle()));
        Object.LocalRotation = Angles.Euler(0, float.Lerp(-Turned, Turned, chance.NextSingle()), 0);
    }
}

/// <summary>Plays the sounds of traps and breakable objects.</summary>
public sealed class EnviroMechanicSFXController : SFXController<EnviroMechanic>
{
    protected override void SubscribeSimulationListeners()
    {
        Listen<EventSpikesTriggered>(PlaySFXOnEvent);
        Listen<EventSpikesShow>(PlaySFXOnEvent);
    }
}
