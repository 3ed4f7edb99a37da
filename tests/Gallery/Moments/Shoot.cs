using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.App.MatchUi;
using Cairnfall.App.Shell;
using Cairnfall.App.Startup;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.Gallery;

/// <summary>
/// Stages one of the Moments in a real match and photographs it. Only the frames around a picture are drawn. The staging writes
/// to the match from outside, which the match's guard reports on the terminal.
/// </summary>
internal sealed class Shoot(GalleryOptions options, Show show, DesktopWindow window)
{
    private const double Step = 1 / 60.0;

    /// <summary>In frames.</summary>
    private const int Patience = 30_000, DrawnToOpen = 12;

    private int taken;
    private Vector3 seen;

    public Frame Frame => KelSimulation.Frame!;
    public EntityHandle Hero => GameplayAPI.LocalPlayerModel!.HeroEntityRef!.Value;
    public ref FixedVec3 HeroPlace => ref Frame.Get<SimTransform>(Hero).Position;

    public void Play()
    {
        var (match, stage) = Moments.Find(options.Moment!);
        Directory.CreateDirectory(options.Film!);
        SimulationAssets.BeginLoading();
        SimulationAssets.FinishLoading();
        var start = StartOptions.Read(["--seed", "2", "--hero", "Hunter", .. match.Split(' ')]);
        AppScenes.Register(start with { Quality = options.Quality });
        SceneManagerHelper.Load(SceneName.GDPRScene, SceneLoadMode.Single);
        Until(() => GameplayAPI.LocalPlayerModel?.HeroEntityRef is not null);
        Frame.Get<LivingObject>(Hero).Initialize(Frame, 5000);
        Wait(6);
        Draw(DrawnToOpen);
        stage(this);
    }

    public void Wait(double seconds)
    {
        var end = Show.Clock.Unscaled + seconds;
        Until(() => Show.Clock.Unscaled >= end);
    }

    public void Until(Func<bool> condition)
    {
        show.Screen = null;
        for (var left = Patience; !condition(); left--)
        {
            if (left == 0)
                throw new TimeoutException($"The moment {options.Moment} does not come.");
            show.Frame(Step);
        }
    }

    /// <summary>Takes a picture at each of these times, in seconds from now.</summary>
    public void Snap(params double[] times)
    {
        var began = Show.Clock.Unscaled;
        foreach (var time in times)
        {
            // A model is sculpted when it is first drawn, and shows a frame or two later.
            Until(() => Show.Clock.Unscaled >= began + time - 3 * Step);
            Draw(2);
            window.SavePicture(Path.GetFullPath(Path.Combine(options.Film!, $"{options.Moment}-{++taken}.png")));
            Draw(1);
        }
    }

    /// <summary>Takes one picture in `every` frames, to show motion. Its name tells where on it the subject is, in pixels.</summary>
    public void Burst(string name, double seconds, EntityHandle subject, int every = 4)
    {
        for (var frame = 0; frame < seconds / Step; frame++)
        {
            // The frame before is drawn too, because a canvas needs it for its layout.
            show.Screen = frame % every == 0 || (frame + 1) % every == 0 ? window : null;
            if (frame % every == 0)
                window.SavePicture(Path.GetFullPath(Path.Combine(options.Film!, $"{name}-{frame:D3}@{OnPicture(subject)}.png")));
            show.Frame(Step);
        }
        show.Screen = null;
    }

    /// <summary>Where the entity's middle is or was last seen.</summary>
    private string OnPicture(EntityHandle entity)
    {
        if (Frame.Exists(entity))
            seen = GameplayAPI.MainCamera!.ToViewport(PlaceOf(entity).ToStage() + Vector3.UnitY);
        return $"{(int)(seen.X * options.Width)},{(int)((1 - seen.Y) * options.Height)}";
    }

    /// <summary>
    /// Events that are raised between two ticks reach no view, so this acts while a tick's events are delivered. The event is
    /// that of an empty emoji, whose bubble is removed.
    /// </summary>
    public static void ActInTick(Action act)
    {
        Show.Scenes.FindAll<EmojiPopUpView>().ToList().ForEach(bubble => bubble.Object.Destroy());
        var listener = new object();
        SimRunner.Events.Subscribe<EventEmojiSelected>(listener, _ =>
        {
            SimRunner.Events.Unsubscribe(listener);
            act();
        });
        KelSimulation.SendCommand(new ShowEmojiCommand());
    }

    public void Act(Action act)
    {
        var isDone = false;
        ActInTick(act + (() => isDone = true));
        Until(() => isDone);
    }

    /// <summary>Puts these bodies back in their places before every tick, until the next call.</summary>
    public void Hold(params (EntityHandle Body, FixedVec3 Place)[] held)
    {
        SimRunner.Callbacks.Unsubscribe(this);
        SimRunner.Callbacks.Subscribe<PollInput>(this, _ =>
        {
            foreach (var (body, place) in held)
                Frame.Get<SimTransform>(body).Position = place;
        });
    }

    /// <summary>Waits for an event of this entity. False when it does not come in time.</summary>
    public bool Comes<T>(EntityHandle entity, double seconds) where T : EventDispatchable
    {
        var (comes, end) = (false, Show.Clock.Unscaled + seconds);
        SimRunner.Events.Subscribe<T>(this, raised => comes |= raised.objectRef == entity);
        Until(() => comes || Show.Clock.Unscaled >= end);
        SimRunner.Events.Unsubscribe<T>(this);
        return comes;
    }

    /// <summary>Creates a thing at an offset from the hero and arms it as a map would.</summary>
    public EntityHandle Put(string template, int x, int z)
    {
        var thing = Frame.Create(AssetId.Of(template));
        Frame.Get<SimTransform>(thing).Position = HeroPlace + new FixedVec3(x, 0, z);
        new AllEnviroMechanicsSystem().OnInit(Frame);
        return thing;
    }

    public EntityHandle Meet(NpcId kind, int x, int z, bool isAwake = false) => NpcFactory.CreateNpc(
        Frame, kind, false, HeroPlace + new FixedVec3(x, 0, z), FixedQuat.FromYaw(180),
        new AggroData { isAggressive = isAwake, aggroTriggerId = -1 }, forcedLevel: 1);

    public void Hit(EntityHandle victim, Fixed damage)
        => Act(() => new Attack(Hero, damage, DamageType.Inevitable | DamageType.Weapon).AddSingleTarget(victim).Perform(Frame));

    /// <summary>The living entity of this kind that is nearest to the hero.</summary>
    public EntityHandle Nearest<T>() where T : unmanaged, IComponent
    {
        var all = new List<EntityHandle>();
        foreach (var found in Frame.FilterAlive<T>())
            all.Add(found.Entity);
        return all.MinBy(entity => FixedVec3.Distance(PlaceOf(entity), HeroPlace));
    }

    public FixedVec3 PlaceOf(EntityHandle entity) => Frame.Get<SimTransform>(entity).Position;

    private void Draw(int frames)
    {
        show.Screen = window;
        for (var i = 0; i < frames; i++)
            show.Frame(Step);
    }
}
