namespace Cairnfall.Sim;

/// <summary>A marker on the map that shows heroes the way.</summary>
public partial struct GuidanceEnviro : IComponent
{
    public FixedVec2 entranceDirection;
}

/// <summary>Tells the views when a hero has crossed a row of torches in its direction.</summary>
internal sealed class GuidanceEnviroSystem : BaseEnviroMechanicSystem<GuidanceEnviro>, IHeroTriggeredEnviroMechanicExit
{
    public void HeroTriggeredEnviroMechanicExit(Frame frame, EntityHandle heroRef, EntityHandle enviroMechanicRef)
    {
        if (frame.TryGet<GuidanceEnviro>(enviroMechanicRef, out var guidance)
            && GateSystem.VerifyGatePassDirection(frame, heroRef, enviroMechanicRef, guidance.Value.entranceDirection, isExit: true))
            frame.Events.GuidanceEnviroTriggered(enviroMechanicRef, heroRef);
    }
}
