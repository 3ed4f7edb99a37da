using System.Numerics;
using Cairnfall.App.Presentation;
using Cairnfall.App.Save;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

/// <summary>What a button says about an offer besides its mode: alone or with a companion, a world perk, and the time left.</summary>
internal sealed class OfferMarks
{
    public static readonly Icon TwoHeads = new(p => Shapes.Join(Head(p, -0.36f), Shapes.Cut(Head(p, 0.4f), Head(p, -0.36f) - 0.1f)));

    private static readonly PanelLook perkDisc = new(Palette.Gold.Light, Palette.Gold.Full) { Radius = 999, Outline = 4 };

    private readonly Picture heads;
    private readonly Label company;
    private readonly ExpiryTimerView timer;
    private DateTime? expirationTimestamp;

    /// <summary>The owner places the rectangles Company, Goblin and Timer.</summary>
    public OfferMarks(Rect parent)
    {
        Company = parent.AddRect("Company");
        Company.Object.Add(new Row { Spacing = 8, Alignment = At.Left });
        heads = Company.AddPicture("Heads", null);
        heads.Rect.Pin(At.Center, 0, 0, 42, 42);
        heads.Outline = 3;
        company = Company.AddLabel("Text", "", 23);
        Goblin = parent.AddPanel("WorldPerk", perkDisc).Rect;
        Goblin.AddPicture("Face", EnemyPictures.Of(NpcId.IMP));
        timer = parent.AddTimer(new ExpiryTimerView(), 176);
    }

    public Rect Company { get; }

    /// <summary>The marker of a world perk.</summary>
    public Rect Goblin { get; }
    public Rect Timer => timer.Object.Get<Rect>()!;

    /// <summary>In seconds; negative after the expiry, and null for an offer without one.</summary>
    public float? TimeToExpiration => (float?)(expirationTimestamp - ServerTime.Now)?.TotalSeconds;

    public void Show(GameModeSetup setup)
    {
        var isCoop = HasCompanion(setup);
        heads.Icon = isCoop ? TwoHeads : Icons.Person;
        company.Text = isCoop ? "With a companion" : "Alone";
        Goblin.Object.Active = setup.WorldPerksEnabled;
        expirationTimestamp = setup.ExpirationTimestamp;
        timer.Object.Active = expirationTimestamp is not null;
        RefreshTimer();
    }

    public static bool HasCompanion(GameModeSetup setup)
        => setup.MatchmakingModeId is MatchmakingModeId.Multiplayer or MatchmakingModeId.FakeMultiplayer;

    public void RefreshTimer() => timer.SetTimer(TimeToExpiration);

    private static float Head(Vector2 p, float x) => Icons.Person.DistanceAt((p - new Vector2(x, 0)) / 0.74f) * 0.74f;

    private sealed class ExpiryTimerView : KelTimerView
    {
        protected override bool TimerWithSeconds => false;
    }
}
