using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>Builds what heroes and enemies share: figure, attachment points, effects, common sounds, dust, flash and recoil.</summary>
public static class CharacterBody
{
    /// <summary>Builds the body below the entity's root and returns the figure, to which the caller adds its own parts.</summary>
    public static SceneObject Stand(SceneObject root, Figure figure, CharacterEffectsController effects, float dustSize = 1)
    {
        var holder = new SceneObject("Body", root);
        root.Add(new CharacterHandles { MainHolder = holder });
        root.Add(effects);
        root.Add(new CharacterSFXController { InstanceName = "Character", SfxDatas = CharacterSFXController.Everybody() });
        var dust = new SceneObject("Dust", root) { LocalScale = new Vector3(dustSize) };
        effects.MovementParticles = dust.Add(new ParticleSystem(Swarms.Dust) { PlaysOnWake = true });
        var body = figure.Stand(holder);
        body.Add<BodyFlash>();
        body.Add<Recoil>();
        return body;
    }
}
