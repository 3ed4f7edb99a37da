using Cairnfall.Shelf;

namespace Cairnfall.Sim.Tests.Modes;

/// <summary>A match played by a Walker, which takes the first perk of each offer.</summary>
internal sealed class Playthrough : ScriptedMatch
{
    private static readonly DefinedMapConfig Map = GameFolder.Assets.Find<DefinedMapConfig>("maps/first-fight")!;

    private readonly RuntimeConfig config;
    private readonly Walker walker = new();

    /// <summary>On the map of the first fight, with a hero that cannot be hurt.</summary>
    public Playthrough(HeroId hero) : this(hero, new RuntimeConfig
    {
        Seed = 7, GameStage = 1, CurrentGameMode = Map.gameMode, proceduralMap = Map.ToProceduralMap(GameFolder.Assets),
    }) => Do(frame => frame.Get<AllModifiersComponent>(Hero).ActivateModifier(frame, ModifierType.Immune, 0));

    public Playthrough(HeroId hero, RuntimeConfig config, params HeroItemEffect[] equipment)
    {
        this.config = config;
        var player = new PlayerSlot(0);
        Begin(config, GameFolder.Assets);
        Game.Callbacks.Subscribe<PollInput>(this, poll =>
            poll.SetInput(new Input { byteData = InputSerializer.Serialize(Override(walker.Decide(Frame, Hero))) }));
        Game.Events.Subscribe<EventPerkRandomizerTriggered>(this, offer =>
            Game.SendCommand(player, new ActivatePerkCommand { perkId = offer.GetParameters(Frame).FirstOrDefault() }));
        Game.Events.Subscribe<EventDynamicMapReloaded>(this, _ => walker.Forget());
        Game.SendPlayerData(player, new RuntimePlayer
        {
            heroSetup = new() { heroId = hero, heroLevel = 1, dashConfigRef = new(AssetId.Of("dash/roll")), heroItemEffects = equipment },
        });
    }

    /// <summary>Changes the input that the script has chosen for a tick.</summary>
    public Func<InputData, InputData> Override { get; set; } = input => input;

    protected override SimSystem[] Rules => Counted(SystemSetup.CreateSystems(config));

    public EntityHandle Hero
    {
        get
        {
            foreach (var hero in Frame.Each<Hero>())
                return hero.Entity;
            return EntityHandle.None;
        }
    }
}
