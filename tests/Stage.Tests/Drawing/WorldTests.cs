/*
 * Checks the objects of a scene without looking at pixels: cameras, visibility, materials,
 * particles, ground and figures that fall apart. The tests build their scene in code, move time on
 * with `show.Frame` where time matters, and then read the objects' state. `MatchCamera` supplies
 * the view for the camera and visibility tests, and `Pass` turns a span of seconds into frames.
 */
using System.Numerics;

namespace Cairnfall.Stage.Tests;

public class WorldTests
{
    /// <summary>
    /// xUnit makes a new instance for each test, so even a test that does not mention this field
    /// has a new Show made before it runs.
    /// </summary>
    private readonly Show show = new();

    [Fact]
    public void A_camera_knows_where_things_are_on_the_screen()
    {
        var camera = MatchCamera();

        // The camera looks at the origin from 57 away, so the origin falls in the middle of the
        // view and Z gives its distance.
        var middle = camera.ToViewport(Vector3.Zero);
        Assert.Equal(0.5f, middle.X, 3);
        Assert.Equal(0.5f, middle.Y, 3);
        Assert.Equal(57, middle.Z, 2);
        Assert.True(camera.ToViewport(new Vector3(3, 0, 0)).X > 0.55f, "east is right");
        Assert.True(camera.ToViewport(new Vector3(0, 0, 3)).Y > 0.55f, "north is up");
        // The camera stands near (0, 44.9, -35.1) and looks down and north, which puts this point
        // about 27 behind it.
        Assert.True(camera.ToViewport(new Vector3(0, 60, -60)).Z < 0, "behind the camera");

        var place = new Vector3(4, 0, -2);
        var seen = camera.ToViewport(place);
        // Goes from the ground to the screen and back again. `OnGround` can return null, and
        // `.Value` would then throw.
        Assert.True(Vector3.Distance(place, camera.OnGround(new Vector2(seen.X, seen.Y))!.Value) < 0.01f);
    }

    [Fact]
    public void A_camera_is_found_by_its_tag_also_while_it_is_off()
    {
        var camera = MatchCamera();
        camera.Tag = "CampCamera";
        camera.Object.Active = false;
        show.Frame(0.02);

        Assert.Same(camera, CameraView.WithTag("CampCamera"));
        Assert.Null(CameraView.Main);
    }

    [Fact]
    public void A_ball_tells_when_it_comes_into_sight_and_when_it_leaves()
    {
        using var ball = new CullingSphere(MatchCamera(), new Vector3(40, 0, 0), 1);
        var told = new List<bool>();
        ball.Changed += told.Add;
        show.Frame(0.02);
        // For a 16:9 view with 15 degrees from top to bottom, the half width at distance 57 is
        // about 13.3. The centre at 13.9 is then outside, and the radius of 1 is what brings the
        // ball into sight.
        ball.Centre = new Vector3(13.9f, 0, 0);
        show.Frame(0.02);
        // A second frame without any movement must not tell the same thing again.
        show.Frame(0.02);
        ball.Centre = new Vector3(0, 0, -30);
        show.Frame(0.02);

        Assert.Equal([true, false], told);
    }

    [Fact]
    public void A_material_is_shared_until_somebody_asks_for_his_own()
    {
        var bronze = new Material();
        bronze.Set("_Color", Color.Hex(0xD98E2B));
        var one = new SceneObject("One").Add(new GroundMark { Material = bronze });
        var other = new SceneObject("Other").Add(new GroundMark { Material = bronze });
        // Changed after both marks were made and still seen by `one`, because the material is
        // shared up to the moment `Fill` is set.
        bronze.Set("_Progress", 0.25f);
        one.Fill = 0.5f;

        Assert.Equal((0.5f, 0.25f), (one.Material.GetFloat("_Fill"), one.Material.GetFloat("_Progress")));
        // Setting `Fill` on one mark gave it a material of its own, so the other mark keeps zero.
        Assert.Equal(0, other.Material.GetFloat("_Fill"));
        Assert.Equal(Color.Hex(0xD98E2B), one.Material.GetColor("_Color"));
        Assert.Throws<ArgumentException>(() => bronze.Set("_Colour", 1f));
    }

    [Fact]
    public void Sparks_fly_live_and_are_gone()
    {
        var look = new ParticleLook
        {
            Shape = new Model("Spark", _ => { }), Burst = 8, MaxCount = 6, Lifetime = (0.3f, 0.3f), Duration = 0.1f, StartDelay = 0.2f,
        };
        var sparks = new SceneObject("Sparks").Add(new ParticleSystem(look));
        sparks.Play();
        // Three frames of 0.05 end at 0.15, before the start delay of 0.2. The next two reach
        // 0.25.
        Pass(0.15f);
        Assert.True(sparks.IsPlaying && sparks.Live.IsEmpty, "they wait for their start");

        Pass(0.1f);
        // The burst asks for 8, but `MaxCount` stops it at 6.
        Assert.Equal(6, sparks.Live.Length);
        // Writes straight into the system's own particle, which the next frame then removes ahead
        // of the other five.
        sparks.Live[0].Remaining = 0.01f;
        Pass(0.05f);
        Assert.Equal(5, sparks.Live.Length);
        Pass(0.4f);
        Assert.False(sparks.IsPlaying);
    }

    [Fact]
    public void A_volley_of_explosions_is_thinner_on_the_lowest_quality()
    {
        Assert.Equal([20 * 30, 20 * 30], new[] { 1, 2 }.Select(Explode));
        Assert.InRange(Explode(quality: 0), 100, 400);

        static int Explode(int quality)
        {
            Show.Quality.Level = quality;
            var look = new ParticleLook { Shape = new Model("Lobe", _ => { }), Burst = 30 };
            // `ToList` is needed: without it each pass over the sequence would build twenty new
            // systems that were never played.
            var blasts = Enumerable.Range(0, 20).Select(_ => new SceneObject("Blast").Add(new ParticleSystem(look))).ToList();
            blasts.ForEach(blast => blast.Play());
            Assert.All(blasts, blast => Assert.NotEmpty(blast.Live.ToArray()));
            return blasts.Sum(blast => blast.Live.Length);
        }
    }

    [Fact]
    public void Feet_find_the_ground_of_the_module_they_stand_on()
    {
        var plan = new GroundPlan { Columns = 4, Rows = 3, Cells = new GroundKind[12], Margin = 2 };
        new SceneObject("Module") { Layer = "Ground", Position = new Vector3(10, 0, 20) }.Add(new GroundRenderer(plan));

        Assert.Equal((new Vector3(13, 0, 25), "Ground"), GroundRenderer.Below(new Vector3(13, 1, 25), 2));
        // At height 3 the ground lies deeper than the reach of 2; the point below fails because it
        // is too far to the side.
        Assert.Null(GroundRenderer.Below(new Vector3(13, 3, 25), 2));
        Assert.Null(GroundRenderer.Below(new Vector3(15, 1, 25), 2));
    }

    [Fact]
    public void The_bones_of_a_fallen_figure_lie_on_land_and_sink_in_water()
    {
        // Two cells of 8 lie side by side around x = 0, so the figure at -4 stands on grass and
        // the one at 4 on water.
        var plan = new GroundPlan { Columns = 2, Rows = 1, Cells = [GroundKind.Grass, GroundKind.Water], CellSize = 8, Margin = 0 };
        new SceneObject("Module").Add(new GroundRenderer(plan));
        var model = new Model("Skull", s => s.On("skull").Ball(0.3f), new BoneTree("skull - 0 1 0"));
        var splashes = new List<float>();
        var skulls = new[] { -4f, 4f }.Select(x =>
        {
            var figure = new SceneObject("Figure") { Position = new Vector3(x, 0, 4) }.Add(new SkinnedRenderer(model));
            figure.PieceSank += place => splashes.Add(place.X);
            return (Figure: figure, Skull: figure.Anchor("Skull", "skull"));
        }).ToArray();
        show.Frame(0.02);

        foreach (var (figure, _) in skulls)
            figure.FallApart(new Crumbling());
        // Fifty frames of 0.02 give the bones one second to come to rest or sink.
        for (var i = 0; i < 50; i++)
            show.Frame(0.02);
        Assert.InRange(skulls[0].Skull.Position.Y, 0, 0.5f);
        Assert.True(skulls[1].Skull.Position.Y < 0);
        // Exactly one splash is allowed, and its place must belong to the figure at x = 4.
        Assert.InRange(Assert.Single(splashes), 2, 6);
    }

    /// <summary>
    /// Moving back 57 along its own forward direction keeps the origin in the middle of the view,
    /// whatever the tilt.
    /// </summary>
    private static CameraView MatchCamera()
    {
        var stand = new SceneObject("Camera") { Rotation = Angles.Euler(52, 0, 0) };
        stand.Position = stand.Forward * -57;
        return stand.Add(new CameraView { FieldOfView = 15 });
    }

    private void Pass(float seconds)
    {
        // The small tolerance keeps rounding in the repeated sum from adding a frame: 0.15 seconds
        // must be three frames, not four.
        for (var time = 0f; time < seconds - 0.001f; time += 0.05f)
            show.Frame(0.05);
    }
}
