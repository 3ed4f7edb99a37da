namespace Cairnfall.Stage;

/// <summary>A GPU texture, baked or drawn by a camera. A camera's texture is upside down.</summary>
public sealed record Texture(uint Id, int Width, int Height, bool IsUpsideDown = false);
