using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.Shell;

public sealed class FrameworkPartsTests
{
    [Fact]
    public void A_pool_gives_back_what_it_got_except_what_has_gone_with_its_scene()
    {
        using var show = new Show();
        var factory = new SceneObject("Factory").Add(new KelFactory<Coin>
        {
            Template = new Template("coin", made => made.Add<Coin>()),
            Pooled = true,
            PrewarmCount = 2,
        });
        show.Frame(0.1);
        var (place, coins) = (new SceneObject("Place"), factory.Object.Children.ToList());
        Assert.All(coins, coin => Assert.False(coin.Active));
        coins[0].Destroy();
        var second = factory.GetInstance(place);
        Assert.Equal((coins[1], true, place), (second.Object, second.Object.Active, second.Object.Parent));
        var third = factory.GetInstance();
        factory.ReleaseInstance(second);
        Assert.Same(second, factory.GetInstance());
        Assert.NotSame(second, third);
    }

    [Fact]
    public void A_late_value_reaches_everybody_once()
    {
        using var show = new Show();
        var (late, heard) = (new LazyProxy<int>(), new List<string>());
        late.GetValue(value => heard.Add($"first {value}"));
        late.GetValue(value => heard.Add($"second {value}"));
        late.SetValue(7);
        late.SetValue(8);
        late.GetValue(value => heard.Add($"third {value}"));
        Assert.Equal(["first 7", "second 7", "third 7"], heard);
    }

    [Fact]
    public void A_remote_value_overwrites_what_it_names_and_a_damaged_one_nothing()
    {
        var disk = new MemoryDisk();
        disk.Write("remote/WindowABConfig.json", """{"variants":[{"type":"QuitGameWindow","variant":"B"}]}"""u8);
        using (var visit = new Visit(disk))
        {
            visit.Wait(2);
            Assert.Equal("B", Visit.Get<WindowFactory>().CreateWindow<QuitGameWindow>().Instance.Variant);
        }
        disk.Write("remote/WindowABConfig.json", "{\"variants\":["u8);
        using (var visit = new Visit(disk))
        {
            visit.Wait(2);
            Assert.Equal("", Visit.Get<WindowFactory>().CreateWindow<QuitGameWindow>().Instance.Variant);
            Assert.Empty(visit.Errors);
        }
    }

    private sealed class Coin : Behaviour;
}
