namespace Cairnfall.Engine;

/// <summary>The physics data of one tick: collider positions, queries and results. Rebuilt every tick, and not frame state.</summary>
internal sealed partial class PhysicsScene
{
    private readonly Frame frame;
    private readonly EntityColliders entities = new();
    private readonly ContactFinder contacts;
    private readonly ContactReport report;
    private MapColliders map = MapColliders.None;

    // Large enough for the fullest tick of the fullest fight, a volley of ricochets, so that no tick makes garbage.
    private PhysicsQuery[] filed = new PhysicsQuery[1024];
    private PhysicsHit[] hits = new PhysicsHit[2048];
    private int filedCount, hitCount;
    private int[] found = [];

    /// <summary>This tick's step has read the positions, and queries use those from now on.</summary>
    private bool hasLooked;

    /// <summary>The answers of this tick can be read, and nothing more can be filed.</summary>
    private bool isOver;

    public PhysicsScene(Frame frame)
    {
        this.frame = frame;
        contacts = new ContactFinder(frame, entities);
        report = new ContactReport(frame);
    }

    public void BeginTick()
    {
        hasLooked = isOver = false;
        filedCount = hitCount = 0;
    }

    /// <summary>Contacts are reported before queries are answered, so a contact listener may still file one.</summary>
    public void Step()
    {
        Look();
        hasLooked = true;
        try
        {
            report.Send(contacts.Find(map, found));
        }
        finally
        {
            for (var i = 0; i < filedCount; i++)
                Answer(ref filed[i]);
            isOver = true;
        }
    }

    public int File(in PhysicsQuery query)
    {
        if (isOver)
        {
            Log.Error($"A physics query was filed after the physics step of tick {frame.Number}: nobody can read its answer.");
            return -1;
        }
        if (filedCount == filed.Length)
            Array.Resize(ref filed, 2 * filedCount);
        filed[filedCount] = query;
        return filedCount++;
    }

    public PhysicsHitCollection Hits(int index)
    {
        if ((uint)index >= (uint)filedCount)
            throw new ArgumentOutOfRangeException(nameof(index), $"{index}: {filedCount} physics queries were filed in this tick");
        return AnswerTo(filed[index]);
    }

    /// <summary>The map has shifted, so the positions that the step read are stale.</summary>
    public void ForgetPlaces() => hasLooked = false;

    /// <summary>Answers at once: before the step with the current positions, after it with those that the step read.</summary>
    public PhysicsHitCollection Ask(PhysicsQuery query)
    {
        if (!hasLooked)
            Look();
        Answer(ref query);
        return AnswerTo(query);
    }

    private PhysicsHitCollection AnswerTo(in PhysicsQuery query) => new(hits, query.FirstHit, query.HitCount);

    private void Look()
    {
        map = frame.Find<SimMap>(frame.Map)?.Solids ?? MapColliders.None;
        entities.Read(frame);
        if (found.Length < int.Max(map.Count, entities.Count))
            found = new int[int.Max(map.Count, entities.Count) + 64];
    }
}
