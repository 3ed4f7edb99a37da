namespace Cairnfall.Engine;

/// <summary>
/// A shortest-path search over one mesh's visibility graph of signposts. Visibility between posts is computed once; each search
/// adds its start and goal. Its buffers are reused, so a warm search allocates nothing; they are not frame state.
/// </summary>
internal sealed class PathSearch
{
    /// <summary>The best way to a post so far, and the post before it; -1 is the start.</summary>
    private record struct Note(Fixed Way, int Before);

    private readonly record struct Line(int Post, Fixed Length);

    private readonly Signposts posts;
    private readonly Line[][] lines;
    private readonly Note[] notes;
    private readonly Fixed[] toGoal;
    private readonly PriorityQueue<int, long> open = new();

    public PathSearch(SimNavMesh mesh, long mask)
    {
        Mask = mask;
        posts = new Signposts(mesh, mask);
        notes = new Note[posts.Count];
        toGoal = new Fixed[posts.Count];
        lines = new Line[posts.Goal][];
        for (var post = 0; post < posts.Goal; post++)
            lines[post] = LinesFrom(post);
    }

    /// <summary>The regions that its paths may cross.</summary>
    public long Mask { get; }

    private Line[] LinesFrom(int post)
    {
        var found = new List<Line>();
        foreach (var other in posts.SeenFrom(post))
        {
            if (other != post && posts.CanBend(posts[other].XZ, post) && !found.Exists(line => line.Post == other))
                found.Add(new Line(other, Length(post, other)));
        }
        foreach (var (start, end, length) in posts.Links)
        {
            if (start == post)
                found.Add(new Line(end, length));
        }
        return [.. found];
    }

    public bool Find(FixedVec3 start, int startTriangle, FixedVec3 goal, int goalTriangle)
    {
        Array.Fill(notes, new Note(Fixed.MaxValue, -1));
        Array.Fill(toGoal, Fixed.MaxValue);
        open.Clear();
        posts.MoveGoal(goal, goalTriangle);
        foreach (var post in posts.SeenFrom(posts.Goal))
            toGoal[post] = Length(post, posts.Goal);
        foreach (var post in posts.SeenFrom(start.XZ, startTriangle))
            Reach(post, Ground.Distance(start.XZ, posts[post].XZ), -1);
        while (open.TryDequeue(out var post, out _))
        {
            if (post == posts.Goal)
                return true;
            var way = notes[post].Way;
            if (toGoal[post] != Fixed.MaxValue)
                Reach(posts.Goal, way + toGoal[post], post);
            foreach (var line in lines[post])
                Reach(line.Post, way + line.Length, post);
        }
        return false;
    }

    private void Reach(int post, Fixed way, int before)
    {
        if (way >= notes[post].Way)
            return;
        notes[post] = new Note(way, before);
        // Ties are broken by post index, independent of the queue's implementation.
        open.Enqueue(post, (way + Length(post, posts.Goal)).Raw << 20 | (long)post);
    }

    private Fixed Length(int a, int b) => Ground.Distance(posts[a].XZ, posts[b].XZ);

    /// <summary>Writes the corners of the last path found, as many as fit, and returns their total number.</summary>
    public int Write(Span<FixedVec3> corners, out int leaps)
    {
        var count = 0;
        for (var post = posts.Goal; post >= 0; post = notes[post].Before)
            count++;
        leaps = 0;
        var place = count;
        for (var post = posts.Goal; post >= 0; post = notes[post].Before)
        {
            if (--place >= corners.Length)
                continue;
            corners[place] = posts[post];
            if (posts.IsLinked(notes[post].Before, post))
                leaps |= 1 << place;
        }
        return count;
    }
}
