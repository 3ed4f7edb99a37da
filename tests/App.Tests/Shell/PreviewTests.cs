using System.Numerics;
using Cairnfall.App.Shell;
using Cairnfall.Shelf;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.Shell;

public sealed class PreviewTests : IDisposable
{
    private readonly Show show = new();

    public void Dispose() => show.Dispose();

    [Fact]
    public void A_finger_turns_what_stands_in_the_glass_case_and_the_next_thing_faces_us_again()
    {
        var picture = Canvas.Create("Menu").Rect.AddPicture("Hero", null);
        picture.Rect.PinCenter(At.Center, 0, 0, 300, 400);
        var view = picture.Object.Add(new RenderTextureView());
        Assert.False(picture.Enabled);
        var (first, second) = (new SceneObject("Hunter"), new SceneObject("Warrior") { LocalPosition = Vector3.One });
        view.SetTarget(first);
        show.Frame(0.1);
        var (touch, at) = (Show.Pointers.NewTouch(), picture.Rect.ScreenArea.Center);
        Show.Pointers.Down(touch, at);
        Show.Pointers.Move(touch, at + new Vector2(50, 0));
        Show.Pointers.Move(touch, at + new Vector2(150, 0));
        show.Frame(0.1);
        Assert.InRange(Angles.Between(view.Container.LocalRotation, Quaternion.Identity), 19, 31);

        view.SetTarget(second);
        Assert.True(first.IsDestroyed);
        Assert.Equal((Vector3.Zero, Quaternion.Identity), (second.LocalPosition, view.Container.LocalRotation));
        Assert.Equal(new Vector2(300, 400), view.Container.Parent!.GetFirstBelow<CameraView>()!.Picture!.Size);
        picture.Object.Destroy();
        show.Frame(0.1);
        Assert.True(second.IsDestroyed);
    }

    [Theory]
    [InlineData(4, 90, 18)]
    [InlineData(2, 5, 1)]
    [InlineData(1, 10, 1)]
    public void A_cone_has_as_many_triangles_as_it_needs(float range, float angle, int triangles)
    {
        var cone = new Shape([], []);
        ConeDrawer.Draw(cone, range, angle);
        Assert.Equal((3 * triangles, triangles + 2), (cone.Triangles.Length, cone.Vertices.Length));
        var (left, right) = (cone.Vertices[1].Position, cone.Vertices[^1].Position);
        Assert.Equal(angle, Angles.Between(left, right), 0.1f);
        Assert.Equal(range, right.Length(), 0.001f);
        Assert.True(left.X < 0 && right.X > 0);
    }

    [Fact]
    public void Whatever_was_squashed_or_punched_has_its_size_again()
    {
        var things = Enumerable.Range(0, 3).Select(_ => new SceneObject("Card")).ToArray();
        TweenAnimationUtils.SquashXAnim(things[0]);
        TweenAnimationUtils.SquashYAnim(things[1]);
        TweenAnimationUtils.PunchScale(things[2], 1.3f, 0.8f);
        for (var i = 0; i < 50; i++)
            show.Frame(0.01);
        Assert.All(things, thing => Assert.Equal(Vector3.One, thing.LocalScale));
    }

    [Fact]
    public void A_delay_without_end_ends_when_it_is_cancelled()
    {
        using var source = new CancellationTokenSource();
        var (endless, short_) = (JexTask.Delay(float.PositiveInfinity, source: source), JexTask.Delay(0.25f));
        show.Frame(0.2);
        Assert.False(short_.IsCompleted);
        show.Frame(0.2);
        Assert.Equal((true, false), (short_.IsCompleted, endless.IsCompleted));
        source.Cancel();
        show.Frame(0.2);
        Assert.True(endless.IsCanceled);
    }

    [Fact]
    public void Vibration_ends_by_itself_and_with_its_switch()
    {
        HapticFeedback.TriggerContinous(0);
        for (var i = 0; i < 45; i++)
            show.Frame(0.2);
        Assert.True(HapticFeedback.IsContinuous);
        for (var i = 0; i < 10; i++)
            show.Frame(0.2);
        Assert.False(HapticFeedback.IsContinuous);
        HapticFeedback.TriggerContinous(5);
        HapticFeedback.Enabled = false;
        HapticFeedback.TriggerContinous(5);
        Assert.False(HapticFeedback.IsContinuous);
    }
}
