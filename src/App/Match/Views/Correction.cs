using System.Numerics;

namespace Cairnfall.App.Match;

/// <summary>
/// What rollbacks have changed about an entity's place and turn, as far as its view has not yet made up for it. The view is drawn that
/// far from the entity, and closes the gap like a critically damped spring, so that its speed does not jump either.
/// </summary>
internal struct Correction()
{
    /// <summary>
    /// In units. While a player's input travels over the network, a dash or a leap covers less. An entity that is farther off was
    /// teleported, and its view jumps.
    /// </summary>
    private const float Longest = 9;

    /// <summary>Per second. Nine tenths of a gap are closed after a quarter of a second.</summary>
    private const float Stiffness = 16;

    /// <summary>In units. A smaller gap is closed, so that an entity at rest stands exactly.</summary>
    private const float Invisible = 0.002f;

    private Vector3 velocity;

    public Vector3 Offset { get; private set; }
    public Quaternion Turn { get; private set; } = Quaternion.Identity;

    /// <summary>The rollback has moved and turned the entity away from what was shown; the arguments lead back.</summary>
    public void Add(Vector3 offset, Quaternion turn)
    {
        Offset += offset;
        Turn = Quaternion.Normalize(Turn * turn);
        if (Offset.Length() > Longest)
            this = new();
    }

    public void Fade(float seconds)
    {
        if (Offset == default && Turn.IsIdentity)
            return;
        var left = MathF.Exp(-Stiffness * seconds);
        var drift = (velocity + Stiffness * Offset) * seconds;
        Offset = (Offset + drift) * left;
        velocity = (velocity - Stiffness * drift) * left;
        Turn = Quaternion.Slerp(Quaternion.Identity, Turn, left);
        if (Offset.Length() < Invisible && MathF.Abs(Turn.Y) < Invisible)
            this = new();
    }
}
