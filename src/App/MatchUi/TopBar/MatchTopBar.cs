using System.Numerics;
using Cairnfall.App.Presentation;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// <summary>
/// Lays out the top of a match's screen: the goal in the middle slot, the bounty beside it, coins and found items at the right.
/// Nothing here catches touches, or it would swallow the mouse's attack.
/// </summary>
public static class MatchTopBar
{
    /// <summary>In canvas units.</summary>
    internal const float Margin = 24, SlotWidth = 640, SlotHeight = 72, PillWidth = 200, PillHeight = 64;

    internal static readonly PanelLook Pill = Palette.Dark with { Radius = 999, Outline = 3, Shadow = 8 };

    /// <summary>The plate of the announcements at a match's start. Solid, or the first fight's numbers would shine through.</summary>
    internal static readonly PanelLook Banner = new(Color.Hex(0x352D50)) { Radius = 30, InnerEdge = 2 };

    public static void Build(Rect screen)
    {
        var goal = screen.AddRect("Goal");
        LevelProgressBarView.Create(AddSlot(goal, "Progress"));
        WaveCounterView.Create(AddSlot(goal, "Waves"));
        CaptureFlagProgressView.Create(AddSlot(goal, "Capture"));
        BossHealthBarView.Create(goal);
        WaitingLineView.Create(screen, goal.Object.Add<CanvasGroup>());
        KillEnemiesCounterView.Create(AddPlace(screen, "Bounty", At.Top, SlotWidth / 2 + 2 * Margin + PillWidth / 2, row: 0));
        PerkTimerView.Create(AddPlace(screen, "Countdown", At.Top, -SlotWidth / 2 - Margin - PerkTimerView.Width / 2, row: 0));
        CoinsCountView.Create(AddPlace(screen, "Coins", At.UpperRight, -Margin - PillWidth / 2, row: 0));
        EquipmentOrbCountView.Create(AddPlace(screen, "Items", At.UpperRight, -Margin - PillWidth / 2, row: 1));
    }

    /// <summary>A dark pill with a number, and a sign that overlaps its left end.</summary>
    internal static Counter AddPill(Rect place, Icon icon, Hue hue)
    {
        var pill = place.AddPanel("Pill", Pill);
        pill.Object.Add<FixedPart>();
        var sign = pill.Rect.AddPicture("Sign", icon, hue);
        sign.Rect.PinCenter(At.Left, 26, 0, 76, 76);
        sign.Object.Add<FixedPart>();
        var number = pill.Rect.AddLabel("Number", "0", 38, TextLook.Thick);
        number.Shrinks = true;
        number.Rect.Fill(66, 0, 20);
        return new Counter(pill, sign, number);
    }

    internal static PanelLook DiscLook(Hue hue) => new(hue.Light, hue.Full) { Radius = 999, Outline = 5, InnerEdge = 3, Shadow = 8 };

    extension(SceneObject part)
    {
        /// <summary>Draws the eye to a changed number.</summary>
        internal void Punch(float amount = 0.25f, float seconds = 0.25f, int vibrato = 3, float elasticity = 0.5f)
        {
            part.KillTweens(complete: true);
            part.PunchScale(new Vector3(amount), seconds, vibrato, elasticity);
        }

        /// <summary>Activates the part and lets it grow to its size. Never larger, or it would cover its neighbours' texts.</summary>
        internal void PopIn()
        {
            part.Active = true;
            part.KillTweens(complete: true);
            part.LocalScale = new Vector3(0.6f);
            part.TweenScale(1, 0.35f).Ease(Eases.OutBack);
        }
    }

    extension(AudioPlayerModel player)
    {
        internal void PlayObjectiveSound(AudioConfig sounds)
            => player.PlaySfxWithVariablePitch(sounds.ObjectiveCompletedSound, Show.Chance.Float(0.9f, 1.15f));
    }

    private static Rect AddSlot(Rect screen, string name)
        => Clear(screen.AddRect(name).PinCenter(At.Top, 0, -Margin - SlotHeight / 2, SlotWidth, SlotHeight));

    private static Rect AddPlace(Rect screen, string name, Vector2 anchor, float x, int row)
        => Clear(screen.AddRect(name).PinCenter(anchor, x, -Margin - SlotHeight / 2 - row * (PillHeight + Margin), PillWidth, PillHeight));

    private static Rect Clear(Rect place)
    {
        SightClearance.Add(place);
        return place;
    }
}
