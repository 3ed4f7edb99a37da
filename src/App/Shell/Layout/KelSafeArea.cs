using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

public enum ScreenSide { Left, Right, Bottom, Top }

/// <summary>The part of the window that nothing covers: no notch, no rounded corner, no banner. In pixels.</summary>
public static class KelSafeArea
{
    public static event Action? OnUpdate
    {
        add => PerShow<Insets>.Current.Changed += value;
        remove => PerShow<Insets>.Current.Changed -= value;
    }

    public static Area Rect
    {
        get
        {
            var (area, insets) = (Show.Canvases.SafeArea, PerShow<Insets>.Current.Pixels);
            return new Area(
                area.Min + new Vector2(insets[(int)ScreenSide.Left], insets[(int)ScreenSide.Bottom]),
                area.Max - new Vector2(insets[(int)ScreenSide.Right], insets[(int)ScreenSide.Top]));
        }
    }

    /// <summary>Sets how many pixels of a side are covered; 0 frees it.</summary>
    public static void UpdateSafeArea(ScreenSide side, float pixels)
    {
        PerShow<Insets>.Current.Pixels[(int)side] = Math.Max(pixels, 0);
        ForceUpdate();
    }

    public static void ForceUpdate() => PerShow<Insets>.Current.Changed?.Invoke();

    private sealed class Insets
    {
        public float[] Pixels { get; } = new float[4];
        public Action? Changed { get; set; }
    }
}
