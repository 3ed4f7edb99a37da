/*
 * Times short-lived lists and dictionary look-ups on the frame's heap against List and Dictionary,
 * and prints each as a ratio through Measure.Compare.
 */
using Cairnfall.Engine;

namespace Cairnfall.Bench;

/// <summary>The frame's lists and dictionaries, compared with those of the platform.</summary>
public static class Heap
{
    private const int Many = 1000;

    /// <summary>
    /// Takes up the results, so that the JIT cannot drop the work as unused.
    /// </summary>
    private static int sum;

    public static void Run()
    {
        using var frame = Frames.Make();
        Measure.Compare(
            "heap-lists",
            20,
            2,
            () =>
            {
                for (var i = 0; i < Many; i++)
                {
                    var list = frame.AllocateList<int>();
                    list.Add(i);
                    // Each list is freed before the next is allocated, so they do not pile up over
                    // the warm-up and the rounds.
                    frame.JexFreeList(list.Ptr);
                }
            },
            () =>
            {
                for (var i = 0; i < Many; i++)
                    sum += new List<int>(4) { i }.Count;
            });

        // Has the same keys as the dictionary from Frames.Make, so i % 100 finds an entry on both
        // sides.
        var plain = Enumerable.Range(0, 100).ToDictionary(i => i, i => (Fixed)i);
        Measure.Compare(
            "heap-look-ups",
            20,
            2,
            () =>
            {
                var stats = frame.Resolve(frame.GetSingleton<Notes>().stats);
                for (var i = 0; i < Many; i++)
                    sum += stats.TryGet(i % 100, out _) ? 1 : 0;
            },
            () =>
            {
                for (var i = 0; i < Many; i++)
                    sum += plain.TryGetValue(i % 100, out _) ? 1 : 0;
            });
    }
}
