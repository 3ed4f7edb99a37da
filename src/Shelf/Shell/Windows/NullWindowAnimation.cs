using Cairnfall.App.Shell;

namespace Cairnfall.Shelf;

public sealed class NullWindowAnimation : WindowAnimation
{
    public override float Show() => 0;
    public override float Hide() => 0;
}
