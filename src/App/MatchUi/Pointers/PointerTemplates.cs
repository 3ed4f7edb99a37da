using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

public static class PointerTemplates
{
    public static readonly Template
        Area = Of<AreaSkillPointer>(),
        Aura = Of<AuraSkillPointer>(),
        Cone = Of<ConeSkillPointer>(),
        Lane = Of<DirectionSkillPointer>();

    private static Template Of<T>() where T : BaseSkillPointer, new() => new(typeof(T).Name, root => root.Add<T>());
}
