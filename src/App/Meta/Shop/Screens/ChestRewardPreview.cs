using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

/// <summary>One row of what a chest or the gold pass holds: sign, kind and amount.</summary>
public sealed class ChestRewardPreview(Picture icon, Label rewardTypeText) : Behaviour
{
    public const float Height = 60;

    private const float Width = 570;

    public static string Amount(IntMinMax range) => range.Min == range.Max ? $"{range.Min}" : $"{range.Min} - {range.Max}";

    public static ChestRewardPreview Create(Rect parent, Icon sign, string kind, string amount)
    {
        var row = parent.AddPanel("Reward", Palette.Dark).Rect.PinCenter(At.Center, 0, 0, Width, Height);
        var icon = row.AddPicture("Sign", sign);
        icon.Rect.PinCenter(At.Left, 44, 0, 56, 56);
        var name = row.AddLabel("Kind", kind, 30);
        name.Alignment = At.Left;
        name.Rect.Fill(88);
        var number = row.AddLabel("Amount", amount, 30);
        number.Alignment = At.Right;
        number.Rect.Fill(0, 0, 20);
        return row.Object.Add(new ChestRewardPreview(icon, name));
    }

    /// <summary>The sign loses its own colours first; tinted as it is, an orange card would turn muddy.</summary>
    public void Tint(Color rarity)
    {
        icon.IsGrey = true;
        icon.Color = rewardTypeText.Color = rarity;
    }
}
