using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.App.Presentation;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// <summary>
/// Keeps the stills of the perk windows ready during a match by preparing them now and then. A roll shows each picture for a frame or
/// two, which is less than a still needs when it is first asked for. The pictures that the HUD shows meanwhile go first.
/// </summary>
public sealed class PerkPictureLoader : Graphic
{
    /// <summary>In drawn frames; well below the time after which an unused still is dropped.</summary>
    private const int Interval = 600;

    private int frames;

    public static void Create(Rect canvas) => canvas.AddRect("PerkPictures").Object.Add<PerkPictureLoader>();

    protected override void Draw(Brush brush, Area area)
    {
        // The first match has no altars.
        if (KelSimulation.Frame is not { } frame || SystemSetup.IsFirstTutorialGame(frame.RuntimeConfig) || frames++ % Interval != 0)
            return;
        for (var stone = 0; stone < CardArch.Stills.Length; stone++)
            Load(CardArch.Stills[stone], CardArch.SizeOf(stone));
        foreach (var (_, picture) in HeroPerkPictures.All)
            Load(picture.Still, HeroPerkButton.PictureSize);
        foreach (var (_, picture) in WorldPerkPictures.All)
            Load(picture.Still, WorldPerkRandomizerWindow.PictureSize);
    }

    private void Load(Still still, float size) => still.Prepare(new Vector2(size), Rect.RootCanvas!);
}
