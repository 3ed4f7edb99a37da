using System.Numerics;
using Cairnfall.App.Presentation;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

/// <summary>Base of an opening's cards: a violet back with a cairn, and a face with a name, a picture and a band at its foot.</summary>
public abstract class BaseRewardView : KelView
{
    public const float Width = 240, Height = 330;

    private const float Border = 9;

    private static readonly PanelLook paper = new(Color.Hex(0xFFF9EA), Color.Hex(0xEBD5A8)) { Radius = 26, Outline = 4, Shadow = 14 };
    private static readonly PanelLook back = new(Color.Hex(0x8A6CF0), Color.Hex(0x4C38B0)) { Radius = 18, InnerEdge = 2 };
    private static readonly Still cairn = Still.Of(ChestStageModels.Cairn, turn: 0, down: 8);

    private Rect turner = null!, dummyContainer = null!;
    private Panel ground = null!, band = null!;
    private Ribbon? detailsContainer;

    public Rect Rect => Object.Get<Rect>()!;

    /// <summary>Degrees about the card's upright axis.</summary>
    public float Spin
    {
        get;
        set
        {
            field = value;
            turner.Object.LocalScale = new Vector3(MathF.Abs(MathF.Cos(Angles.Radians(value))), 1, 1);
        }
    }

    protected Rect Face { get; private set; } = null!;
    protected Picture Picture { get; private set; } = null!;

    /// <summary>The small upper line of the band.</summary>
    protected Label Name { get; private set; } = null!;

    /// <summary>The large lower line of the band.</summary>
    protected internal Label Amount { get; private set; } = null!;

    public static Template TemplateOf<T>() where T : BaseRewardView, new()
        => new(typeof(T).Name, made => made.Add<T>().Build(made.Add<Rect>().PinCenter(At.Center, 0, 0, Width, Height)));

    /// <summary>The face has been drawn under the back all along, so that its picture is ready.</summary>
    public void Reveal()
    {
        dummyContainer.Object.Active = false;
        detailsContainer?.Object.Active = true;
    }

    public void HideDetails() => detailsContainer?.Object.Active = false;

    public void SetIcon(Icon? icon) => Picture.Icon = icon;

    /// <summary>The band is opaque, because a hero's picture ends behind it.</summary>
    protected void SetHue(Hue hue)
    {
        ground.Look = new PanelLook(hue.Light, hue.Full) { Radius = 18, InnerEdge = 2 };
        band.Look = new PanelLook(Color.Lerp(hue.Full, Palette.Ink, 0.56f), Color.Lerp(hue.Full, Palette.Ink, 0.72f)) { Radius = 13 };
    }

    protected void SetRarity(Enum rarity, Color color)
    {
        detailsContainer = turner.AddRibbon($"{rarity}", color);
        detailsContainer.Rect.PinCenter(At.Top, 0, 2, 230, 46);
        HideDetails();
    }

    private void Build(Rect card)
    {
        turner = card.AddPanel("Paper", paper).Rect;
        ground = turner.AddPanel("Face", back);
        Face = ground.Rect.Fill(Border, Border, Border, Border);
        Face.Object.Add<Clip>();
        Face.AddGlow(Color.White.WithAlpha(0.55f)).Rect.PinCenter(At.Center, 0, 44, 180, 180);
        Picture = Face.AddPicture("Picture", null);
        Picture.Rect.Fill(16, 112, 16, 22);
        band = Face.AddPanel("Band", back);
        var foot = band.Rect.FillBottom(96, 6, 6);
        Name = foot.AddLabel("Name", "", 24);
        Name.Rect.FillTop(36, 6, 4);
        Amount = foot.AddLabel("Amount", "", 48, TextLook.Thick);
        Amount.Rect.FillBottom(56, 8, 4);
        Name.Shrinks = Amount.Shrinks = true;
        BuildBack();
    }

    private void BuildBack()
    {
        dummyContainer = turner.AddPanel("Back", back).Rect.Fill(Border, Border, Border, Border);
        dummyContainer.AddGlow(Palette.Golden.WithAlpha(0.4f)).Rect.PinCenter(At.Center, 0, 0, 170, 170);
        dummyContainer.AddPicture("Cairn", cairn).Rect.PinCenter(At.Center, 0, 0, 150, 170);
        foreach (var corner in (Vector2[])[At.UpperLeft, At.UpperRight, At.LowerLeft, At.LowerRight])
        {
            var inward = (At.Center - corner) * 60;
            dummyContainer.AddPicture("Spark", Icons.Spark, Palette.Gold).Rect.PinCenter(corner, inward.X, inward.Y, 40, 40);
        }
    }
}
