using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>The view of a found item: an orb under a pillar of light, in the colour of the item's rarity.</summary>
public sealed class EquipmentOrbCollectibleView : CollectibleView
{
    private const float DropHeight = 3;

    private Color colorLighter = Color.White;
    private Fixed? shownId;

    public required MeshRenderer Orb { get; init; }

    public static void Stand(SceneObject root)
    {
        var contener = new SceneObject("Contener", root);
        contener.Add(new Trail { Across = new Vector3(0, 0.8f, 0), Lifetime = 0.3f });
        var orb = contener.AddMesh(Treasures.Orb);
        orb.Object.AddMesh(Treasures.OrbSetting);
        LightBeam.Raise(orb.Object, height: 0.5f);
        orb.Object.AddSwarm(Swarms.Pillar, height: 0.6f, plays: true);
        orb.Object.AddSwarm(Swarms.Glints with { EmitterRadius = 0.6f }, height: 0.7f, plays: true);
        root.Add(new EquipmentOrbCollectibleView
        {
            CollectibleContener = contener, CollectibleModel = orb.Object, Orb = orb, VfxType = CommonVFXType.EquipmentOrbCollected,
        });
    }

    public void Paint(Color lighter, Color darker)
    {
        colorLighter = lighter;
        Orb.OwnMaterial.Set("_Color", darker);
        Orb.OwnMaterial.Set("_Glow_color", lighter);
        Orb.Object.GetFirstBelow<LightBeam>()!.Color = lighter;
        CollectibleContener.Get<Trail>()!.Colors = [lighter, darker.WithAlpha(0)];
        foreach (var swarm in Orb.Object.GetBelow<ParticleSystem>())
            (swarm.StartColor, swarm.OtherColor) = (lighter, darker);
    }

    protected override void Initialize(Collectible component)
    {
        PaintAs(component.id);
        base.Initialize(component);
    }

    /// <summary>A rollback may give a new orb another id, and with it another item.</summary>
    protected override void OnUpdate()
    {
        if (shownId != null && KelSimulation.Frame is { } frame && frame.TryGet<Collectible>(EntityRef, out var orb)
            && orb.Value.id != shownId)
            PaintAs(orb.Value.id);
    }

    private void PaintAs(Fixed id)
    {
        shownId = id;
        if (GameplayAPI.LocalEquipmentModel?.GetViewValues(id) is { } rarity)
            Paint(rarity.ColorLighter, rarity.ColorDarker);
    }

    protected override void Tint(VFX effect) => (effect as CustomColorVFX)?.SetParticlesStartColor(colorLighter);

    /// <summary>High up, then down with bounces, whatever the distance.</summary>
    protected override void Drop(float distance, float seconds)
    {
        var (drop, half) = (CollectibleContener, seconds / 2);
        Show.Tweens.Sequence(drop)
            .Insert(0, drop.TweenLocalY(DropHeight, half).Ease(Eases.OutBack))
            .Insert(0, drop.TweenLocalX(0, half).Ease(Eases.OutSine))
            .Insert(0, drop.TweenLocalZ(0.2f, half).Ease(Eases.OutSine))
            .Insert(half, drop.TweenLocalY(0, half).Ease(Eases.OutBounce))
            .Insert(half, drop.TweenLocalZ(0, half).Ease(Eases.OutSine));
    }
}
