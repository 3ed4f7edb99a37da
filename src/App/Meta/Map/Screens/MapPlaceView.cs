using Cairnfall.App.Presentation;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

/// <summary>What an island and the trophy road share: a diorama under its name, with trophies and a chest at its foot.</summary>
public abstract class MapPlaceView : KelView
{
    /// <summary>The enemies' faces, or the number at which the place opens, stand in a row of this height.</summary>
    protected const float FootHeight = 76;

    private const float ChestSize = 170;

    public Rect Rect => Object.Get<Rect>()!;
    public IslandProgress Progress { get; private set; } = null!;

    protected Picture Diorama { get; private set; } = null!;

    /// <summary>The diorama in dusk colours, under it: a faded island is dim, but the sky does not show through it.</summary>
    protected Picture Silhouette { get; private set; } = null!;
    protected Label NameLabel { get; private set; } = null!;
    protected Rect ChestPlace { get; private set; } = null!;
    protected Rect Foot { get; private set; } = null!;

    /// <summary>`addBetween` adds what lies over the diorama and under the labels.</summary>
    protected void Build(Rect rect, Action addBetween)
    {
        rect.PinCenter(At.Left, 0, 0, IslandPictures.Size.X, IslandPictures.Size.Y);
        Silhouette = rect.AddPicture("Silhouette", null);
        Silhouette.Color = Color.Hex(0x50549A);
        Silhouette.IsGrey = true;
        Diorama = rect.AddPicture("Diorama", null);
        addBetween();
        NameLabel = rect.AddLabel("Name", "", 40, TextLook.Thick);
        NameLabel.Rect.PinCenter(At.Top, 0, 26, IslandPictures.Size.X, 52);
        NameLabel.Shrinks = true;
        Foot = rect.AddRect("Foot").PinCenter(At.Center, -30, -300, IslandPictures.Size.X, FootHeight);
        Foot.Object.Add(new Row { Spacing = 12, Alignment = At.Center });
        Progress = new IslandProgress(rect, Foot);
        ChestPlace = rect.AddRect("ChestPlace").PinCenter(At.Center, 215, -165, ChestSize, ChestSize);
    }
}
