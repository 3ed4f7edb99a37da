using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.App.Presentation;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.Presentation;

/// <summary>How the camera follows a hero.</summary>
public sealed class CameraRigTests : IDisposable
{
    private readonly Show show = new();
    private readonly Walker hero = new();
    private readonly CameraRig rig = new SceneObject("CameraRig").Add<CameraRig>();

    public CameraRigTests() => new SceneObject("Match").Add<GameFlowSupervisor>();

    private Vector3 Place => rig.Object.Position;

    public void Dispose() => show.Dispose();

    [Fact]
    public void It_walks_to_who_is_near_and_jumps_to_who_is_far()
    {
        Follow();
        hero.Transform.Position = new Vector3(3, 0, 0);
        Frames(1);
        Assert.InRange(Place.X, 0.1f, 2);
        Frames(120);
        Assert.Equal(3, Place.X, 0.01f);
        hero.Transform.Position = new Vector3(23, 0, 0);
        Frames(1);
        Assert.Equal(23, Place.X, 0.01f);
    }

    [Theory]
    [InlineData(false, false, 0, 0)]
    [InlineData(true, false, 0, 1)]
    [InlineData(false, true, 1, 0)]
    [InlineData(true, true, 0.5f, 0.5f)]
    public void It_leans_to_where_he_runs_and_aims(bool moving, bool aiming, float x, float z)
    {
        hero.IsMoving = moving;
        hero.IsAiming = aiming;
        Follow();
        Frames(200);
        Assert.Equal(0, Vector3.Distance(new Vector3(x, 0, z), Place), 0.01f);
    }

    [Theory]
    [InlineData(0, 1, 0.2f)]
    [InlineData(0, 3, 0.2f)]
    [InlineData(2.5f, 1, 0.1f)]
    [InlineData(5, 1, 0)]
    public void Blows_shake_it_less_from_afar_and_for_a_moment(float away, float strength, float most)
    {
        Follow();
        Frames(60);
        var farthest = 0f;
        for (var i = 0; i < 20; i++)
        {
            rig.Shake(new Vector3(away, 0, 0), strength);
            Frames(1);
            farthest = Math.Max(farthest, MathF.Abs(rig.CameraTransform.LocalPosition.X));
        }
        Assert.InRange(farthest, most * 0.4f, most);
        Frames(120);
        Assert.Equal(0, rig.CameraTransform.LocalPosition.X, 0.001f);
    }

    [Fact]
    public void A_match_may_begin_from_farther_away()
    {
        rig.StartGame();
        Follow();
        var far = rig.CameraTransform.LocalPosition.Y;
        Assert.False(rig.Enabled);
        Frames(70);
        Assert.True(rig.Enabled);
        Assert.Equal(rig.StartDistance / rig.Distance, far / rig.CameraTransform.LocalPosition.Y, 0.03f);
    }

    private void Follow()
    {
        rig.RegisterTarget(hero, snapDuration: 0);
        Frames(2);
    }

    private void Frames(int count)
    {
        for (var i = 0; i < count; i++)
            show.Frame(1 / 60.0);
    }

    private sealed class Walker : ICameraTarget
    {
        public SceneObject Transform { get; } = new("Hero");
        public bool IsMoving { get; set; }
        public bool IsAiming { get; set; }
        public Vector3 CurrentAim => Vector3.UnitX;
    }
}
