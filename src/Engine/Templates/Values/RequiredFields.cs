using System.Buffers.Binary;
using System.Collections.Concurrent;
using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Reflection.PortableExecutable;
using System.Runtime.CompilerServices;
using Brimvale.Engine.Injection;

namespace Brimvale.Engine.Templates;

/// <summary>
/// The fields that content has to fill: those marked <c>required</c>, and those that may not be null and that no code sets. To know these,
/// all the game's code is read once, which takes a tenth of a second.
/// </summary>
static class RequiredFields
{
    const BindingFlags Declared = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    const byte SetField = 0x7D;
    const byte TakeAddressOfField = 0x7C;

    static readonly Lazy<Dictionary<Module, CodeWriting>> Writing = new(() =>
        Vocabulary.GameAssemblies().AsParallel().Select(Read).ToDictionary(code => code.Module));
    static readonly ConcurrentDictionary<Type, FieldInfo[]> ByType = new();

    /// <summary>Fails for the first one that is missing among those given.</summary>
    public static void Check(Type type, IEnumerable<DataNode> given, DataNode place)
    {
        var required = Of(type);
        if (required.Length == 0) return;
        var filled = given.Select(node => Member.Find(type, node.Name)?.Writer).ToHashSet();
        if (Array.Find(required, field => !filled.Contains(field)) is { } missing)
            throw place.Error($"{type.ReadableName()} lacks the field '{NameOf(missing)}', a {missing.FieldType.ReadableName()}");
    }

    // The compiler keeps a property in a field called "<Size>k__BackingField".
    static string NameOf(FieldInfo field) => field.Name.Split('<', '>') is [_, var property, _] ? property : field.Name;

    static FieldInfo[] Of(Type type) => ByType.GetOrAdd(type, static type => type.BaseType is { } basis && type != typeof(Component)
        ? [.. Of(basis), .. type.GetFields(Declared).Where(IsRequired)]
        : []);

    static bool IsRequired(FieldInfo field) => field.IsDefined(typeof(RequiredMemberAttribute)) || IsLeftToContent(field);

    static bool IsLeftToContent(FieldInfo field) =>
        !field.FieldType.IsValueType && Writing.Value.TryGetValue(field.Module, out var code)
        && !code.Fields.Contains(field.MetadataToken) && !IsSetByName(field)
        && new NullabilityInfoContext().Create(field).ReadState == NullabilityState.NotNull;

    // So code refers to fields of generic classes and of other assemblies.
    static bool IsSetByName(FieldInfo field) => (field.DeclaringType!.IsGenericType || !field.IsPrivate)
        && Writing.Value.Values.Any(code => code.Names.Contains(field.Name));

    static CodeWriting Read(Assembly assembly)
    {
        using var file = new PEReader(File.OpenRead(assembly.Location));
        var tables = file.GetMetadataReader();
        var written = new HashSet<int>();
        foreach (var address in tables.MethodDefinitions.Select(method => tables.GetMethodDefinition(method).RelativeVirtualAddress))
        {
            if (address == 0) continue;
            // Other bytes can look like one of these operations, but not with a field's number after them.
            var code = file.GetMethodBody(address).GetILContent().AsSpan();
            for (; code.Length > sizeof(int); code = code[1..])
            {
                if (code[0] is SetField or TakeAddressOfField) written.Add(BinaryPrimitives.ReadInt32LittleEndian(code[1..]));
            }
        }
        var others = tables.MemberReferences.Where(reference => written.Contains(MetadataTokens.GetToken(reference)))
            .Select(reference => tables.GetString(tables.GetMemberReference(reference).Name));
        return new CodeWriting(assembly.ManifestModule, written, [.. others]);
    }

    /// <summary>The fields that an assembly's code sets: its own by their number, others by their name.</summary>
    sealed record CodeWriting(Module Module, HashSet<int> Fields, HashSet<string> Names);
}
