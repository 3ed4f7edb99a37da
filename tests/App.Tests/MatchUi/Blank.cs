using Cairnfall.Stage;

namespace Cairnfall.App.Tests.MatchUi;

/// <summary>A window of any shape that draws nothing.</summary>
internal sealed class Blank(int width, int height) : IScreen
{
    public int Width => width;
    public int Height => height;
    public int RefreshRate { get; init; }
    public void Begin() { }
    public void End() { }
}
