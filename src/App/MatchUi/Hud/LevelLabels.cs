using Cairnfall.App.Match;
using Cairnfall.App.Shell;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

public abstract class LevelLabelView : HudElementView
{
    public required Label TextField { get; init; }

    public void SetLevel(int level) => TextField.Text = level.ToString();
}

public sealed class HeroLevelLabelView : LevelLabelView;

public sealed class NpcLevelLabelView : LevelLabelView
{
    private const float GrowthPerSecond = 10;

    /// <summary>Lets the badge grow to its full size or shrink away, by one frame's step.</summary>
    public void Emphasise(bool isShown)
    {
        var size = Object.LocalScale.X.Fade(isShown, GrowthPerSecond * Show.Clock.UnscaledDelta);
        if (size != Object.LocalScale.X)
            Object.LocalScale = new(size);
    }
}

/// <summary>Shows a character's level; hidden while the character is dead.</summary>
public abstract class LevelLabelMediator<T> : HudElementMediator<T> where T : LevelLabelView
{
    protected override void Initialize()
    {
        Listen<EventLivingObjectDied>(_ => Switch(false));
        Fill();
    }

    /// <summary>The kind of character, for log messages.</summary>
    protected abstract string Bearer { get; }

    /// <summary>Null for an entity without a level.</summary>
    protected abstract int? LevelOf(Frame frame);

    protected void Fill()
    {
        var frame = KelSimulation.Frame;
        if (frame is null)
            AppLog.LogError($"[{GetType().Name}] Frame is null. Cant read {Bearer} level.", LogTag.GameUI);
        view.SetLevel(frame is null ? 0 : LevelOf(frame) ?? 0);
    }

    protected void Switch(bool on) => view.Object.Active = on;
}

public sealed class HeroLevelLabelMediator : LevelLabelMediator<HeroLevelLabelView>
{
    protected override void Initialize()
    {
        base.Initialize();
        Listen<EventHeroRespawned>(_ => Switch(true));
    }

    protected override string Bearer => "hero";
    protected override int? LevelOf(Frame frame) => frame.TryGet<Hero>(EntityRef, out var hero) ? hero.Value.heroLevel : null;
}

/// <summary>A room's enemies share their level, so only champions and the local hero's target wear the badge.</summary>
public sealed class NpcLevelLabelMediator : LevelLabelMediator<NpcLevelLabelView>
{
    public override void OnUpdate()
        => view.Emphasise(view.EntityRefProxy.HasValue && KelSimulation.Frame is { } frame && (IsChampion(frame) || IsTarget(frame)));

    protected override void Initialize()
    {
        base.Initialize();
        Listen<EventEntityTakenFromPool>(BeginAnew);
        view.Object.LocalScale = default;
    }

    protected override string Bearer => "npc";
    protected override int? LevelOf(Frame frame) => frame.TryGet<Npc>(EntityRef, out var npc) ? npc.Value.npcLevel : null;

    private bool IsChampion(Frame frame) => frame.TryGet<Npc>(EntityRef, out var npc) && npc.Value.isChampion;

    private bool IsTarget(Frame frame) => GameplayAPI.LocalPlayerModel?.HeroEntityRef is { } own && frame.TryGet<Hero>(own, out var hero)
        && frame.TryGet<WeaponComponent>(hero.Value.weaponRef, out var weapon) && weapon.Value.autoAttackMemory.targetInMemory == EntityRef;

    private void BeginAnew(EventEntityTakenFromPool taken)
    {
        Switch(true);
        Fill();
    }
}
