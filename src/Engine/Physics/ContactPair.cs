using System.Runtime.InteropServices;

namespace Cairnfall.Engine;

/// <summary>
/// Two slots whose colliders touch, as one number that sorts by the first slot, then by the second, the map first. From the top: 16
/// bits for each slot, 1 for "both are solid", 7 for the map's layer, and the low 12 bits of both versions, which detect a reused
/// slot.
/// </summary>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
internal readonly record struct ContactPair(ulong Bits)
{
    private const ulong SolidBit = 1UL << 31;
    private const int VersionBits = 12;
    private const int VersionMask = (1 << VersionBits) - 1;

    public static ContactPair WithTrigger(EntityHandle trigger, EntityHandle other) => new(Slots(trigger, other));
    public static ContactPair OfSolids(EntityHandle entity, EntityHandle other) => new(Slots(entity, other) | SolidBit);
    public static ContactPair WithMap(EntityHandle trigger, int layer) => new(Slots(trigger, default) | (ulong)layer << 24);

    public bool IsSolid => (Bits & SolidBit) != 0;
    public bool IsWithMap => OtherSlot == 0;
    public int MapLayer => (int)(Bits >> 24) & 0x7F;

    public EntityHandle EntityIn(Frame frame) => Tenant(frame, (int)(Bits >> 48), Bits >> VersionBits);
    public EntityHandle OtherIn(Frame frame) => Tenant(frame, OtherSlot, Bits);

    private int OtherSlot => (int)(Bits >> 32) & 0xFFFF;

    /// <summary>None if the entity is gone or its slot was reused.</summary>
    private static EntityHandle Tenant(Frame frame, int slot, ulong version)
    {
        var now = frame.EntityAt(slot);
        return frame.Exists(now) && ((now.Version ^ (int)version) & VersionMask) == 0 ? now : EntityHandle.None;
    }

    private static ulong Slots(EntityHandle entity, EntityHandle other) =>
        (ulong)entity.Index << 48 | (ulong)other.Index << 32
        | (ulong)(entity.Version & VersionMask) << VersionBits | (uint)(other.Version & VersionMask);
}
