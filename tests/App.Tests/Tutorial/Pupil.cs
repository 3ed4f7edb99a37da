using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.App.MatchUi;
using Cairnfall.App.Meta;
using Cairnfall.App.Shell;
using Cairnfall.App.Startup;
using Cairnfall.App.Tests.Shell;
using Cairnfall.App.Tutorial;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.Tutorial;

/// Fixture: plays the first match as its lessons ask, with the keys, mouse and sticks of one kind of player.
internal sealed class Pupil(Visit visit, Hands hands)
{
    /// In units: an enemy this near is attacked. Keys aim in eight directions only, so they need to be closer.
    private const float Reach = 4, ReachOfKeys = 1.5f;

    /// May change at any time.
    public Hands Hands { get; set; } = hands;

    /// Null when no list runs.
    public static ITutorialCheckpoint? Lesson => Visit.Get<TutorialModel>().IsCheckpointManagerRunning
        ? Get<TutorialCheckpointManagerModel>().CurrentTutorialCheckpoint
        : null;

    public static Vector2 Place => KelSimulation.Frame!.Get<SimTransform>(Hero!.Value).Position.XZ.ToStage();

    private static EntityHandle? Hero => GameplayAPI.LocalPlayerModel?.HeroEntityRef;

    /// From the tutorial's context.
    public static T Get<T>() where T : class => PerShow<ContextTree>.Current.Find<TutorialContext>()!.InjectionBinder.Get<T>();

    /// Plays until the window of the result is open. Without lessons, as after a loss, it simply fights its way through.
    public void PlayFirstMatch()
    {
        PlayUntil(static () => KelSimulation.IsGameOver);
        visit.Wait(static () => Visit.TopWindow is BaseGameEndWindow);
    }

    /// Plays until this lesson has begun.
    public void PlayUntil<T>() where T : ITutorialCheckpoint
    {
        PlayUntil(static () => Lesson is T);
        visit.Wait(0.2);
    }

    public void PlayUntil(Func<bool> condition)
    {
        visit.Wait(static () => Hero is not null);
        Show.Life.SetFocus(true);
        for (var left = 2000; left > 0 && !condition(); left--)
            Act();
        Walk(Vector2.Zero);
        Assert.True(condition(), $"Stuck in {Lesson?.GetType().Name} at {Place}");
    }

    /// Holds the keys for a moment.
    public void Tap(params Key[] keys)
    {
        Array.ForEach(keys, Show.Devices.Press);
        visit.Wait(0.2);
        Array.ForEach(keys, Show.Devices.Release);
        visit.Wait(0.05);
    }

    public void Walk(Vector2 way)
    {
        Show.Devices.LeftStick = Hands == Hands.Pad ? way : Vector2.Zero;
        Array.ForEach([Key.W, Key.A, Key.S, Key.D], Show.Devices.Release);
        if (Hands != Hands.Pad)
            Array.ForEach(KeysOf(way), Show.Devices.Press);
    }

    /// Up the middle of the map, where the path runs.
    public void WalkOn()
    {
        Walk(Vector2.Normalize(new Vector2(-Place.X, 1)));
        visit.Wait(0.05);
    }

    /// Points the mouse at the nearest enemy, and returns the way to it.
    public static Vector2? FindEnemy()
    {
        var enemies = new List<Vector3>();
        foreach (var (_, _, transform) in KelSimulation.Frame!.FilterAlive<Npc, SimTransform>())
            enemies.Add(transform.Value.Position.ToStage());
        if (enemies.Count == 0)
            return null;
        var nearest = enemies.MinBy(static enemy => Vector2.Distance(new(enemy.X, enemy.Z), Place));
        var seen = CameraView.Main!.ToViewport(nearest + Vector3.UnitY * 0.9f);
        Show.Devices.MousePosition = new Vector2(seen.X, seen.Y) * Show.Canvases.ScreenSize;
        return new Vector2(nearest.X, nearest.Z) - Place;
    }

    /// The nearest of the eight directions.
    private static Key[] KeysOf(Vector2 way)
    {
        (Key Key, float Share)[] keys = [(Key.W, way.Y), (Key.S, -way.Y), (Key.D, way.X), (Key.A, -way.X)];
        return [.. keys.Where(key => key.Share > 0.38f).Select(key => key.Key)];
    }

    private void Act()
    {
        if (Lesson is DashCPListener)
        {
            Tap(SkillKey.SignOf(SkillType.Dash, Hands).Key);
            return;
        }
        var mouse = Show.Devices.MousePosition;
        var enemy = FindEnemy();
        if (Hands != Hands.KeysAndMouse)
            Show.Devices.MousePosition = mouse;
        // An enemy far ahead may stand behind a neck of the path.
        if (Lesson is GoForwardListener || enemy is not { } way || way.Y > Reach - 1)
            WalkOn();
        else if (way.Length() <= (Hands == Hands.Keys && Lesson is DragAttackEnemyCPListener ? ReachOfKeys : Reach))
            Strike(Vector2.Normalize(way));
        else
        {
            Walk(Vector2.Normalize(way));
            visit.Wait(0.05);
        }
    }

    private void Strike(Vector2 way)
    {
        Walk(Vector2.Zero);
        var key = SkillKey.SignOf(Lesson is SpellCPListener ? SkillType.Spell : SkillType.Weapon, Hands).Key;
        var aims = Lesson is DragAttackEnemyCPListener;
        Show.Devices.RightStick = aims && Hands == Hands.Pad ? way : Vector2.Zero;
        Tap(aims && Hands == Hands.Keys ? [Key.Shift, .. KeysOf(way), key] : [key]);
        Show.Devices.RightStick = Vector2.Zero;
    }
}
