using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

/// <summary>Base of the shop's sections: a well with its name, and a row of cards that widens it.</summary>
public abstract class ShopTabContainer : KelView
{
    protected const float Height = 780, HeadHeight = 96, Gap = MenuLayout.Gap;

    private const float CardWidth = 300, CardHeight = Height - HeadHeight - Gap;
    private const float SmallestPicture = 222, PictureGrowth = 22;

    private int cards;

    public Rect Well { get; private set; } = null!;
    public ShopTabCategory Category { get; private set; }

    public float Width
    {
        get;
        protected set => Well.SizeDelta = new(field = value, Height);
    }

    public void BuildOn(Rect well, ShopTabCategory category, string name)
    {
        Category = category;
        Well = well.PinCenter(At.Center, 0, 0, CardWidth, Height);
        var label = well.AddLabel("Name", name, 44, TextLook.Thick);
        label.Alignment = At.Left;
        label.Rect.FillTop(HeadHeight, Gap + 8);
        well.Object.Add(this);
        Furnish(well);
    }

    /// <summary>Puts a tall card at the end of the row; the pictures grow to the right.</summary>
    public void AddCard(BaseShopButton card)
    {
        card.Rect.PinCenter(At.LowerLeft, Gap + CardWidth / 2 + cards * (CardWidth + Gap), Gap + CardHeight / 2, CardWidth, CardHeight);
        Showcase.Of(card).SetPictureSize(MathF.Min(CardWidth, SmallestPicture + cards * PictureGrowth));
        cards++;
        Width = Gap + cards * (CardWidth + Gap);
    }

    /// <summary>For what a section holds besides its cards.</summary>
    protected virtual void Furnish(Rect well)
    {
    }
}
