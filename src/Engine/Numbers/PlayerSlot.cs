namespace Cairnfall.Engine;

/// <summary>One of the 6 player slots of a match, stored plus one, so that the default value is no player.</summary>
public readonly struct PlayerSlot : IEquatable<PlayerSlot>
{
    private readonly int plusOne;

    public PlayerSlot(int index) => plusOne = index + 1;

    public static readonly PlayerSlot None = default;

    public int Index => plusOne - 1;
    public bool IsValid => plusOne > 0;

    public static bool operator ==(PlayerSlot a, PlayerSlot b) => a.plusOne == b.plusOne;
    public static bool operator !=(PlayerSlot a, PlayerSlot b) => a.plusOne != b.plusOne;

    public bool Equals(PlayerSlot other) => this == other;
    public override bool Equals(object? obj) => obj is PlayerSlot other && this == other;
    public override int GetHashCode() => plusOne;
    public override string ToString() => IsValid ? $"player {Index}" : "no player";
}
