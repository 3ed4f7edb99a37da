using System.Numerics;
using Cairnfall.Gallery.Towers;
using Cairnfall.Shelf;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.Gallery;

/// <summary>What only the gallery uses: pointer geometry, the designer's aids and the tower demo.</summary>
public sealed class SceneAidsTests : IDisposable
{
    private static readonly string[] layers = ["Destructible"];

    private readonly Show show = new();

    public void Dispose() => show.Dispose();

    /// <summary>The box reaches from 3 to 5 units ahead.</summary>
    [Theory]
    [InlineData(2, 8, 2)]
    [InlineData(3.5, 8, 3)]
    [InlineData(4.5, 8, 5)]
    [InlineData(6, 8, 6)]
    [InlineData(4.5, 4.8, 3)]
    public void A_safe_point_leaves_a_box_by_its_nearer_face_within_range(float aimed, float range, float expected)
    {
        AddBox(0);
        var point = EnginePointerSystem.TryAddSafePointerQuery(layers, default, new(0, 0, aimed), Vector3.UnitZ, aimed / range, range);
        Assert.Equal(expected, point.Z, 0.001f);
    }

    [Theory]
    [InlineData(1.3, true, false)]
    [InlineData(0.9, true, true)]
    [InlineData(1.6, false, false)]
    public void A_box_beside_the_aim_blocks_a_strip_and_draws_the_magnet_when_near(float beside, bool blocks, bool draws)
    {
        AddBox(beside);
        Assert.Equal(blocks, EnginePointerSystem.TryAddDirectionalPointerQuery(default, Vector3.UnitZ, 8, 1, layers) < 3.1f);
        Assert.Equal(draws, EnginePointerSystem.MagnetDirection(default, Vector3.UnitZ, 8).X > 0.1f);
    }

    [Fact]
    public void A_time_limit_runs_on_during_a_pause()
    {
        var coin = new SceneObject("Coin").Add(new DestroyMe(2));
        Show.Clock.Scale = 0;
        Wait(1.8);
        Assert.False(coin.IsDestroyed);
        Wait(0.4);
        Assert.True(coin.IsDestroyed);
    }

    /// <summary>The grid's lines are 2 units apart. A place halfway between two of them goes to the one with the even number.</summary>
    [Theory]
    [InlineData(3, 4)]
    [InlineData(5, 4)]
    [InlineData(1, 0)]
    [InlineData(-1, 0)]
    public void A_piece_of_scenery_snaps_to_a_grid_and_keeps_its_height(float place, float snapped)
    {
        var grid = new SnapSettings { GridSize = new Vector3(2), XZ = true };
        Assert.Equal(new Vector3(snapped, 5, snapped), grid.Calculate(new Vector3(place, 5, place)));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(3)]
    public void A_wave_ends_at_its_size(int size)
    {
        new SceneObject("Wave").Add(TowersPage.Wave(size));
        Wait(8);
        Assert.Equal(size, Show.Scenes.FindAll<EnemyMain>().Count);
    }

    [Fact]
    public void Towers_kill_some_of_the_wave_and_the_rest_break_through_into_the_castle()
    {
        TowersPage.Build();
        Wait(12);
        Assert.Contains(Show.Scenes.FindAll<EnemyHealth>(), enemy => enemy.Object.Tag == Tags.Dead);
        Wait(30);
        Assert.Null(Show.Scenes.Find<BuildingHP>());
        Assert.Null(Show.Scenes.Find<EnemyMain>());
    }

    private static void AddBox(float x)
        => new SceneObject("Box") { Layer = layers[0], Position = new Vector3(x, 0, 4) }.Add(Collider.Box(new Vector3(2)));

    private void Wait(double seconds)
    {
        for (; seconds > 0; seconds -= 0.05)
            show.Frame(0.05);
    }
}
