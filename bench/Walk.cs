namespace Cairnfall.Bench;

/// <summary>A walk over the 100 of 400 entities that have three components, compared with three arrays of 100.</summary>
public static class Walk
{
    private static int sum;

    public static void Run()
    {
        using var frame = Frames.Make();
        var (a, b, c) = (new C0[100], new C1[100], new Few[100]);
        Measure.Compare(
            "walk",
            200,
            4,
            () =>
            {
                foreach (var (_, first, second, few) in frame.Each<C0, C1, Few>())
                    sum += first.Value.data[0] + second.Value.data[0] + few.Value.number;
            },
            () =>
            {
                for (var i = 0; i < a.Length; i++)
                    sum += a[i].data[0] + b[i].data[0] + c[i].number;
            });
    }
}
