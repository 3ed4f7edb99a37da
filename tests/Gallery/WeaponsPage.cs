/*
 * Stands four wizards with beams on one side and three other figures with charged weapons on the
 * other. Beam and Charged both use Aiming, which poses a figure and returns its weapon handle,
 * where the beam starts or the charge model is attached.
 */
using System.Numerics;
using Cairnfall.App.Presentation;
using Cairnfall.Stage;

namespace Cairnfall.Gallery;

/// <summary>The beam in each of its looks, and the other three weapons at full charge.</summary>
internal static class WeaponsPage
{
    public static void Build()
    {
        Studio.MatchCamera(new Vector3(0, 0.9f, 0), 38);
        Studio.Light();
        Studio.Ground(string.Join('\n', Enumerable.Repeat("...,,.....", 8)));
        Beam(4.2f, BeamLook.Normal).Play();
        // Has the same look as the beam before it, so that only the strain differs. It is set
        // before the beam plays.
        var strained = Beam(1.4f, BeamLook.Normal);
        strained.Strain = 1;
        strained.Play();
        Beam(-1.4f, BeamLook.Frozen).Play();
        var blast = Beam(-4.2f, BeamLook.Special);
        // This look is shown by Flash, which is repeated, where the other beams are started once
        // with Play.
        SpellsPage.Repeat(blast.Object, 1, blast.Flash);
        Charged(Hunter.Figure, ChargeModels.Fan, 3);
        Charged(Warrior.Figure, ChargeModels.Blade, -0.4f);
        Charged(Shaman.Figure, ChargeModels.Spirit, -3.8f);
    }

    /// <summary>
    /// The end has the same z as the wizard, so the beams run parallel along x, from -7 to 0, in
    /// rows 2.8 apart.
    /// </summary>
    private static LaserParticles Beam(float z, BeamLook look) => new SceneObject("Laser").Add(new LaserParticles(look)
    {
        Muzzle = Aiming(Wizard.Figure, -7, z, 90), End = new Vector3(0, 1, z),
    });

    private static void Charged(Figure figure, Model charge, float z) => Aiming(figure, 5, z, 110).Add(new MeshRenderer(charge));

    /// <summary>Returns the figure's weapon handle.</summary>
    private static SceneObject Aiming(Figure figure, float x, float z, float yaw)
    {
        var animator = Studio.Stand(figure, x, z, yaw);
        // Gives the animator's layer 1 its full weight, on top of the base layer 0.
        animator.SetLayerWeight(1, 1);
        return animator.Object.Add<CharacterHandles>().Weapon!;
    }
}
