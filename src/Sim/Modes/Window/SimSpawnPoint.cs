namespace Cairnfall.Sim;

public enum SimSpawnPointStatus { empty = 0, occupied = 1 }

/// Where a hero may enter the match.
public struct SimSpawnPoint
{
    [WorldPosition] public FixedVec3 point;
    public SimSpawnPointStatus status;
}
