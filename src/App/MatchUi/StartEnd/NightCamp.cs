using Cairnfall.App.Presentation;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// <summary>
/// The camp on the knoll of a result window that has no rewards to show. The ground falls to the right, so things
/// on that side stand nearer to the camera, which shows them lower in the picture.
/// </summary>
internal static class NightCamp
{
    public static readonly Still Picture = new(set =>
    {
        Place(set, CampModels.BlueTent, -1.7f, 1.5f, 14);
        Place(set, CampModels.HalfCairn, 1.8f, -1.5f, 180);
        Place(set, CampModels.Hearth, .1f, -.9f, 0);
        Place(set, CampModels.Flame, .1f, -.9f, 0);
    }) { Turn = 0, Down = 14 };

    private static void Place(SceneObject set, Model model, float x, float z, float yaw)
        => set.AddMesh(model, new(x, 0, z)).Object.LocalRotation = Angles.Euler(0, yaw, 0);
}
