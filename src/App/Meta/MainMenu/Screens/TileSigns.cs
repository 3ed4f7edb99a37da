using System.Numerics;
using Cairnfall.App.Presentation;
using Cairnfall.Stage;
using static Cairnfall.Stage.Shapes;

namespace Cairnfall.App.Meta.Screens;

/// <summary>The pictures on the main menu's buttons.</summary>
internal static class TileSigns
{
    public static readonly Still Heroes = new(set =>
    {
        Warrior.Figure.Stand(Place(set, 0.44f, 0.6f, 190));
        Hunter.Posing.Stand(Place(set, -0.42f, 0, 168));
    }) { Down = 6, Cut = 0.38f, Outline = 4 };

    public static readonly Still Items = Still.Of(TileModels.Arms, turn: -12, down: 4);
    public static readonly Still Shop = Still.Of(TileModels.Stall, turn: -14, down: 10);

    public static readonly Still Camp = new(set =>
    {
        Place(set, -0.5f, 1, -12).Add(new MeshRenderer(CampModels.RedTent));
        var fire = Place(set, 1.15f, -1, 0);
        fire.LocalScale = new Vector3(1.3f);
        fire.Add(new MeshRenderer(CampModels.Hearth));
        fire.Add(new MeshRenderer(CampModels.Flame));
    }) { Down = 10 };

    /// <summary>An arrow that leaves through a door.</summary>
    public static readonly Icon Door = new(p => Join(
        Cut(Cut(Box(p, -0.26f, 0, 0.56f, 0.84f, 0.16f), Box(p, -0.2f, 0, 0.36f, 0.58f, 0.04f)), Box(p, 0.3f, 0, 0.3f, 0.62f)),
        Icons.Arrow.DistanceAt((p - new Vector2(0.36f, 0)) / 0.66f) * 0.66f));

    private static SceneObject Place(SceneObject set, float x, float z, float yaw)
        => new("Place", set) { LocalPosition = new(x, 0, z), LocalRotation = Angles.Euler(0, yaw, 0) };
}
