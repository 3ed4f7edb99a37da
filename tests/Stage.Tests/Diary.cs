namespace Cairnfall.Stage.Tests;

/// <summary>Records its life cycle callbacks.</summary>
internal sealed class Diary(List<string> pages, string name) : Behaviour
{
    protected override void OnWake() => pages.Add($"{name} wakes");
    protected override void OnEnabled() => pages.Add($"{name} on");
    protected override void OnStart() => pages.Add($"{name} starts");
    protected override void OnUpdate() => pages.Add($"{name} updates");
    protected override void OnLateUpdate() => pages.Add($"{name} updates late");
    protected override void OnDisabled() => pages.Add($"{name} off");
    protected override void OnDestroyed() => pages.Add($"{name} destroyed");
}
