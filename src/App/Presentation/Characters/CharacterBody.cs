using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// What every hero and enemy is built of: a body that trembles and flashes, points for effects, dust, and numbers overhead.
public static class CharacterBody
{
    /// Below the entity's own object, which the match moves. Gives the figure, for whatever else its kind needs.
    public static SceneObject Stand(SceneObject root, Figure figure, CharacterEffectsController effects)
    {
        var holder = new SceneObject("Body", root);
        root.Add(new CharacterHandles { MainHolder = holder });
        root.Add(effects);
        root.Add(new CharacterSFXController { InstanceName = "Character", SfxDatas = CharacterSFXController.Everybody() });
        effects.MovementParticles = new SceneObject("Dust", root).Add(new ParticleSystem(Swarms.Dust) { PlaysOnWake = true });
        var body = figure.Stand(holder);
        body.Add<BodyFlash>();
        return body;
    }
}
