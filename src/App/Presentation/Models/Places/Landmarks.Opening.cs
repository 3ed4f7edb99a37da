using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// The two landmarks of the game's first picture.
internal static partial class Landmarks
{
    public static readonly Landmark
        FallenCairn = Of("FallenCairn", s =>
        {
            RuneStone(s, -.4f, .45f, .55f, 1.3f, 0);
            RuneStone(s, -.45f, 1.35f, .7f, 1.05f, 5);
            RuneStone(s, -.25f, 2.12f, .8f, .8f, -14);
            s.Ink(WoodsModels.MossLight, WoodsModels.MossShade).At(-.3f, 2.42f, .9f).Turn(0, 0, -14).Size(1, .3f, .9f).Ball(.55f, 9, 4);
            RuneStone(s, 1.15f, .42f, -.3f, .62f, -48);
            RuneStone(s, -1.25f, .25f, -1.25f, .5f, 20);
            s.Ink(0xFFE070, 0xFF9A1F).Carved(gem => gem.At(.3f, .4f, -1.35f).Turn(0, 15, -50).Lathe(5, (0, -.5f), (.38f, 0), (0, .72f)));
        }) with { Life = place => Motes(place, .3f, .9f, -1.35f) },
        Bivouac = Of("Bivouac", s =>
        {
            s.Placed(.45f, 0, .75f, .8f, tent => Canvas(tent, 0xF0584E));
            foreach (var at in Strew.Ring(8, .55f))
                s.Ink(Rock, RockShade).At(at.X - 1, .08f, at.Z - 1.15f).Size(1, .7f, 1).Ball(.19f, 7, 4);
            s.Glow(0xFF7A2E).At(-1, 0, -1.15f).Spike(.3f, .5f, 6);
        }) with { Life = place => Fire(new SceneObject("Hearth", place) { LocalPosition = new(-1, 0, -1.15f) }, .2f) };

    /// A flat stone of the cairn, with a glowing rune towards the camera.
    private static void RuneStone(Sculptor s, float x, float y, float z, float radius, float lean)
    {
        s.Ink(0xB8B2D0, 0x625C88).Carved(stone => stone.At(x, y, z).Turn(0, 15, lean).Size(1, .5f, .9f).Ball(radius, 9, 5));
        s.Painted(rune => rune.Glow(0xFFC83C).At(x, y + radius * .14f, z - radius * .8f).Turn(30, 0, 45)
            .Box(radius * .28f, radius * .28f, .14f));
    }

    private static void Motes(SceneObject place, float x, float y, float z)
        => new SceneObject("Motes", place) { LocalPosition = new(x, y, z) }.AddSwarm(new ParticleLook
        {
            Shape = Bits.Flash, Loops = true, Rate = 7, Lifetime = (1.4f, 2.4f), Speed = (.6f, 1.3f), Size = (.06f, .12f), Spread = 30,
            EmitterRadius = .5f, SizeAtBirth = 0, Spin = 160, MaxCount = 20, Follows = true,
            StartColor = Color.Hex(0xFFE070), OtherColor = Color.Hex(0xFFF6D0),
        }, plays: true);
}
