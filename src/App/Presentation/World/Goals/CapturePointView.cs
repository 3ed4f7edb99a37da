using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>
/// The view of a capture point: its circle tells how fast the capture goes, and with the progress its cairn grows and its flag climbs.
/// The cairn stands behind the circle, clear of the heroes who capture it.
/// </summary>
public sealed class CapturePointView : SimulationView<CapturePoint>
{
    private const float FlagLowest = 1.15f, FlagHighest = GoalModels.PoleHeight - 0.6f;

    /// <summary>Units from the ground to the lowest laid stone, and from each to the next.</summary>
    private const float FirstCourse = 0.68f, NextCourse = 0.36f;

    private const float CairnSize = 0.85f;

    /// <summary>From the middle of the circle, whose radius is 3 units.</summary>
    private static readonly Vector3 cairnPlace = new(-2.7f, 0, 2.6f);

    private static readonly Color
        completeColor = Color.Hex(0x3CC17B), losingColor = Color.Hex(0xFFE14D), normalSpeedColor = Color.Hex(0x5FE8FF),
        fastSpeedColor = Color.Hex(0x61FF6A), bannerColor = Color.Hex(0x4D98EC);

    private int lastOccupiedCount;
    private float scale;
    private bool isCaptured;

    public required ProgressCircle Circle { get; init; }
    public required MeshRenderer Banner { get; init; }
    public required SceneObject Logo { get; init; }

    /// <summary>The stones of the cairn, laid one after the other and taken away again when progress is lost.</summary>
    public required SceneObject[] Courses { get; init; }

    public required ParticleSystem Cheers { get; init; }

    public static void Stand(SceneObject root)
    {
        var cairn = new SceneObject("Cairn", root) { LocalPosition = cairnPlace, LocalScale = new Vector3(CairnSize) };
        cairn.AddMesh(GoalModels.FlagPole);
        var banner = cairn.AddMesh(GoalModels.Flag, new Vector3(0, FlagLowest, 0));
        banner.OwnMaterial.Set("_Color", bannerColor);
        var logo = banner.Object.AddMesh(GoalModels.Emblem).Object;
        logo.Active = false;
        root.Add(new CapturePointView
        {
            Circle = ProgressCircle.Lay(root, losingColor, diameter: 6),
            Banner = banner,
            Logo = logo,
            Courses =
            [
                .. GoalModels.Courses.Select((stone, i) => cairn.AddMesh(stone, new Vector3(0, FirstCourse + i * NextCourse, 0)).Object),
            ],
            Cheers = cairn.AddSwarm(Swarms.Confetti[0], FlagHighest),
        });
        root.Add<CapturePointSFXController>();
    }

    protected override void Initialize(CapturePoint component)
    {
        scale = 2 * component.radius.ToStage();
        Circle.Object.LocalScale = new Vector3(scale);
        foreach (var stone in Courses)
            stone.Active = false;
        RefreshCircle();
    }

    protected override void SubscribeSimulationListeners() => SimRunner.Events.Subscribe<EventCapturing>(this, HandleCapturing);

    protected override void UnsubscribeSimulationListeners() => SimRunner.Events.Unsubscribe(this);

    private void HandleCapturing(EventCapturing capturing)
    {
        if (isCaptured)
            return;
        if (capturing.occupiedCapturePointsCount != lastOccupiedCount)
        {
            lastOccupiedCount = capturing.occupiedCapturePointsCount;
            RefreshCircle();
        }
        if (!capturing.IsAbout(EntityRef))
            return;
        Circle.Progress = Math.Clamp(capturing.fillValue.ToStage(), 0, 1);
        Banner.Object.LocalPosition = new Vector3(0, float.Lerp(FlagLowest, FlagHighest, Circle.Progress), 0);
        LayStones();
        if (capturing.fillValue >= 1)
            Celebrate();
    }

    private void LayStones()
    {
        for (var i = 0; i < Courses.Length; i++)
        {
            var (stone, isLaid) = (Courses[i], Circle.Progress * Courses.Length > i + 0.5f);
            if (stone.Active == isLaid)
                continue;
            stone.Active = isLaid;
            stone.LocalScale = new Vector3(0.4f);
            if (isLaid)
                stone.TweenScale(1, 0.25f).Ease(Eases.OutBack);
        }
    }

    private void RefreshCircle() => Circle.Change(
        lastOccupiedCount switch { <= 0 => losingColor, 1 => normalSpeedColor, _ => fastSpeedColor },
        scale * (lastOccupiedCount > 0 ? 1.05f : 0.95f), 0.2f);

    private void Celebrate()
    {
        isCaptured = true;
        Circle.Object.KillTweens();
        Circle.Object.TweenScale(0, 0.3f).Ease(Eases.InBack).OnDone(() => Circle.Object.Active = false);
        Logo.Active = true;
        Banner.TweenColor("_Color", completeColor, 0.1f);
        Object.PunchScale(new Vector3(0.15f), 0.25f, vibrato: 0);
        Cheers.Play();
    }
}
