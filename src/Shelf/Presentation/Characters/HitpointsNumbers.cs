using System.Globalization;
using Cairnfall.App.Presentation;
using Cairnfall.Stage;

namespace Cairnfall.Shelf;

public static class HitpointsNumbers
{
    /// <summary>A bare number in a colour of its own.</summary>
    public static HitpointsView SetValue(this HitpointsView view, int value, Color color) =>
        view.SetText(value.ToString(CultureInfo.InvariantCulture), color);
}
