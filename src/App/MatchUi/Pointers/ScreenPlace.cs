using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

internal static class ScreenPlace
{
    extension(CameraView camera)
    {
        /// <summary>Where a point of the world is seen, in screen pixels from the lower left.</summary>
        public Vector2 ToScreen(Vector3 world)
        {
            var seen = camera.ToViewport(world);
            return new Vector2(seen.X, seen.Y) * Show.Canvases.ScreenSize;
        }

        /// <summary>Where a point of the world is seen, in units of a canvas from its middle.</summary>
        public Vector2 ToCanvas(Vector3 world, Rect canvas)
        {
            var seen = camera.ToViewport(world);
            return (new Vector2(seen.X, seen.Y) - At.Center) * canvas.Size;
        }
    }
}
