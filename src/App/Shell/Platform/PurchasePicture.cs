using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// <summary>The question of the stand-in store.</summary>
internal static class PurchasePicture
{
    private static readonly PanelLook disc = new(Palette.Violet.Light, Palette.Violet.Full) { Radius = 999, Outline = 5 };

    public static void Open(string goods, string price, Action bought, Action cancelled)
    {
        var layer = StandInPicture.Open();
        var frame = layer.Rect.AddWindow("Frame", "Test purchase");
        frame.Panel.Rect.PinCenter(At.Center, 0, 0, 880, 500);
        var well = frame.Content.AddPanel("Well", Palette.Well).Rect.FillTop(236);
        well.AddPanel("Disc", disc).Rect.PinCenter(At.Left, 130, 0, 190, 190);
        well.AddPicture("Basket", Icons.Basket, Palette.Gold).Rect.PinCenter(At.Left, 130, 0, 150, 150);
        var name = well.AddLabel("Goods", goods, 44);
        name.Alignment = At.Left;
        name.Rect.Fill(260, 146, 32, 24);
        var sum = well.AddLabel("Price", price, 44);
        sum.Alignment = At.Right;
        sum.Color = Palette.Golden;
        sum.Rect.Fill(260, 146, 32, 24);
        well.AddStory("Story", "No money is charged. This store is make-believe, but it does give you what you buy.")
            .Rect.Fill(260, 16, 32, 102);
        var buttons = frame.Content.AddButtonRow(ButtonSize.Dialog);
        layer.BackButton = buttons.Add("Cancel", "Cancel", Palette.Blue, layer.Closing(cancelled));
        layer.MainButton = buttons.Add("Buy", "Buy", Palette.Green, layer.Closing(bought));
    }
}
