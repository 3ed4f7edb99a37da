using System.Runtime.InteropServices;

namespace Cairnfall.Engine;

/// <summary>
/// The nodes of a mesh's visibility graph: the places where a shortest path can bend. These are convex obstacle corners and both
/// ends of every link.
/// </summary>
internal sealed class Signposts
{
    /// <summary>Before and After are the neighbours of a corner along the edge of its solid thing. The end of a link has none.</summary>
    private readonly record struct Post(FixedVec3 Point, int Triangle, FixedVec2 Before, FixedVec2 After);

    private readonly SimNavMesh mesh;
    private readonly long mask;
    private readonly List<Post> posts = [];
    private readonly int[] postAt;
    private readonly List<int>[] postsWithin;
    private readonly List<int> seen = [];
    private FixedVec2 eye;
    private int origin;

    public Signposts(SimNavMesh mesh, long mask)
    {
        this.mesh = mesh;
        this.mask = mask;
        postAt = new int[mesh.Vertices.Length];
        Array.Fill(postAt, -1);
        postsWithin = [.. mesh.Triangles.Select(_ => new List<int>())];
        for (var triangle = 0; triangle < mesh.Triangles.Length; triangle++)
        {
            foreach (var portal in mesh.Triangles[triangle].Portals)
                AddCorner(portal.Left, triangle);
        }
        for (var triangle = 0; triangle < mesh.Triangles.Length; triangle++)
        {
            foreach (var link in mesh.Triangles[triangle].Links)
                AddLink(mesh.Links[link], triangle);
        }
        posts.Add(default);

        // Reserves room for the goal in every triangle, so that a search allocates nothing.
        foreach (var within in postsWithin)
            within.EnsureCapacity(within.Count + 1);
    }

    /// <summary>The links, as edges between posts.</summary>
    public List<(int Start, int End, Fixed Length)> Links { get; } = [];

    public bool IsLinked(int start, int end)
    {
        foreach (var link in Links)
        {
            if (link.Start == start && link.End == end)
                return true;
        }
        return false;
    }

    /// <summary>The last post is the search's goal and is moved for each search.</summary>
    public int Goal => posts.Count - 1;
    public int Count => posts.Count;
    public FixedVec3 this[int post] => posts[post].Point;

    public void MoveGoal(FixedVec3 point, int triangle)
    {
        postsWithin[posts[Goal].Triangle].Remove(Goal);
        posts[Goal] = new Post(point, triangle, point.XZ, point.XZ);
        postsWithin[triangle].Add(Goal);
    }

    public ReadOnlySpan<int> SeenFrom(int post) => SeenFrom(posts[post].Point.XZ, posts[post].Triangle);

    /// <summary>The posts visible from a place at which a path from there could bend; some may appear twice.</summary>
    public ReadOnlySpan<int> SeenFrom(FixedVec2 place, int triangle)
    {
        (eye, origin) = (place, triangle);
        seen.Clear();
        foreach (var post in postsWithin[triangle])
            See(post);
        foreach (var portal in mesh.Triangles[triangle].Portals)
        {
            See(postAt[portal.Left]);
            See(postAt[portal.Right]);
            Follow(triangle, portal.Neighbour, mesh.Vertices[portal.Left].Point.XZ, mesh.Vertices[portal.Right].Point.XZ);
        }
        return CollectionsMarshal.AsSpan(seen);
    }

    /// <summary>Looks through a portal into a triangle, between two lines of sight, and on through its other portals.</summary>
    private void Follow(int from, int triangle, FixedVec2 left, FixedVec2 right)
    {
        if (triangle == origin || (mesh.Triangles[triangle].RegionMask & mask) == 0)
            return;
        foreach (var post in postsWithin[triangle])
        {
            var point = posts[post].Point.XZ;
            if (Ground.Side(eye, left, point) <= 0 && Ground.Side(eye, right, point) >= 0)
                See(post);
        }
        foreach (var portal in mesh.Triangles[triangle].Portals)
        {
            var (leftEnd, rightEnd) = (mesh.Vertices[portal.Left].Point.XZ, mesh.Vertices[portal.Right].Point.XZ);
            if (portal.Neighbour == from || Ground.Side(eye, left, rightEnd) > 0 || Ground.Side(eye, right, leftEnd) < 0)
                continue;
            var seesLeft = Ground.Side(eye, left, leftEnd) <= 0;
            var seesRight = Ground.Side(eye, right, rightEnd) >= 0;
            if (seesLeft)
                See(postAt[portal.Left]);
            if (seesRight)
                See(postAt[portal.Right]);
            Follow(triangle, portal.Neighbour, seesLeft ? leftEnd : left, seesRight ? rightEnd : right);
        }
    }

    private void See(int post)
    {
        if (post >= 0 && CanBend(eye, post))
            seen.Add(post);
    }

    /// <summary>A shortest path from there bends at the post only if the post's obstacle lies wholly on one side of the line.</summary>
    public bool CanBend(FixedVec2 from, int post)
    {
        var (point, _, before, after) = posts[post];
        var (beforeSide, afterSide) = (Ground.Side(from, point.XZ, before), Ground.Side(from, point.XZ, after));
        return (beforeSide <= 0 || afterSide >= 0) && (beforeSide >= 0 || afterSide <= 0);
    }

    private void AddCorner(int vertex, int triangle)
    {
        if (postAt[vertex] >= 0)
            return;
        var point = mesh.Vertices[vertex].Point;
        foreach (var first in mesh.Vertices[vertex].Borders)
        {
            foreach (var second in mesh.Vertices[vertex].Borders)
            {
                var (before, after) = (mesh.Borders[first].Start.XZ, mesh.Borders[second].End.XZ);
                if (mesh.Borders[first].End != point || mesh.Borders[second].Start != point || Ground.Side(before, point.XZ, after) >= 0)
                    continue;
                postAt[vertex] = posts.Count;
                posts.Add(new Post(point, triangle, before, after));
                return;
            }
        }
    }

    private void AddLink(in NavLink link, int triangle)
    {
        if (!link.IsOpenTo(mask))
            return;
        var length = link.CostOverride >= 0 ? link.CostOverride : Ground.Distance(link.Start.XZ, link.End.XZ);
        Links.Add((posts.Count, posts.Count + 1, length));
        postsWithin[triangle].Add(posts.Count);
        posts.Add(new Post(link.Start, triangle, link.Start.XZ, link.Start.XZ));
        postsWithin[link.Triangle].Add(posts.Count);
        posts.Add(new Post(link.End, link.Triangle, link.End.XZ, link.End.XZ));
    }
}
