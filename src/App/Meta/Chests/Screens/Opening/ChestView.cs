using Cairnfall.App.Presentation;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

/// <summary>The live model of a chest that is being opened.</summary>
public sealed class ChestView(SceneObject lid, SceneObject treasure) : Behaviour
{
    private const float OpenSeconds = 0.3f, OpenDegrees = 90;

    /// <summary>How far the lid lifts at full charge, in degrees, and how fast it rattles, in radians a second.</summary>
    private const float RattleDegrees = 5, RattleSpeed = 46;

    /// <summary>0 is closed, 1 open.</summary>
    public float Openness { get; set; }

    /// <summary>From 0 to 1: the lid rattles, and light shows in the seam.</summary>
    public float Charge { get; set; }

    /// <summary>The light that rises from the chest, as far as the lid is open.</summary>
    public LightPillar? Pillar { get; set; }

    public Tween Open() => Show.Tweens.Value(this, () => Openness, value => Openness = value, 1, OpenSeconds).Ease(Eases.OutBack);

    protected override void OnUpdate()
    {
        var rattle = Charge * RattleDegrees * (1 + 0.5f * (float)Math.Sin(Show.Clock.Unscaled * RattleSpeed));
        lid.LocalRotation = Angles.Euler(float.Lerp(rattle, OpenDegrees, Openness), 0, 0);
        // The heap is higher than some lids, so it shows only when the lid is out of its way.
        treasure.Active = Openness > 0.4f;
        Pillar?.Length = float.Clamp(Openness, 0, 1);
    }
}

public sealed class ChestFactory
{
    /// <summary>Null, with an error, for a type without a model.</summary>
    public ChestView? CreateChest(ChestType type)
    {
        if (Array.Find(ChestModels.All, one => one.Type == type) is not { } model)
        {
            AppLog.LogError($"There is no ChestView template for the chest type {type}.");
            return null;
        }
        // A chest faces -z, and the rig's camera looks from +z.
        var root = new SceneObject($"{type}");
        var turned = new SceneObject("Model", root) { LocalRotation = Angles.Euler(0, 180, 0) };
        turned.AddMesh(ChestStageModels.Hoard);
        var treasure = new SceneObject("Treasure", turned) { Active = false };
        Heaps.Coins.Overflow(treasure);
        return root.Add(new ChestView(model.Stand(turned), treasure));
    }
}
