using Cairnfall.App.Match;
using Cairnfall.App.Shell;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// The view of a breakable crate. Its planks stay where it stood.
public sealed class DestructibleObjectView : SimulationView<DestructibleObject>
{
    /// Seconds for which the view stays to finish its sound.
    private const float Echo = 1;

    private static readonly AudioClipData[] cracks = [EnemyVoice.Thud(0.6f, 0.3f, 420, 120), EnemyVoice.Thud(0.6f, 0.28f, 360, 100)];

    public required SceneObject ObjectToDestroy { get; init; }
    public required SceneObject DestroyedObject { get; init; }

    public static EntityLook Look(string path, Model model) => new(path, root =>
    {
        var (whole, broken) = (new SceneObject("Whole", root), new SceneObject("Planks", root) { Active = false });
        whole.Add(new MeshRenderer(model));
        broken.Add(new MeshRenderer(Crates.Planks));
        root.Add(new DestructibleObjectView { ObjectToDestroy = whole, DestroyedObject = broken });
        root.Add(new ExplodeLikeBarrelView { Crate = whole });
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

/// Plays the sounds of traps and breakable objects.
public sealed class EnviroMechanicSFXController : SFXController<EnviroMechanic>
{
    protected override void SubscribeSimulationListeners()
    {
        Listen<EventSpikesTriggered>(PlaySFXOnEvent);
        Listen<EventSpikesShow>(PlaySFXOnEvent);
    }
}
