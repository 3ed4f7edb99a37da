namespace Cairnfall.Engine;

public sealed partial class Frame
{
    /// <summary>The entities that teleported in this tick. Not part of the state: only views read it.</summary>
    private SlotSet jumped;

    /// <summary>While true, only systems with RunsInPause are enabled.</summary>
    public bool IsPaused => Engine.IsPaused;

    /// <summary>The player's record; null until it has arrived.</summary>
    public T? GetPlayerData<T>(PlayerSlot player) where T : PlayerRecord => Match.Mail.FindRecord(Number, player) as T;

    /// <summary>The record as it was in an earlier tick.</summary>
    public T? GetPlayerData<T>(PlayerSlot player, int tick) where T : PlayerRecord => Match.Mail.FindRecord(tick, player) as T;

    /// <summary>The player's command in this tick; null in most ticks.</summary>
    public PlayerCommand? GetPlayerCommand(int player) => Match.Mail.FindCommand(Number, new PlayerSlot(player));

    /// <summary>Marks a teleport, so that views do not interpolate the entity's move in this tick.</summary>
    public void MarkJump(EntityHandle entity) => jumped.Add(entity.Index);

    internal bool HasJumped(EntityHandle entity) => jumped.Has(entity.Index);

    /// <summary>One tick: the players who have left or joined, then every enabled system in order, then pause or resume.</summary>
    internal void Tick(in PlayerInputs words)
    {
        Advance();
        jumped = default;
        Engine.Input = words;
        for (var player = 0; player < Input.MAX_COUNT; player++)
        {
            if (Match.Mail.FindDeparture(Number, new PlayerSlot(player)) is not Audience.None and var audience)
                SeeOff(new PlayerSlot(player), audience);
            if (Match.Mail.HasRecord(Number, new PlayerSlot(player)))
                Welcome(new PlayerSlot(player));
        }
        foreach (var system in Answering<TickSystem>())
            Update(system);
        SwitchPause();
    }

    private void Welcome(PlayerSlot player)
    {
        try
        {
            foreach (var system in Answering<IPlayerDataSet>())
                system.OnPlayerDataSet(this, player);
        }
        catch (Exception error) when (CanGoOnAfter(error))
        {
            Log.Error($"The arrival of {player} failed in tick {Number}: {error}");
        }
    }

    private void SeeOff(PlayerSlot player, Audience audience)
    {
        try
        {
            foreach (var system in Answering<IPlayerLeft>())
            {
                if (audience == Audience.AllSystems || system is SimSystem { RunsInPause: false })
                    system.OnPlayerLeft(this, player);
            }
        }
        catch (Exception error) when (CanGoOnAfter(error))
        {
            Log.Error($"The departure of {player} failed in tick {Number}: {error}");
        }
    }

    private void Update(TickSystem system)
    {
        try
        {
            system.Update(this);
        }
        catch (Exception error) when (CanGoOnAfter(error))
        {
            Log.Error($"{system.GetType().Name} failed in tick {Number}: {error}");
        }
    }

    private bool CanGoOnAfter(Exception error) => !Match.IsStrict && error is not FrameFullException;

    /// <summary>A resume also enables systems that were disabled before the pause.</summary>
    private void SwitchPause()
    {
        if (Engine.PauseWish == PauseWish.None)
            return;
        Engine.IsPaused = Engine.PauseWish == PauseWish.Pause;
        Engine.PauseWish = PauseWish.None;
        for (var i = 0; i < Match.Systems.Count; i++)
        {
            if (Match.Systems[i].RunsInPause)
                continue;
            if (Engine.IsPaused)
                Engine.EnabledSystems.Clear(i);
            else
                Engine.EnabledSystems.Set(i);
        }
    }
}
