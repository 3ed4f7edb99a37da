namespace Cairnfall.Stage;

/// A picture on the graphics card, for a camera that draws into it or a baked one. Those of cameras stand on their heads.
public sealed record Texture(uint Id, int Width, int Height, bool IsUpsideDown = false);
