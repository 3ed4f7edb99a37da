/*
 * Numbers the mechanics of the environment; there is no None, so a zeroed field reads as Spikes.
 */
namespace Cairnfall.Sim;

public enum EnviroMechanicId
{
    Spikes = 0,
    Lava = 1,
    UniversalDestructible = 2,
    ExplosiveBarrel = 3,
    GuidanceEnviro = 4,
    Saw = 5,
    CapturePoint = 6,
    ExplosiveCrate = 7,
    ExplosiveBomb = 8,
    FallingMeteor = 9,
    DummyObject = 10,
}
