/*
 * Compiles the C# samples in the guides and lists each error with the guide and line it comes
 * from. SamplesOf cuts the samples out of the Markdown, and Complete wraps those that aren't whole
 * types in a class derived from the guide's surroundings. Imports then puts using directives in
 * front, found from the names that a sample mentions. Everything goes into one compilation
 * together with the Helpers, and Describe turns its errors into readable lines. Nothing is emitted
 * or run.
 */
using System.Collections;
using System.Text.RegularExpressions;
using Brimvale.Engine;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Brimvale.Desktop.Tests.Guides;

/// <summary>
/// The C# samples of the guides compile. A sample may be whole types, members of a class, or lines of a method. It sees every namespace
/// that an editor would import for it, and what <c>Surroundings.cs</c> declares for its guide.
/// </summary>
public sealed class GuideSampleTests
{
    const string Surroundings = "Surroundings";

    /// <summary>
    /// The parent of the content folder; both docs and tests are looked up below it.
    /// </summary>
    static readonly string Root = Path.GetDirectoryName(ContentFolder.Locate().Root)!;

    /// <summary>Code that samples use and that this project can't refer to.</summary>
    static readonly List<string> Helpers =
    [
        .. new[]
        {
            $"Desktop.Tests/Guides/{Surroundings}.cs", "Battle.Tests/Cards/CardTable.cs", "Outside.Tests/Analytics/PlayLogReading.cs",
            "Screens.Tests/Screenshots.cs", "Screens.Tests/Tours/Tour.cs",
        }.Select(file => File.ReadAllText(Path.Combine(Root, "tests", file))),
    ];

    [Fact]
    public void EverySampleCompiles()
    {
        var samples = Directory.GetFiles(Path.Combine(Root, "docs"), "*.md").SelectMany(SamplesOf).ToList();
        // Keeps the test from passing on nothing, should the search for samples stop matching.
        Assert.True(samples.Count > 40);

        // The runtime's own list of the assemblies available to this process, joined by the
        // platform's path separator.
        var assemblies = AppContext.GetData("TRUSTED_PLATFORM_ASSEMBLIES")!.ToString()!.Split(Path.PathSeparator)
            .Where(path => Path.GetFileNameWithoutExtension(path) != typeof(GuideSampleTests).Assembly.GetName().Name);
        var empty = CSharpCompilation.Create("Brimvale.Samples", [], assemblies.Select(path => MetadataReference.CreateFromFile(path)),
            new CSharpCompilationOptions(OutputKind.DynamicallyLinkedLibrary));
        // Includes the Helpers so that their namespaces can be imported too. Compilations are
        // immutable, so empty stays without code and the samples can be added to it afterwards.
        var imports = new Imports(empty.AddSyntaxTrees(Helpers.Select(code => CSharpSyntaxTree.ParseText(code))));
        // The imports go on the same line as the start of the code, so they don't shift its line
        // numbers, and before its namespace, where using directives must stand.
        var problems = empty.AddSyntaxTrees(samples.Concat(Helpers).Select(code => CSharpSyntaxTree.ParseText(imports.Of(code) + code)))
            .GetDiagnostics().Where(problem => problem.Severity == DiagnosticSeverity.Error).Select(Describe).Order().ToList();

        Assert.True(problems.Count == 0, string.Join('\n', problems.Prepend("These samples don't compile:")));
    }

    static string Describe(Diagnostic problem)
    {
        // The mapped span follows the #line directives back to the guide. Its lines count from 0,
        // hence the added 1.
        var place = problem.Location.GetMappedLineSpan();
        return $"{place.Path}({place.StartLinePosition.Line + 1}): {problem.GetMessage()}";
    }

    static IEnumerable<string> SamplesOf(string guide)
    {
        var text = File.ReadAllText(guide);
        var words = Path.GetFileNameWithoutExtension(guide).Split('-');
        // Turns battle-kits.md into BattleKits, for which Surroundings.cs declares
        // BattleKitsSurroundings.
        var name = string.Concat(words.Select(word => char.ToUpperInvariant(word[0]) + word[1..]));
        // Relies on Surroundings.cs being the first of the Helpers. The leading space stops a name
        // from matching the tail of a longer one.
        var surroundings = Helpers[0].Contains($" {name}{Surroundings}") ? name + Surroundings : Surroundings;
        return Regex.Matches(text, "(?<=^```csharp\n).*?(?=^```)", RegexOptions.Multiline | RegexOptions.Singleline).Select(sample =>
        {
            // Nine line breaks before a sample put its first line at 10. The number also goes into
            // the namespace, which keeps samples of one guide apart.
            var line = text.AsSpan(0, sample.Index).Count('\n') + 1;
            // A directive needs a line to itself, so the text starts with a break, even when
            // Complete puts a class header before it.
            var code = $"\n#line {line} \"docs/{Path.GetFileName(guide)}\"\n{sample.Value}\n#line default\n";
            return $"namespace Brimvale.Samples.{name}{line};\n{Complete(code, surroundings)}";
        });
    }

    static string Complete(string code, string surroundings)
    {
        var file = CSharpSyntaxTree.ParseText(code).GetCompilationUnitRoot();
        // Whole types are left as they are. All also holds for a sample without members, such as
        // one with just comments.
        if (file.Members.All(member => member is BaseTypeDeclarationSyntax)) return code;

        var members = $"abstract class Sample : {surroundings} {{ {code} }}";
        // Parsing checks grammar and not names, so an unknown type doesn't matter here. Statements
        // such as a call fail as class members and go on to be wrapped in a method.
        if (!CSharpSyntaxTree.ParseText(members).GetDiagnostics().Any()) return members;
        var result = code.Contains("yield return") ? nameof(IEnumerator) : "void";
        return $"abstract class Sample : {surroundings} {{ {result} Run() {{ {code} }} }}";
    }

    /// <summary>Finds the namespaces of the game's types and extension methods that some code names.</summary>
    sealed class Imports
    {
        static readonly string[] Usual =
        [
            "System", "System.Collections", "System.Collections.Generic", "System.IO", "System.Linq", "System.Numerics",
            "System.Threading.Tasks", "Xunit", "static Brimvale.Common.MetaStats.StatVocabulary",
        ];

        readonly ILookup<string, string> _namespaces;

        /// <summary>
        /// Maps each type name and extension method name to the namespaces that declare it, leaving
        /// out types that the samples' assembly can't access.
        /// </summary>
        public Imports(Compilation compilation) => _namespaces = compilation.GlobalNamespace.GetNamespaceMembers()
            .Where(space => space.Name is "Brimvale" or "BackendHttp" or "Zarnok").SelectMany(TypesIn)
            .Where(type => compilation.IsSymbolAccessibleWithin(type, compilation.Assembly))
            .SelectMany(type => NamesOf(type).Select(name => (name, Namespace: type.ContainingNamespace.ToDisplayString())))
            .ToLookup(entry => entry.name, entry => entry.Namespace);

        /// <summary>
        /// Looks up every token by its text; one that isn't a known name yields nothing, so
        /// keywords and punctuation need no filter.
        /// </summary>
        public string Of(string code) => string.Concat(CSharpSyntaxTree.ParseText(code).GetRoot().DescendantTokens()
            .SelectMany(word => _namespaces[word.ValueText]).Concat(Usual).Distinct().Select(space => $"using {space}; "));

        static IEnumerable<INamedTypeSymbol> TypesIn(INamespaceSymbol space) =>
            space.GetTypeMembers().Concat(space.GetNamespaceMembers().SelectMany(TypesIn));

        /// <summary>
        /// An attribute is listed with and without its suffix, because code usually writes the
        /// short form.
        /// </summary>
        static IEnumerable<string> NamesOf(INamedTypeSymbol type) =>
            type.GetMembers().OfType<IMethodSymbol>().Where(method => method.IsExtensionMethod).Select(method => method.Name)
                .Append(type.Name).Append(Regex.Replace(type.Name, "Attribute$", ""));
    }
}
