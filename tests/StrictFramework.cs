using System.Reflection;
using Xunit.Sdk;
using Xunit.v3;

[assembly: TestFramework(typeof(Cairnfall.Tests.StrictFramework))]

namespace Cairnfall.Tests;

/// The library's own way to run tests, except that a filter without a match fails. A test project that is started by itself would pass.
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
