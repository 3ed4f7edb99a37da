namespace Cairnfall.Sim;

public enum SimSpawnPointStatus { empty = 0, occupied = 1 }

/// <summary>Where a hero may enter the match.</summary>
public struct SimSpawnPoint
{
    [WorldPosition] public FixedVec3 point;
    public SimSpawnPointStatus status;
}
