using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// Keeps things and flashes out of the camera's sight of the local hero, who has to be seen in the thickest fight.
public static class HeroSight
{
    /// Half of the figure as the camera sees it, in units, and the height of its middle above the feet.
    private const float HalfWidth = 0.45f, HalfHeight = 0.75f, Middle = 0.9f;

    /// Null without a local hero or a camera.
    private static Vector3? Hero => CameraRig.Exist && GameplayAPI.LocalPlayerModel?.HeroEntityRef is { } hero
        && KelEntityViewUpdater.ViewOf(hero) is { } view ? view.Object.Position + Middle * Vector3.UnitY : null;

    /// A place to the left or right in the picture at which something of this radius covers nothing of the hero: on the side of
    /// `owner`, to whom it belongs, or else on the nearer one.
    public static Vector3 Beside(Vector3 place, float radius, SceneObject? owner = null)
    {
        if (Hero is not { } hero)
            return place;
        var (camera, way) = (CameraRig.Instance.CameraTransform.Rotation, place - hero);
        var right = Vector3.Transform(Vector3.UnitX, camera);
        var (aside, above) = (Vector3.Dot(way, right), Vector3.Dot(way, Vector3.Transform(Vector3.UnitY, camera)));
        var side = owner is null ? aside : Vector3.Dot(owner.Position - hero, right);
        var room = HalfWidth + radius;
        return MathF.Abs(aside) >= room || MathF.Abs(above) >= HalfHeight + radius
            ? place
            : place + (MathF.CopySign(room, side) - aside) * right;
    }

    /// Whether something at this place is nearer to the camera than the hero and less than `room` units from the line to him.
    public static bool IsBlockedAt(Vector3 place, float room)
    {
        if (Hero is not { } hero)
            return false;
        var sight = Vector3.Normalize(place - CameraRig.Instance.CameraTransform.Position);
        return Vector3.Dot(sight, hero - place) > 0 && Vector3.Cross(sight, hero - place).Length() < room;
    }
}
