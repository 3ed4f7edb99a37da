using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>Gives a frog the skin and aura of its element and the size of its generation, and pops it when it dies.</summary>
public sealed class FrogBossEntityView : SimulationView<FrogBossNpc>, IPoolObjectView
{
    private const float BurstRadius = 3;

    private static readonly Dictionary<DamageType, FrogTypeData> types = new()
    {
        [DamageType.FireElemental] = new(FrogSkin.Lava, ModifierType.FireElemental),
        [DamageType.IceElemental] = new(FrogSkin.Frost, ModifierType.IceElemental),
        [DamageType.ElectricElemental] = new(FrogSkin.Electric, ModifierType.ElectricElemental),
        [DamageType.CorruptionElemental] = new(FrogSkin.Shadow, ModifierType.CorruptionElemental),
    };

    private ElementAura aura = null!;
    private ParticleSystem droplets = null!, petals = null!;

    private SkinnedRenderer Mesh => field ??= Object.GetFirstBelow<SkinnedRenderer>()!;

    public static FrogSkin SkinOf(DamageType element) => types.TryGetValue(element, out var type) ? type.Skin : FrogSkin.Stone;

    /// <summary>A pooled frog may come back in another generation, or in another family.</summary>
    public void ResetView()
    {
        if (KelSimulation.Frame is not { } frame || !frame.TryGet<FrogBossNpc>(EntityRef, out var frog))
            return;
        var (skin, size) = (SkinOf(frog.Value.type), frog.Value.bossSizePercent.ToStage());
        Mesh.Model = (size >= 1 ? Frog.Queen(skin) : Frog.Child(skin)).Model;
        Mesh.Enabled = true;
        Object.LocalScale = new Vector3(size);
        aura.Show(types.GetValueOrDefault(frog.Value.type).Aura);
        droplets.StartColor = Color.Hex(skin.Top);
        droplets.OtherColor = Color.Hex(skin.Accent);
    }

    protected override void OnWake()
    {
        base.OnWake();
        var center = Object.Get<CharacterHandles>()!.Center!;
        aura = new ElementAura(new SceneObject("Aura", center) { LocalScale = new Vector3(.6f) }, radius: 1.5f);
        droplets = center.Add(new ParticleSystem(Swarms.Droplets));
        petals = center.Add(new ParticleSystem(Swarms.Petals));
    }

    protected override void Initialize(FrogBossNpc component) { }

    protected override void HandleControlledDestruction()
    {
        aura.Show(ModifierType.None);
        Show.Tweens.After(FrogMotions.PopsAt, Pop);
    }

    private void Pop()
    {
        if (IsDestroyed)
            return;
        Mesh.Enabled = false;
        droplets.Play();
        petals.Play();
        VFXProvider.Instance?.GetCommonVFXPool(CommonVFXType.FrogBossExplosion)?.Get(null, droplets.Object.Position)
            ?.PlayWithRadius(BurstRadius * Object.LocalScale.X);
    }

    private readonly record struct FrogTypeData(FrogSkin Skin, ModifierType Aura);
}
