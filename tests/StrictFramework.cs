using System.Reflection;
using Xunit.Sdk;
using Xunit.v3;

[assembly: TestFramework(typeof(Cairnfall.Tests.StrictFramework))]

namespace Cairnfall.Tests;

/// <summary>
/// Runs tests as the library does, but fails a run whose filter matches no test. Without this, such a run passes when the test project is
/// started directly, as ./check does, in place of through `dotnet test`.
/// </summary>
internal sealed class StrictFramework : XunitTestFramework
{
    protected override ITestFrameworkExecutor CreateExecutor(Assembly assembly) => new Executor(new XunitTestAssembly(assembly));

    private sealed class Executor(IXunitTestAssembly assembly) : XunitTestFrameworkExecutor(assembly)
    {
        public override ValueTask RunTestCases(IReadOnlyCollection<IXunitTestCase> cases, IMessageSink sink,
            ITestFrameworkExecutionOptions options, CancellationToken cancellation)
        {
            if (cases.Count == 0)
                sink.OnMessage(ErrorMessage.FromException(new TestPipelineException("No test matches the filter.")));
            return base.RunTestCases(cases, sink, options, cancellation);
        }
    }
}
