using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

// An enemy's spawn animation and champion look: size, rim light, sparks around its feet, and its element.
public partial class NPCEffectsController
{
    /// <summary>In seconds.</summary>
    private const float GrowDuration = 0.25f;

    /// <summary>The share of the champion's colour in the rim light; more would drown the body.</summary>
    private const float RimLight = 0.7f;

    private static readonly Color championColor = new(1, 0.7f, 0), noGlow = new(0, 0, 0);

    private Vector3 defaultScale = Vector3.One;
    private Material? material;

    /// <summary>The body's renderers, collected before any status effect hangs on it: an effect's must keep their own material.</summary>
    private Drawn[] bodies = [];
    private HeldVFX aura;

    public VFX? ChampionVFX => aura.Effect;

    private ElementAura Element => field ??= new ElementAura(Handles.Center!);

    /// <summary>The element, if any, gives the colour.</summary>
    public virtual void SetChampion(bool isChampion, ModifierType elementalType)
    {
        var color = isChampion && elementalType != ModifierType.None && KelSimulation.Frame is { } frame
            ? Color.Hex(Convert.ToUInt32(frame.GetElementalConfig(elementalType).elementalColor.TrimStart('#'), 16))
            : championColor;
        Glow(isChampion ? color : noGlow);
        if (isChampion)
            ShowAura(color);
        Element.Show(isChampion ? elementalType : ModifierType.None);
        Grow(isChampion ? defaultScale * Npc.ChampionSize.ToStage() : defaultScale);
    }

    /// <summary>Hides what would give away an enemy that teleports. The sparks at its feet do not come back.</summary>
    public void SetVanished(bool isVanished)
    {
        Element.SetVisible(!isVanished);
        if (isVanished)
            ChampionVFX?.Object.Active = false;
    }

    public void TryReleaseChampionVFX() => aura.Release();

    protected override void OnWake()
    {
        base.OnWake();
        defaultScale = Handles.MainHolder?.LocalScale ?? Vector3.One;
        bodies = [.. Handles.MainHolder?.GetBelow<Drawn>().Where(body => body is SkinnedRenderer or MeshRenderer) ?? []];
    }

    /// <summary>Scales the body up a little, with an overshoot.</summary>
    private void Grow(Vector3 size)
    {
        if (Handles.MainHolder is not { } body)
            return;
        body.LocalScale = size * 0.75f;
        body.TweenScale(size, GrowDuration).Ease(Eases.OutBack);
    }

    /// <summary>The body's renderers share one copy of the material.</summary>
    private void Glow(Color color)
    {
        if (material is null)
        {
            foreach (var body in bodies)
                body.Material = material ??= body.OwnMaterial;
        }
        material?.Set("_Glow_color", Color.Lerp(noGlow, color, RimLight));
    }

    private void ShowAura(Color color)
    {
        TryReleaseChampionVFX();
        aura = new HeldVFX(CommonPool(CommonVFXType.Champion)?.Get(Object, Object.Position + 0.1f * Vector3.UnitY));
        (ChampionVFX as CustomColorVFX)?.SetParticlesStartColor(color);
    }
}
