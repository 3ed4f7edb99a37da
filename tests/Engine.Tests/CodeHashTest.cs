/*
 * Runs the CodeHash generator on a few sources and checks when its output stays the same. Generate
 * hands the sources over as additional files, not as part of the compilation, and returns the one
 * generated file as text. Two such texts are compared, so anything in them that depended on
 * folder, order or layout would break the equal cases.
 */
using Cairnfall.Engine.Generators;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Text;

namespace Cairnfall.Engine.Tests;

public class CodeHashTest
{
    /// <summary>
    /// The line break in Words lies inside a verbatim string, where it is part of the value; the
    /// second case still expects "\r\n" there to count as the same.
    /// </summary>
    private const string Rule = "class A { int Damage() => 10; }", Words = "class B { string Text = @\"one\ntwo\"; }";

    [Theory]
    [InlineData(true, Words, Rule)]
    [InlineData(true, "/// A comment.\r\nclass A\r\n{\r\n    int Damage() => 10;\r\n}", "class B { string Text = @\"one\r\ntwo\"; }")]
    [InlineData(false, "class A { int Damage() => 11; }", Words)]
    [InlineData(false, Rule)]
    public void The_hash_follows_the_code_and_not_its_folder_order_layout_or_line_ends(bool isSame, params string[] sources)
        => Assert.Equal(isSame, Generate("/home/ada/", Rule, Words) == Generate(@"C:\Games\", sources));

    private static string Generate(string folder, params string[] sources)
    {
        // The file name comes from the position, so swapping two sources also swaps their names.
        var files = sources.Select((source, number) => new SourceFile($"{folder}{number}.cs", source));
        var driver = CSharpGeneratorDriver.Create([new CodeHash().AsSourceGenerator()], files)
            .RunGenerators(CSharpCompilation.Create("Game"), TestContext.Current.CancellationToken);
        return Assert.Single(driver.GetRunResult().GeneratedTrees).ToString();
    }

    private sealed class SourceFile(string path, string source) : AdditionalText
    {
        public override string Path => path;
        public override SourceText GetText(CancellationToken cancellationToken = default) => SourceText.From(source);
    }
}
