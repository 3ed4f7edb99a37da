using System.Runtime.CompilerServices;

namespace Cairnfall.Sim;

/// The Wizard's weapon: a beam that burns energy, and a blast when the energy is gone. Energy rates are per tick.
public partial struct Laser : IComponent
{
    public Fixed laserWidth;

    /// Where the beam points.
    public FixedVec3 rotation;

    /// The beam is on. It may outlast the button, see LaserSystem.LaserStopDelay.
    public FrameBool isWorking;

    /// The player asks for the beam, and nothing forbids it.
    public FrameBool isEnable;
    public Timer attackTimer;
    public Timer laserStopTimer;

    /// Damage is due in this tick.
    public FrameBool tickDamage;
    public Fixed currentLength;

    /// The beam, then its reflections.
    [Owned] public FrameListPtr<LaserBeam> laserBeams;
    public Fixed initialEnergyConsumption;
    public FrameBool initialEnergyConsumed;
    public Fixed energyConsumption;
    public Fixed energyRefill;
    public Fixed emptyEnergyRefill;

    /// Share of the full energy at which an emptied laser works again.
    public Fixed readyAfterEmptyThreshold;
    public FrameBool emptyRefill;
    public FixedVec2 aimDirection;

    /// The beam was bent toward a target.
    public FrameBool isSnap;
    public FrameBool isClicked;
    public FrameBool specialUsed;
    public Fixed specialDamage;
    public Fixed specialRange;
    public Fixed specialWidth;
    public Fixed magnetAngle;

    /// A whole number.
    public Fixed reflectedBeamsCount;

    /// Reflections of the present beam.
    public int wallHitsCount;

    /// What is left of the beam's length after its reflections.
    public Fixed actualLaserLength;

    // No rule reads these.
    public Fixed tickRate;
    public Fixed damagePerTick;
    public LaserQueries attackQueryIndex;
    public FrameBool laserHit;
}

public struct LaserBeam
{
    [WorldPosition] public FixedVec3 startPoint;
    [WorldPosition] public FixedVec3 endPoint;
}

/// The middle of the beam and its two sides.
[InlineArray(3)]
public partial struct LaserQueries
{
    private PhysicQueryIndex first;
}
