using System.Collections.Concurrent;
using System.Reflection;

namespace Brimvale.Engine.Templates;

/// <summary>The classes, converters and object attributes that content files may name: those of all the game's assemblies.</summary>
static class Vocabulary
{
    const string AssemblyPrefix = "Brimvale.", AssemblyPattern = "Brimvale*.dll";

    static readonly AssemblyTables[] Tables = [.. GameAssemblies().Select(assembly => new AssemblyTables(assembly))];
    static readonly ILookup<string, ClassEntry> Entries = Tables.SelectMany(tables => tables.Classes).ToLookup(entry => entry.Name);
    static readonly ConcurrentDictionary<string, Type[]> ByName = new();
    static readonly Lazy<Type[]> Types = new(() => [.. Tables.SelectMany(tables => tables.Classes).Select(entry => entry.Load())]);
    static readonly Lazy<Type[]> Components =
        new(() => [.. Types.Value.Where(type => !type.IsAbstract && type.IsAssignableTo(typeof(Component)))]);

    static readonly MethodInfo[] Converters = [.. MarkedWith<TextConverterAttribute>().Cast<MethodInfo>()];

    static readonly Dictionary<string, MethodInfo> ObjectAttributes = MarkedWith<ObjectAttributeAttribute>()
        .ToDictionary(method => method.GetCustomAttribute<ObjectAttributeAttribute>()!.Word, method => (MethodInfo)method);

    static readonly Dictionary<string, Type> ByElementWord = MarkedWith<ElementAttribute>().Cast<Type>()
        .Where(type => type.IsAssignableTo(typeof(Component)) && ElementWord(type) != null)
        .ToDictionary(type => ElementWord(type)!);

    public static IEnumerable<string> ObjectAttributeWords => ObjectAttributes.Keys;

    public static MethodInfo? ObjectAttribute(string word) => ObjectAttributes.GetValueOrDefault(word);

    public static MethodInfo? Converter(Type type) => Array.Find(Converters, method => method.ReturnType == type);

    /// <summary>
    /// The class that a word (a class name, or as much of the full name as makes it unique) stands for among those of a kind.
    /// </summary>
    public static Type? FindClass(string word, Type kind, DataNode place)
    {
        if (ByElementWord.TryGetValue(word, out var element) && element.IsAssignableTo(kind)) return element;
        var found = ByName
            .GetOrAdd(word[(word.LastIndexOf('.') + 1)..], name => [.. Entries[name].Select(entry => entry.Load()).Where(IsUsable)])
            .Where(type => type.IsAssignableTo(kind)
                && $".{type.FullName!.Replace('+', '.')}".EndsWith($".{word}", StringComparison.Ordinal))
            .ToList();
        if (found.Count > 1)
        {
            throw place.Error($"'{word}' may be {string.Join(" or ", found.Select(type => type.FullName))}; write the full name");
        }
        return found.FirstOrDefault();
    }

    public static Type Class(string word, Type kind, DataNode place) =>
        FindClass(word, kind, place) ?? throw place.Error($"unknown type '{word}'{Spelling.Hint(word, ClassNames(kind))}");

    /// <summary>The components of a kind. Screens ask for theirs as they open, so no other classes are looked at.</summary>
    public static IEnumerable<Type> ComponentClasses(Type kind) => Components.Value.Where(type => type.IsAssignableTo(kind));

    public static IEnumerable<string> ClassNames(Type kind) =>
        Types.Value.Where(type => type.IsAssignableTo(kind)).Select(type => type.Name);

    static string? ElementWord(Type type) => type.GetCustomAttribute<ElementAttribute>(inherit: false)?.Word;

    static bool IsUsable(Type type) => !type.IsAbstract || type.IsAssignableTo(typeof(Component));

    static IEnumerable<MemberInfo> MarkedWith<T>() where T : Attribute => Tables.SelectMany(tables => tables.MarkedWith<T>());

    // Features are often named only by content files, so the compiler keeps no reference to them: they are found beside the program.
    // A published game has all compiled code in one more file there, which is no assembly. A dot before the star finds nothing under Wine.
    public static IEnumerable<Assembly> GameAssemblies()
    {
        var engine = typeof(Vocabulary).Assembly;
        return Directory.EnumerateFiles(AppContext.BaseDirectory, AssemblyPattern)
            .Where(path => !path.EndsWith(".r2r.dll", StringComparison.Ordinal))
            .Select(path => Assembly.Load(Path.GetFileNameWithoutExtension(path)))
            .Concat(AppDomain.CurrentDomain.GetAssemblies().Where(a => a.FullName!.StartsWith(AssemblyPrefix, StringComparison.Ordinal)))
            .Where(assembly => assembly == engine || assembly.GetReferencedAssemblies().Any(name => name.Name == engine.GetName().Name))
            .Distinct();
    }
}
