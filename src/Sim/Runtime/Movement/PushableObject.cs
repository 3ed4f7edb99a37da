/*
 * Holds the push that acts on a character and decides whether a new one may start. TryPush checks
 * the target, Push compares strengths and CalculateAndSetPush stores the result; a caller may
 * enter at any of the three and thereby skips the earlier checks. PushableObjectSystem turns the
 * stored push into displacements until its timer ends.
 */
namespace Cairnfall.Sim;

public partial struct PushableObject : IComponent, ICharacterLifecycle
{
    public EntityHandle owner;

    /// <summary>Subtracted from the momentum of every push.</summary>
    public Fixed weight;
    public PhysicQueryIndex overlapIndex;

    /// <summary>The displacement planned for this tick.</summary>
    public FixedVec3 calculatedMovement;
    public ActivePush activePush;

    public void TryPush(Frame frame, PushEffectData? push)
    {
        if (push is { } data)
            TryPush(frame, data.direction, data.momentum, data.time);
        else
            SimLog.LogError(frame, "Push effect data are null. Push can't be applied");
    }

    /// <summary>Jumping and armored characters and champions are not pushed.</summary>
    public void TryPush(Frame frame, FixedVec3 direction, Fixed momentum, Fixed time)
    {
        // A missing MovingObject rules the push out, a missing Armor or Npc does not. A
        // teleporting body is refused as well, since IsKinematic covers only walking and dashing.
        if (momentum <= 0 || time <= 0
            || !frame.TryGet<MovingObject>(owner, out var mover) || !mover.Value.IsKinematic
            || (frame.TryGet<Armor>(owner, out var armor) && armor.Value.armorValue > 0)
            || (frame.TryGet<Npc>(owner, out var npc) && npc.Value.isChampion))
            return;
        Push(frame, direction, momentum, time);
    }

    /// <summary>Only a stronger push replaces an active one.</summary>
    public void Push(Frame frame, FixedVec3 direction, Fixed momentum, Fixed time)
    {
        if (!activePush.active || momentum > activePush.pushVelocity)
            CalculateAndSetPush(frame, direction, momentum, time);
    }

    /// <summary>Sets the push without any check, replacing an active one. More weight gives less speed.</summary>
    public void CalculateAndSetPush(Frame frame, FixedVec3 direction, Fixed momentum, Fixed time)
    {
        // A query filed for an older push does not fit the new one. With the index cleared, the
        // body waits for the next planning before it moves.
        overlapIndex.Clear();
        // Normalized before it is flattened, so a slanted push loses horizontal speed: (3, 4, 0)
        // becomes (0.6, 0).
        activePush.pushDirection = direction.Normalized.XZ;
        activePush.active = true;
        // Against weight 3, momentum 10 gives speed 7, and momentum 2 gives 1, the lowest speed
        // set here.
        activePush.pushVelocity = Fixed.Max(momentum - weight, 1);
        activePush.timer.SetAndStartTimer(frame, time);
        frame.Signals.OnPush(owner, direction);
    }

    /// <summary>
    /// The owner has to survive, because TryPush finds the character's components through it.
    /// </summary>
    public void Reset() => this = new PushableObject { owner = owner, weight = weight };

    public void OnPermanentDeath(Frame frame, EntityHandle entity) => Reset();
    public void OnTemporaryDeath(Frame frame, EntityHandle entity) => Reset();
    public readonly void OnRespawn(Frame frame, EntityHandle entity) { }
}

public partial struct ActivePush
{
    public FrameBool active;
    public Timer timer;
    public FixedVec2 pushDirection;
    public Fixed pushVelocity;

    public void Clear() => this = default;
}
