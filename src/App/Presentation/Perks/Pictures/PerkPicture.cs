using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// A perk's picture, and the colour behind it.
public sealed record PerkPicture(Still Still, Hue Hue);
