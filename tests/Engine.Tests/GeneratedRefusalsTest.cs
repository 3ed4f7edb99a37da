/*
 * Runs the DeclarationRules analyzer on small declarations and compares its messages with expected
 * fragments. Each case is source text that Check compiles in memory against the engine assembly.
 * The messages come back sorted, so a case must list its fragments in that same order.
 */
using System.Collections.Immutable;
using Cairnfall.Engine.Generators;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Cairnfall.Engine.Tests;

public class GeneratedRefusalsTest
{
    /// <summary>
    /// Cases without fragments must pass without any message. Padding is counted between fields and
    /// at the end of a struct: a long and an int take 12 bytes, rounded up to 16, so B.d has 4. The
    /// rules also look into nested structs, the element types of list pointers and the fields of
    /// events.
    /// </summary>
    [Theory]
    [InlineData("struct A : IComponent { public Fixed a; public int b; public SimRandom c; "
        + "public AssetId<ConfigAsset> d; public FrameListPtr<int> e; }")]
    [InlineData("struct A : IComponent { }")]
    [InlineData("struct A : IComponent { public byte small; public int big; }", "A.small has 3 bytes of padding")]
    [InlineData("struct A : IComponent { public int a; public B b; } struct B { public long c; public int d; }", "A.a has 4", "B.d has 4")]
    [InlineData("struct A : IComponent { public int a; public SlotSet b; }", "A.a has 4 bytes of padding")]
    [InlineData("struct A : IComponent { public FrameListPtr<B> a; } struct B { public int c; public short d; }",
        "B.d has 2 bytes of padding")]
    [InlineData("struct A : ISingletonComponent { public string name; public float speed; }",
        "A.name is managed", "A.speed is a floating-point")]
    [InlineData("[EventId(1)] class EventA : SimEvent { public B b; } struct B { public int c; public byte d; }",
        "B.d has 3 bytes of padding")]
    [InlineData("interface ISignalA : ISignal { void A(Frame frame); void B(Frame frame); }", "ISignalA must declare one operation")]
    [InlineData("interface ISignalA : ISignal { void A(int number); }", "ISignalA must declare one operation")]
    public async Task What_a_frame_cannot_hold_does_not_compile(string declaration, params string[] faults)
    {
        var found = await Check(declaration);

        // Zip stops at the shorter sequence, so without this check a surplus or missing message
        // would go unnoticed.
        Assert.Equal(faults.Length, found.Length);
        Assert.All(faults.Zip(found), pair => Assert.Contains(pair.First, pair.Second));
    }

    private static async Task<string[]> Check(string declaration)
    {
        var platform = ((string)AppContext.GetData("TRUSTED_PLATFORM_ASSEMBLIES")!).Split(Path.PathSeparator);
        // System.Runtime only forwards to the types in System.Private.CoreLib, so both are needed
        // beside the engine.
        var references = platform.Where(path =>
            Path.GetFileName(path) is "System.Runtime.dll" or "System.Private.CoreLib.dll" or "Cairnfall.Engine.dll");
        var compilation = CSharpCompilation.Create(
            "Declared",
            [CSharpSyntaxTree.ParseText("using Cairnfall.Engine; " + declaration,
                cancellationToken: TestContext.Current.CancellationToken)],
            references.Select(path => MetadataReference.CreateFromFile(path)),
            new CSharpCompilationOptions(OutputKind.DynamicallyLinkedLibrary));
        var rules = compilation.WithAnalyzers(ImmutableArray.Create<DiagnosticAnalyzer>(new DeclarationRules()));
        // Returns what the analyzer reports and leaves compiler errors out, so the counts cover
        // the rules alone.
        var found = await rules.GetAnalyzerDiagnosticsAsync(TestContext.Current.CancellationToken);
        // Ordinal order makes the result independent of culture and of the order in which the
        // analyzer reports.
        return [.. found.Select(fault => fault.GetMessage()).Order(StringComparer.Ordinal)];
    }
}
