using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

internal static class ScreenPlace
{
    extension(CameraView camera)
    {
        /// Where a point of the world is seen, in screen pixels from the lower left.
        public Vector2 ToScreen(Vector3 world)
        {
            var seen = camera.ToViewport(world);
            return new Vector2(seen.X, seen.Y) * Show.Canvases.ScreenSize;
        }

        /// The same in units of a canvas, from its middle.
        public Vector2 ToCanvas(Vector3 world, Rect canvas)
        {
            var seen = camera.ToViewport(world);
            return (new Vector2(seen.X, seen.Y) - At.Center) * canvas.Size;
        }
    }
}
