using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// <summary>Eyes and mouth for a head of radius 0.325 whose middle lies 0.27 above the neck.</summary>
internal static class HeroFace
{
    /// <summary>Pose text that shuts the eyes.</summary>
    public const string Blink = "eyes* 1 .1 1";

    /// <summary>On the bone "eyes", so that poses can blink and squint.</summary>
    public static void Eyes(Sculptor s, uint iris) => s.On("eyes").Painted(face => face.Both(eye => eye
        .Ink(White, White).At(.125f, 0, -.005f).Turn(-8, 24, 0).Size(.95f, 1.2f, .5f).Ball(.088f, 12, 7)
        .Ink(iris, Eye).At(.118f, -.004f, .03f).Turn(-8, 20, 0).Size(.8f, 1.25f, .4f).Ball(.062f, 10, 6)
        .Ink(White, White).At(.102f, .026f, .052f).Ball(.02f, 6, 4)));

    public static void Smile(Sculptor s, float size) => s.On("head").Painted(mouth => mouth
        .Ink(0x8A3A34, 0xE07A68).At(0, .15f, .312f).Turn(20, 0, 0).Size(1, .9f, .45f).Ball(size, 10, 4, 0, .5f));
}
