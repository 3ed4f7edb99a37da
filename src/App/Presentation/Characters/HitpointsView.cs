using System.Globalization;
using System.Numerics;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// A floating number or word that rises and fades, and needs no cleanup:
/// HitpointsView.Create(place).SetDamage(12, isCrit: false, isHero: false).SetStartY(2)
public sealed class HitpointsView : Behaviour
{
    private static readonly Color heroColor = Color.Hex(0xFF6B5E), npcColor = Color.Hex(0xFFFFFF),
        critNpcColor = Color.Hex(0xFFE38A), critShade = Color.Hex(0xFFB02E);

    private static readonly ElementColor[] npcElementalColors =
    [
        new(DamageType.FireElemental, Color.Hex(0xFF9A4E)), new(DamageType.IceElemental, Color.Hex(0x9FEBFF)),
        new(DamageType.CorruptionElemental, Color.Hex(0xCDAAFF)), new(DamageType.ElectricElemental, Color.Hex(0xFFE14D)),
    ];

    // In units: how far the bars of an enemy and of a hero reach above the head, where a text starts; and how far it rises.
    private const float NpcBars = 0.7f, HeroBars = 1.35f, Distance = 0.3f, LetterSize = 0.54f;

    /// Half the height of a line, of the letter size, as the camera looks down on it.
    private const float HalfLine = 0.8f;

    // Of the letter size. Without a gap, 53 beside 29 would read as one number.
    private const float CritSize = 1.5f, WordSize = 0.75f, LesserSize = 0.65f, LetterWidth = 0.7f, Gap = 0.5f;

    /// Of the letter size, on the picture: letters with their dark rim, which would cut into the line below.
    private const float LineHeight = 1.3f;

    // Seconds.
    private const float Duration = 0.8f, OvershootDuration = 0.3f, ShrinkDuration = 0.3f;
    private const float EaseOvershoot = 3;

    private float startY = 4, aboveHead = NpcBars;

    private TextInWorld Text => field ??= Object.Get<TextInWorld>()!;

    public static HitpointsView Create(Vector3 place)
    {
        HitpointsView view = null!;
        new Template("Hitpoints", root =>
        {
            root.Position = place;
            root.Add(new TextInWorld { Size = LetterSize });
            view = root.Add(new HitpointsView());
        }).Copy();
        return view;
    }

    public HitpointsView SetDamage(float value, bool isCrit, bool isHero)
    {
        var number = ((int)MathF.Round(value)).ToString(CultureInfo.InvariantCulture);
        SetText(isCrit ? number + "!!" : number, isHero ? heroColor : isCrit ? critNpcColor : npcColor);
        aboveHead = isHero ? HeroBars : NpcBars;
        if (isCrit)
            Text.Size = LetterSize * CritSize;
        if (isCrit && !isHero)
            Text.Shade = critShade;
        return this;
    }

    /// For what the player neither did nor suffered.
    public HitpointsView Lessen()
    {
        Text.Size *= LesserSize;
        return this;
    }

    public HitpointsView SetMiss(bool isHero) => SetStatus("MISS", isHero);
    public HitpointsView SetResisted(bool isHero) => SetStatus("IMMUNE", isHero);
    public HitpointsView SetRooted(bool isHero) => SetStatus("ROOTED", isHero);
    public HitpointsView SetBlocked(bool isHero) => SetStatus("BLOCK", isHero);

    public HitpointsView SetValue(int value, Color color) => SetText(value.ToString(CultureInfo.InvariantCulture), color);

    public HitpointsView SetText(string text, Color color)
    {
        Text.Color = color;
        Text.Text = text;
        return this;
    }

    /// Uses the colour of the first element in the damage type.
    public HitpointsView SetElementColor(DamageType damageType)
    {
        foreach (var (element, color) in npcElementalColors)
        {
            if ((damageType & element) != element)
                continue;
            Text.Color = color;
            Text.Shade = null;
            break;
        }
        return this;
    }

    /// The world height from which the text rises.
    public HitpointsView SetStartY(float height)
    {
        startY = height;
        return this;
    }

    protected override void OnStart()
    {
        var end = Object.Position with { Y = startY + aboveHead + HalfLine * Text.Size + Distance };
        var goal = TextPlaces.Here.Take(end, Text.Size * new Vector2(LetterWidth * Text.Text.Length + Gap, LineHeight));
        Object.Position = goal - Distance * Vector3.UnitY;
        Object.LocalScale = Vector3.Zero;
        Object.TweenMove(goal, Duration).Ease(Eases.OutQuart);
        Show.Tweens.Sequence(Object)
            .Append(Object.TweenScale(1, OvershootDuration).Ease(Eases.OutBackBy(EaseOvershoot)))
            .Interval(Duration - OvershootDuration - ShrinkDuration)
            .Append(Object.TweenScale(0.3f, ShrinkDuration).Ease(Eases.InQuad));
        Show.Tweens.Value(Object, () => Text.Alpha, value => Text.Alpha = value, 0, Duration).Ease(Eases.InQuad).OnDone(Object.Destroy);
    }

    /// Swaps the damage colours, since a status word is good news for the target.
    private HitpointsView SetStatus(string word, bool isHero)
    {
        Text.Size = LetterSize * WordSize;
        aboveHead = isHero ? HeroBars : NpcBars;
        return SetText(word, isHero ? npcColor : heroColor);
    }

    private readonly record struct ElementColor(DamageType Element, Color Color);
}
