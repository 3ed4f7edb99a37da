/*
 * Checks that saved data survives interrupted writes, damage, forbidden access and a second
 * program. The tests open a `Show` on a disk in memory, on a real folder or on a disk that fails
 * on purpose, store something, and often open another `Show` to see what loads. `Show.Preferences`
 * and `Show.Files` are static, so the order in which shows are opened decides which disk a line
 * talks to. The failing disks at the end wrap or replace a normal one to bring the errors about.
 */
using System.Text;

namespace Cairnfall.Stage.Tests.Files;

public class FileTests
{
    /// <summary>Every write of the store is cut off after each of its steps, and once more in the middle of a step.</summary>
    [Fact]
    public void After_a_power_cut_the_old_or_the_new_values_load()
    {
        var survivors = new HashSet<string>();
        // A small count cuts the second save early, and a large one lets it finish, in which case
        // no PowerCut is thrown.
        for (var steps = 0; steps < 12; steps++)
        {
            var disk = new MemoryDisk();
            Save(disk, "first");
            try
            {
                Save(new FailingDisk(disk, steps), "second");
            }
            catch (PowerCut)
            {
            }
            // Opened on the bare disk, as after a restart, so it sees exactly what the cut left
            // behind.
            using var next = new Show(disk);
            survivors.Add(Show.Preferences.Get("hero"));
            // The next write goes through whatever the cut left behind.
            Save(disk, "third");
            using var last = new Show(disk);
            Assert.Equal("third", Show.Preferences.Get("hero"));
        }
        // Both values must turn up over the twelve rounds, which proves that cuts fell before and
        // after the decisive step. A set promises no order, hence the sorting.
        Assert.Equal(["first", "second"], survivors.Order());

        static void Save(IDisk disk, string hero)
        {
            using var show = new Show(disk);
            Show.Preferences.Set("hero", hero);
            Show.Preferences.Store();
        }
    }

    [Fact]
    public void At_any_moment_of_a_write_the_disk_holds_a_whole_file()
    {
        var folder = Directory.CreateTempSubdirectory("cairnfall-").FullName;
        var writer = new Thread(() =>
        {
            using var show = new Show(folder);
            // Each version is one letter repeated 50,000 times, so a mixture of two versions or a
            // shortened file is recognisable from the content alone.
            for (var i = 0; i < 40; i++)
                Show.Files.Write("save/slot.txt", new string((char)('a' + i % 26), 50_000));
        });
        writer.Start();
        var disk = new FolderDisk(folder);
        while (writer.IsAlive)
        {
            // What the game would find if it had been killed at this moment.
            if (disk.Read("save/slot.txt") is { } found)
                Assert.True(found.Length == 50_000 && found.AsSpan().IndexOfAnyExcept(found[0]) < 0);
        }
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void A_damaged_file_gives_way_to_its_previous_copy()
    {
        var disk = new MemoryDisk();
        using (new Show(disk))
        {
            Show.Preferences.Set("gems", 100);
            Show.Preferences.Store();
            // The second store matters: it makes 100 the previous copy, which must come back once
            // the file with 120 is damaged.
            Show.Preferences.Set("gems", 120);
            Show.Preferences.Store();
        }
        disk.Write("preferences.json", "{\"Integers\":{\"ge"u8);
        using var show = new Show(disk);
        Assert.Equal(100, Show.Preferences.Get("gems", 0));
        // Opening the show must also have put readable JSON back in place of the damaged text.
        Assert.NotNull(Json.Read<object>(Encoding.UTF8.GetString(disk.Read("preferences.json")!)));
    }

    [Fact]
    public void Preferences_keep_one_value_a_key_and_are_stored_within_a_second()
    {
        var disk = new MemoryDisk();
        using var show = new Show(disk);
        // Nothing is stored yet, so each type gets its own fallback.
        Assert.Equal((7, 0.5f), (Show.Preferences.Get("a", 7), Show.Preferences.Get("a", 0.5f)));
        Assert.Equal(("", "none"), (Show.Preferences.Get("a"), Show.Preferences.Get("a", "none")));
        Show.Preferences.Set("a", 3);
        // Replaces the number under the same key, which is why asking for an integer later gives
        // the fallback 7 again.
        Show.Preferences.Set("a", "three");
        // With the game's clock stopped, ten frames of 0.1 must still lead to a store, so the
        // delay may not depend on scaled time. `Store` is deliberately not called.
        Show.Clock.Scale = 0;
        for (var i = 0; i < 10; i++)
            show.Frame(0.1);
        using var next = new Show(disk);
        Assert.Equal((7, "three", true), (Show.Preferences.Get("a", 7), Show.Preferences.Get("a"), Show.Preferences.Has("a")));
        Show.Preferences.Clear();
        Assert.False(Show.Preferences.Has("a"));
    }

    /// <summary>
    /// The cases are a step upward, an absolute path, a path that enters a folder and then climbs
    /// out of it, and an empty name.
    /// </summary>
    [Theory]
    [InlineData("../outside")]
    [InlineData("/etc/passwd")]
    [InlineData("a/../../outside")]
    [InlineData("")]
    public void Names_cannot_lead_out_of_the_data_folder(string name)
        => Assert.Throws<ArgumentException>(() => new FolderDisk(Path.GetTempPath() + "cairnfall-none").Write(name, "x"u8));

    [Fact]
    public void A_folder_that_keeps_nothing_is_refused_at_the_start()
    {
        // This creates a real file, so the path exists but cannot serve as a folder.
        var file = Path.GetTempFileName();
        var problem = Assert.Throws<FolderException>(() => new Show(file));
        Assert.StartsWith($"Nothing can be saved in {file}: ", problem.Message);
        Assert.EndsWith("--data.", problem.Message);
        File.Delete(file);
    }

    [Fact]
    public void A_folder_belongs_to_one_program_at_a_time()
    {
        var folder = Directory.CreateTempSubdirectory();
        using (new Show(folder.FullName))
            Assert.Contains("already running", Assert.Throws<FolderException>(() => new Show(folder.FullName)).Message);
        // Works only because the first show was disposed and gave the folder back; the trailing
        // separator must not matter.
        new Show(folder.FullName + Path.DirectorySeparatorChar).Dispose();
        folder.Delete(recursive: true);
    }

    [Fact]
    public void A_save_that_may_not_be_read_is_refused_and_writes_that_keep_failing_are_reported_once()
    {
        var disk = new ForbiddenDisk();
        // Starting with empty values instead would let the next store overwrite a save that merely
        // could not be read.
        Assert.Throws<FolderException>(() => new Show(disk));

        disk.MayRead = true;
        using var show = new Show(disk);
        var reports = 0;
        Show.Preferences.WritesKeepFailing += () => reports++;
        Show.Preferences.Set("Coins", 1);
        // All ten attempts fail, yet the event may be raised just once.
        for (var i = 0; i < 10; i++)
            Show.Preferences.Store();
        Assert.Equal(1, reports);
    }

    private sealed class ForbiddenDisk : IDisk
    {
        public bool MayRead { get; set; }

        /// <summary>
        /// Null means that there is no such file, which is a normal start, unlike the exception.
        /// </summary>
        public byte[]? Read(string name) => MayRead ? null : throw new UnauthorizedAccessException();
        public void Write(string name, ReadOnlySpan<byte> content) => throw new UnauthorizedAccessException();
        public void Replace(string name, string by) => throw new UnauthorizedAccessException();
    }

    private sealed class PowerCut : Exception;

    /// <summary>Throws a PowerCut after `halfSteps` half steps, because a write may stop half-way.</summary>
    private sealed class FailingDisk(IDisk disk, int halfSteps) : IDisk
    {
        private int left = halfSteps;

        public byte[]? Read(string name) => disk.Read(name);

        public void Write(string name, ReadOnlySpan<byte> content)
        {
            // A write costs two half steps. With one left, half of the content stays on the disk
            // and the second `Spend` throws; with none left, nothing is written.
            Spend();
            disk.Write(name, content[..(content.Length / 2)]);
            Spend();
            disk.Write(name, content);
        }

        public void Replace(string name, string by)
        {
            // Costs one half step and has no middle: the replacement happens completely or not at
            // all.
            Spend();
            disk.Replace(name, by);
        }

        private void Spend()
        {
            // Compared before it is lowered, so zero throws at once. Later calls keep throwing, so
            // nothing more reaches the disk through this wrapper after the cut.
            if (left-- <= 0)
                throw new PowerCut();
        }
    }
}
