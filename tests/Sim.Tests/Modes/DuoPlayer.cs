namespace Cairnfall.Sim.Tests.Modes;

/// <summary>One machine of a Duo. Its hero is steered from the predicted frame, and takes the first perk of each offer.</summary>
internal sealed class DuoPlayer
{
    private readonly Walker walker = new();

    public DuoPlayer(SimGame game)
    {
        Game = game;
        game.Callbacks.Subscribe<PollInput>(this, Answer);
        game.Callbacks.Subscribe<ChecksumError>(this, error => Assert.Fail($"The machines differ in tick {error.Tick}"));
        game.Events.Subscribe<EventDynamicMapReloaded>(this, _ => walker.Forget());
        game.Events.Subscribe<EventPerkRandomizerTriggered>(this, Pick);
    }

    public SimGame Game { get; }
    public PlayerSlot Slot => Game.LocalPlayers[0];
    public EntityHandle Hero => RealPlayer.FindHero(Game.VerifiedFrame, Slot);
    public FixedVec3 Position => Game.VerifiedFrame.TryGet<SimTransform>(Hero, out var hero) ? hero.Value.Position : default;

    /// <summary>An idle player gives no input and picks no perk.</summary>
    public bool IsIdle { get; set; }

    public bool Picks { get; set; } = true;

    /// <summary>Changes the input word of a tick.</summary>
    public Func<uint, int, uint> Override { get; set; } = (word, _) => word;

    public void Join(HeroId hero) => Game.SendPlayerData(Slot, new RuntimePlayer { heroSetup = Duo.SetupOf(hero) });
    public void Send(PlayerCommand command) => Game.SendCommand(Slot, command);

    private void Answer(PollInput poll)
    {
        var frame = Game.PredictedFrame;
        var input = IsIdle ? default : walker.Decide(frame, RealPlayer.FindHero(frame, Slot));
        poll.SetInput(new Input { byteData = Override(InputSerializer.Serialize(input), poll.Tick) });
    }

    private void Pick(EventPerkRandomizerTriggered offer)
    {
        if (Picks && !IsIdle && offer.objectRef == Hero)
            Send(new ActivatePerkCommand { perkId = offer.GetParameters(Game.PredictedFrame).FirstOrDefault() });
    }
}
