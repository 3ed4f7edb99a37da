using Cairnfall.Stage;

namespace Cairnfall.App;

/// Covers the screen while something goes on that must not be disturbed.
public sealed class AsyncLoaderWindow : Window
{
    protected internal override void Build(Rect window) => window.AddSpinner("Spinner", 140);
}
