using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>Keeps flashes, friends and stones out of the local hero's figure, which has to be seen in the thickest fight.</summary>
public static class HeroSight
{
    /// <summary>Half of the figure as the camera sees it, in units, and the height of its middle above the feet.</summary>
    private const float HalfWidth = 0.45f, HalfHeight = 0.75f, Middle = 0.9f;

    /// <summary>A friend who is farther than this from the hero, towards the camera, hides no more than his feet. In units.</summary>
    private const float Covering = 1.5f;

    private static EntitySceneView? Hero => CameraRig.Exist && GameplayAPI.LocalPlayerModel?.HeroEntityRef is { } hero
        ? KelEntityViewUpdater.ViewOf(hero) : null;

    /// <summary>
    /// A place to the left or right in the picture at which something of this radius covers nothing of the hero: on the side of
    /// `owner`, to whom it belongs, or else on the nearer one.
    /// </summary>
    public static Vector3 Beside(Vector3 place, float radius, SceneObject? owner = null)
    {
        if (Hero is not { } view)
            return place;
        var (camera, way) = (CameraRig.Instance.CameraTransform.Rotation, place - MiddleOf(view));
        var right = Vector3.Transform(Vector3.UnitX, camera);
        var (aside, above) = (Vector3.Dot(way, right), Vector3.Dot(way, Vector3.Transform(Vector3.UnitY, camera)));
        var side = owner is null ? aside : Vector3.Dot(owner.Position - view.Object.Position, right);
        var room = HalfWidth + radius;
        return MathF.Abs(aside) >= room || MathF.Abs(above) >= HalfHeight + radius
            ? place
            : place + (MathF.CopySign(room, side) - aside) * right;
    }

    /// <summary>Whether a figure of this half width stands between the camera and the hero.</summary>
    public static bool IsCoveredBy(SceneObject figure, float halfWidth)
    {
        if (Hero is not { } view || view.Object == figure)
            return false;
        var way = figure.Position - view.Object.Position;
        return MathF.Abs(way.X) < HalfWidth + halfWidth && way.Z is > -Covering and < 0;
    }

    /// <summary>Whether this place, at any height, is before the hero and seen less than `room` units from the figure's middle.</summary>
    public static bool IsCoveredFrom(Vector3 place, float room)
    {
        if (Hero is not { } view)
            return false;
        var sight = Vector3.Normalize(place - CameraRig.Instance.CameraTransform.Position);
        var way = MiddleOf(view) - place;
        return Vector3.Dot(sight, way) > 0 && Vector3.Cross(sight, way).Length() < room;
    }

    private static Vector3 MiddleOf(EntitySceneView view) => view.Object.Position + Middle * Vector3.UnitY;
}
