using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.App.MatchUi;
using Cairnfall.App.Shell;
using Cairnfall.App.Tutorial;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Robot;

/// <summary>Plays the first match as its lessons ask, with the keys, mouse or sticks of one kind of player.</summary>
internal sealed class LessonPlayer(Hands hands)
{
    /// <summary>In units: an enemy this near is attacked. Keys aim in eight directions only, so they need to be closer.</summary>
    private const float Reach = 4, ReachOfKeys = 1.5f;

    /// <summary>In seconds: from one decision to the next, and how long a key is down.</summary>
    private const double Moment = 0.05, TapTime = 0.2;

    /// <summary>May change at any time.</summary>
    public Hands Hands { get; set; } = hands;

    /// <summary>Null when no list of checkpoints runs.</summary>
    public static ITutorialCheckpoint? Lesson
        => (PerShow<ContextTree>.Current.FindShared(typeof(TutorialCheckpointManagerModel))?.Get() as TutorialCheckpointManagerModel)
            ?.RunningCheckpoint;

    public static bool HasHero => GameplayAPI.LocalPlayerModel?.HeroEntityRef is not null;

    public static Vector2 Place
        => KelSimulation.Frame!.Get<SimTransform>(GameplayAPI.LocalPlayerModel!.HeroEntityRef!.Value).Position.XZ.ToStage();

    /// <summary>Plays until the lessons are over. The real devices are not read, or they would release the keys that it holds.</summary>
    public IEnumerable<Wait> FollowLessons()
    {
        var source = Show.Devices.Source;
        Show.Devices.Source = new NoDevices();
        while (HasHero && !KelSimulation.IsGameOver && Lesson is not null)
        {
            foreach (var seconds in Lesson is PhoneCPListener ? [Moment] : Act())
                yield return Wait.RealSeconds(seconds);
        }
        Walk(Vector2.Zero);
        Show.Devices.Source = source;
    }

    /// <summary>One move. Like the other moves, it yields the seconds that must pass before it goes on.</summary>
    public IEnumerable<double> Act()
    {
        if (Lesson is DashCPListener)
            return Tap(SkillKey.SignOf(SkillType.Dash, Hands).Key);

        // An enemy far ahead may stand behind a neck of the path, so the hero follows the path until it is near.
        if (Lesson is GoForwardListener || FindEnemy() is not { } way || way.Y > Reach - 1)
            return WalkOn();
        if (way.Length() <= (Hands == Hands.Keys && Lesson is DragAttackEnemyCPListener ? ReachOfKeys : Reach))
            return Strike(way);
        Walk(Vector2.Normalize(way));
        return [Moment];
    }

    public static IEnumerable<double> Tap(params Key[] keys)
    {
        Array.ForEach(keys, Show.Devices.Press);
        yield return TapTime;
        Array.ForEach(keys, Show.Devices.Release);
        yield return Moment;
    }

    public void Walk(Vector2 way)
    {
        Show.Devices.LeftStick = Hands == Hands.Pad ? way : Vector2.Zero;
        Array.ForEach([Key.W, Key.A, Key.S, Key.D], Show.Devices.Release);
        if (Hands != Hands.Pad)
            Array.ForEach(KeysOf(way), Show.Devices.Press);
    }

    /// <summary>Walks up the middle of the map, where the path runs.</summary>
    public IEnumerable<double> WalkOn()
    {
        Walk(Vector2.Normalize(new Vector2(-Place.X, 1)));
        yield return Moment;
    }

    /// <summary>The way to the nearest enemy; null without one.</summary>
    public static Vector2? FindEnemy()
    {
        var ways = new List<Vector2>();
        foreach (var (_, _, transform) in KelSimulation.Frame!.FilterAlive<Npc, SimTransform>())
            ways.Add(transform.Value.Position.XZ.ToStage() - Place);
        return ways.Count > 0 ? ways.MinBy(static way => way.Length()) : null;
    }

    /// <summary>The nearest of the eight directions.</summary>
    private static Key[] KeysOf(Vector2 way)
    {
        (Key Key, float Share)[] keys = [(Key.W, way.Y), (Key.S, -way.Y), (Key.D, way.X), (Key.A, -way.X)];
        return [.. keys.Where(key => key.Share > 0.38f).Select(key => key.Key)];
    }

    private IEnumerable<double> Strike(Vector2 way)
    {
        Walk(Vector2.Zero);
        if (Hands == Hands.KeysAndMouse)
            PointAt(Place + way);
        var key = SkillKey.SignOf(Lesson is SpellCPListener ? SkillType.Spell : SkillType.Weapon, Hands).Key;
        var aims = Lesson is DragAttackEnemyCPListener;
        var aim = Vector2.Normalize(way);
        Show.Devices.RightStick = aims && Hands == Hands.Pad ? aim : Vector2.Zero;
        foreach (var seconds in Tap(aims && Hands == Hands.Keys ? [Key.Shift, .. KeysOf(aim), key] : [key]))
            yield return seconds;
        Show.Devices.RightStick = Vector2.Zero;
    }

    /// <summary>Points the mouse at the chest of a figure that stands at `place`.</summary>
    private static void PointAt(Vector2 place)
        => Show.Devices.MousePosition = CameraView.Main!.ToScreen(new(place.X, 0.9f, place.Y));

    private sealed class NoDevices : IDeviceSource
    {
        public void Read(Devices devices) { }
    }
}
