using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.Shelf;

// The joysticks report through their own events, so nothing binds or adds these two.

public sealed class JexJoysticCancelShowedSignal : KelSignal;

public sealed class JexJoysticPressedSignal : Behaviour;
