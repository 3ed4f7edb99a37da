using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>Arranges the pieces of one currency for a still, from a handful to a cartload.</summary>
public sealed class Heaps(Model piece, Model mound, Model pouch, float lean)
{
    public static readonly Heaps Coins
        = new(SignModels.Coin, HeapModels.Mound(0xF0A028, 0xC87A1E), HeapModels.Pouch(0xC98A4C, 0x8E582E), lean: 32);

    public static readonly Heaps Gems
        = new(SignModels.Gem, HeapModels.Mound(0x3FA6EA, 0x2468C0), HeapModels.Pouch(0xE8506A, 0x9A2444), lean: 14);

    public static readonly Heaps Tokens
        = new(SignModels.HeroToken, HeapModels.Mound(0x8A5CE0, 0x5A34A8), HeapModels.Pouch(0x3FC2AE, 0x17706E), lean: 28);

    /// <summary>Three cards, spread like a hand.</summary>
    public static void Fan(SceneObject set, Model card)
    {
        Put(set, card, new(-.42f, -.06f, .24f), new(0, 0, 22), 1);
        Put(set, card, new(.42f, -.06f, .12f), new(0, 0, -22), 1);
        Put(set, card, new(0, .04f, 0), default, 1.08f);
    }

    public void Handful(SceneObject set)
    {
        Put(set, piece, new(.02f, .98f, .5f), new(lean / 3, 0, -6), .95f);
        Put(set, piece, new(-.56f, .44f, .2f), new(lean / 2, 14, 18), .88f);
        Put(set, piece, new(.58f, .42f, .2f), new(lean / 2, -10, -20), .85f);
        Put(set, piece, new(0, .42f, -.4f), new(lean / 2, 0, 4), 1);
    }

    public void Pouch(SceneObject set)
    {
        set.AddMesh(pouch);
        Pile(set, new(0, 1.2f, 0), new(.36f, .3f, .32f), 6, .52f);
        Spill(set, new(.66f, 0, -.68f), .56f);
    }

    public void Basket(SceneObject set)
    {
        set.AddMesh(HeapModels.Basket);
        Pile(set, new(0, .82f, 0), new(.72f, .78f, .72f), 22, .58f);
        Spill(set, new(.55f, 0, -1.05f), .54f);
    }

    public void Cart(SceneObject set)
    {
        set.AddMesh(HeapModels.Cart);
        Pile(set, new(0, 1.2f, 0), new(1.02f, 1.15f, .62f), 32, .66f);
    }

    public void Jar(SceneObject set)
    {
        set.AddMesh(HeapModels.Jar);
        Pile(set, new(0, 1.56f, 0), new(.44f, .34f, .4f), 8, .52f);
        Spill(set, new(.72f, 0, -.75f), .52f);
    }

    /// <summary>An open chest that overflows.</summary>
    public void Fill(SceneObject set, ChestModel chest)
    {
        chest.Stand(set).LocalRotation = Angles.Euler(95, 0, 0);
        Overflow(set);
        Spill(set, new(.75f, 0, -.8f), .42f);
    }

    /// <summary>The heap that rises out of an open chest.</summary>
    public void Overflow(SceneObject set) => Pile(set, new(0, ChestModel.Height + .04f, -.05f), new(.6f, .45f, .38f), 18, .4f);

    private static void Put(SceneObject set, Model model, Vector3 at, Vector3 turn, float size)
    {
        var thing = set.AddMesh(model, at).Object;
        thing.LocalRotation = Angles.Euler(turn.X, turn.Y, turn.Z);
        thing.LocalScale = new Vector3(size);
    }

    /// <summary>The pieces follow a sunflower spiral from the top of the mound to its foot, each turned a little outwards.</summary>
    private void Pile(SceneObject set, Vector3 foot, Vector3 reach, int count, float size)
    {
        const float goldenAngle = 2.39996f;
        set.AddMesh(mound, foot).Object.LocalScale = reach;
        for (var i = 0; i < count; i++)
        {
            var up = 1 - .95f * i / (count - 1);
            var (sine, cosine) = MathF.SinCos(i * goldenAngle);
            var outward = new Vector3(sine, 0, -cosine) * MathF.Sqrt(1 - up * up) + Vector3.UnitY * up;
            var turn = new Vector3(lean + 14 * MathF.Sin(i * 5), -30 * outward.X, 24 * MathF.Sin(i * 3) - 20 * outward.X);
            Put(set, piece, foot + outward * reach + Vector3.UnitY * size * .16f, turn, size);
        }
    }

    /// <summary>Two pieces that have fallen out.</summary>
    private void Spill(SceneObject set, Vector3 at, float size)
    {
        Put(set, piece, at + new Vector3(0, size * .48f, 0), new(lean / 2, -12, -16), size);
        Put(set, piece, at + new Vector3(size * .6f, size * .38f, size * .5f), new(lean / 2, -24, 20), size * .8f);
    }
}
