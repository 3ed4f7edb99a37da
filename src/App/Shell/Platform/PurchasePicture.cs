using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// The question of the stand-in store.
internal static class PurchasePicture
{
    private static readonly PanelLook disc = new(Palette.Violet.Light, Palette.Violet.Full) { Radius = 999, Outline = 5 };

    public static void Open(Action bought, Action cancelled)
    {
        var layer = StandInPicture.Open();
        var frame = layer.Rect.AddWindow("Frame", "Test purchase");
        frame.Panel.Rect.PinCenter(At.Center, 0, 0, 880, 500);
        var well = frame.Content.AddPanel("Well", Palette.Well).Rect.FillTop(236);
        well.AddPanel("Disc", disc).Rect.PinCenter(At.Left, 130, 0, 190, 190);
        well.AddPicture("Basket", Icons.Basket, Palette.Gold).Rect.PinCenter(At.Left, 130, 0, 150, 150);
        var line = well.AddLabel("Line", "No money is charged.", 40);
        line.Alignment = At.Left;
        line.Rect.Fill(260, 126, 24, 44);
        well.AddStory("Story", "This store is make-believe, but what you buy in it is yours to keep.").Rect.Fill(260, 16, 24, 122);
        var buttons = frame.Content.AddButtonRow(ButtonSize.Dialog);
        layer.BackButton = buttons.Add("Cancel", "Cancel", Palette.Blue, layer.Closing(cancelled));
        layer.MainButton = buttons.Add("Buy", "Buy", Palette.Green, layer.Closing(bought));
    }
}
