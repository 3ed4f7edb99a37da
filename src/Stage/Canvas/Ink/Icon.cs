using System.Numerics;

namespace Cairnfall.Stage;

/// A sign in one colour, described by how far each point lies from its edge: negative inside, in shares of its radius,
/// y down. It is drawn into the atlas when it is first shown, so that a game can add its own.
public class Icon(Func<Vector2, float> distance)
{
    internal Func<Vector2, float> Distance { get; } = distance;
    internal Cell? Cell { get; set; }
}
