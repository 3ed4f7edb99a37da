using Cairnfall.App.Shell;
using Cairnfall.App.ViewConfigs;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// Has the pictures of a roll drawn before it starts, in the size of its rectangle. A roll shows each for a single frame or two,
/// which is less than a still needs when it is first asked for.
internal sealed class PerkPictureLoader : Graphic
{
    private IReadOnlyList<PerkViewConfig> configs = [];

    /// Loads for so many seconds.
    public static void Load(PerkView view, IReadOnlyList<PerkViewConfig> configs, float seconds)
    {
        var size = view.Icon.Rect.Size;
        var loader = view.Rect.AddRect("Loader").PinCenter(At.Center, 0, 0, size.X, size.Y).Object;
        loader.Add(new PerkPictureLoader { configs = configs });
        Show.Tweens.After(seconds, loader.Destroy);
    }

    protected override void Draw(Brush brush, Area area)
    {
        for (var i = 0; i < configs.Count; i++)
        {
            if (configs[i].PerkIcon is Still still)
                brush.Still(still, area, Rect.RootCanvas!.ScaleFactor, Color.Clear);
        }
    }
}
