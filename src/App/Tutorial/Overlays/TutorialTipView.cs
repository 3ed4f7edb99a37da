using System.Numerics;
using Cairnfall.App.Presentation;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Tutorial;

public enum TipPlace { Top, Bottom, LowerLeft }

/// <summary>The Wizard's face with a speech bubble. It catches no touch.</summary>
public sealed class TutorialTipView : KelView
{
    private const float ANIMATION_DURATION = 0.25f, Small = 0.5f;

    /// <summary>In canvas units. Over a celebration the bubble must end before the button in the middle.</summary>
    private const float Face = 150, Gap = 26, Padding = 36, Margin = 24, WidestBubble = 900, WidestInCorner = 500;

    private static readonly PanelLook
        Paper = new(Color.Hex(0xFFFBF0), Color.Hex(0xFBE9C8)) { Radius = 30, Outline = 5, Shadow = 12 },
        Ring = new(Palette.Gold.Light, Palette.Gold.Full) { Radius = 999, Outline = 5, InnerEdge = 2, Shadow = 12 },
        Sky = new(Palette.Blue.Light, Palette.Violet.Full) { Radius = 999, Outline = 3 };

    private readonly Rect rect, tutorContainer, textContainer, continueButton;
    private readonly Label textField;
    private readonly CanvasGroup canvasGroup;
    private Tween? sequence;

    private TutorialTipView(Rect rect, bool mirror)
    {
        this.rect = rect;
        var (side, inwards) = mirror ? (At.Right, -1) : (At.Left, 1);
        canvasGroup = rect.Object.Add(new CanvasGroup { Alpha = 0, CatchesTouches = false });
        textContainer = rect.AddPanel("Bubble", Paper).Rect.Pin(side, inwards * (Face + Gap), 0, 0, 0);
        var tail = textContainer.AddRect("Tail").PinCenter(side, inwards * -12, 0, 44, 44).Object;
        tail.Add(new BubbleTail { Look = Paper with { Bottom = Color.Lerp(Paper.Top, Paper.Bottom, 0.5f) } });
        tail.LocalRotation = Angles.Euler(0, 0, inwards * -90);
        textField = textContainer.AddLabel("Text", "", 36, new TextLook(0, 0.012f, 0));
        textField.Color = Palette.Ink;
        textField.Wraps = true;
        textField.Rect.Fill(Padding, 0, Padding, 0);
        continueButton = textContainer.AddPicture("Continue", Icons.Arrow, Palette.Orange).Rect.PinCenter(At.LowerRight, -30, 0, 52, 52);
        tutorContainer = rect.AddPanel("Tutor", Ring).Rect.PinCenter(side, inwards * Face / 2, 0, Face, Face);
        tutorContainer.AddPanel("Sky", Sky).Rect.Fill(11, 11, 11, 11).AddPicture("Face", HeroStills.OfWizard.Face);
        tutorContainer.Object.LocalScale = new Vector3(Small);
    }

    /// <summary>Empty while the tip is hidden or leaving.</summary>
    public string Text { get; private set; } = "";

    public TipPlace Place
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            if (Text.Length > 0)
                Arrange();
        }
    }

    /// <summary>With `mirror` the face stands to the right of its bubble.</summary>
    public static TutorialTipView Create(Rect screen, bool mirror = false)
    {
        var rect = screen.AddRect("Tip");
        var view = rect.Object.Add(new TutorialTipView(rect, mirror));
        view.Hide(withAnim: false);
        return view;
    }

    public void Show(string? text, bool button)
    {
        sequence?.Kill(complete: true);
        if (text != Text)
            textContainer.Object.LocalScale = new Vector3(Small);
        Text = text ?? "";
        continueButton.Object.LocalScale = Vector3.Zero;
        Object.Active = true;
        Arrange();
        var steps = Stage.Show.Tweens.Sequence(Object).Unscaled()
            .Append(Scale(textContainer, 1, Eases.OutBack))
            .Append(Scale(tutorContainer, 1, Eases.OutBack))
            .Join(canvasGroup.TweenAlpha(1, ANIMATION_DURATION));
        sequence = button ? steps.Insert(1, Scale(continueButton, 1, Eases.OutBack)) : steps;
    }

    public void Hide(bool withAnim)
    {
        // A tip that has not appeared yet must not flash up on its way out.
        sequence?.Kill();
        Text = "";
        if (!withAnim)
        {
            Object.Active = false;
            return;
        }
        sequence = Stage.Show.Tweens.Sequence(Object).Unscaled()
            .Append(Scale(textContainer, Small, Eases.InBack))
            .Join(canvasGroup.TweenAlpha(0, ANIMATION_DURATION))
            .Join(Scale(continueButton, 0, Eases.InBack))
            .Append(Scale(tutorContainer, Small, Eases.InBack))
            .OnDone(() => Object.Active = false);
    }

    private static Tween Scale(Rect part, float to, Ease ease) => part.Object.TweenScale(to, ANIMATION_DURATION).Ease(ease);

    /// <summary>Fits the bubble around the text and the whole tip to its place.</summary>
    private void Arrange()
    {
        textContainer.SizeDelta = new(Place == TipPlace.LowerLeft ? WidestInCorner : WidestBubble, 0);
        textField.Text = Text;
        // A text of more than one line breaks between its sentences.
        if (textField.Wish.Y > 1.6f * textField.Size)
            textField.Text = Text.Replace(". ", ".\n").Replace("? ", "?\n").Replace("! ", "!\n");
        var text = textField.Wish;
        // The spare units keep the text from wrapping anew in its own width.
        var bubble = new Vector2(text.X + 2 * Padding + 4, MathF.Max(104, text.Y + 48));
        textContainer.SizeDelta = bubble;
        var (at, x, y) = Place switch
        {
            TipPlace.Top => (At.Top, 0, -Margin),
            TipPlace.Bottom => (At.Bottom, 0, Margin),
            _ => (At.LowerLeft, Margin, Margin),
        };
        rect.Pin(at, x, y, Face + Gap + bubble.X, MathF.Max(Face, bubble.Y));
    }
}
