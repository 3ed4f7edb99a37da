using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>Building blocks and movements that the views of things share.</summary>
internal static class ThingParts
{
    private const float ShakeSeconds = 0.2f, ShakeStrength = 0.3f;
    private const int ShakeVibrato = 60;

    extension(SceneObject thing)
    {
        public MeshRenderer AddMesh(Model model, Vector3 place = default)
            => new SceneObject(model.Name, thing) { LocalPosition = place }.Add(new MeshRenderer(model));

        public ParticleSystem AddSwarm(ParticleLook look, float height = 0, bool plays = false)
            => new SceneObject("Swarm", thing) { LocalPosition = new Vector3(0, height, 0) }
                .Add(new ParticleSystem(look) { PlaysOnWake = plays });

        /// <summary>Shakes an object that was hit. It must rest at its parent's origin.</summary>
        public void Jolt()
            => thing.ShakePosition(ShakeSeconds, ShakeStrength, ShakeVibrato).OnDone(() => thing.LocalPosition = Vector3.Zero);

        /// <summary>Leaves one of the models where the object stands, as a child of `keeper`, so that it outlives the view.</summary>
        public void LeaveDebris(Model[] variants, SceneObject? keeper)
        {
            var debris = new SceneObject("Debris", keeper) { LocalRotation = Angles.Euler(0, 90 * Show.Chance.Integer(0, 3), 0) };
            debris.Position = thing.Position;
            debris.Add(new MeshRenderer(variants[Show.Chance.Integer(0, variants.Length)]));
        }
    }
}
