using System.Collections.Concurrent;
using System.Reflection;
using System.Reflection.Emit;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Reflection.PortableExecutable;
using Brimvale.Engine.Injection;

namespace Brimvale.Engine.Templates;

/// <summary>
/// The fields that content has to fill: those that may not be null and that no code sets. To know them, all the game's code is read once,
/// which takes a tenth of a second.
/// </summary>
static class RequiredFields
{
    const BindingFlags Declared = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    const int LongOperation = 0xFE;

    static readonly OperandType[] Operands = new OperandType[0x200];
    static readonly Lazy<Dictionary<Module, CodeWriting>> Writing = new(() =>
        Vocabulary.GameAssemblies().AsParallel().Select(Read).ToDictionary(code => code.Module));
    static readonly ConcurrentDictionary<Type, FieldInfo[]> ByType = new();

    static RequiredFields()
    {
        foreach (var operation in typeof(OpCodes).GetFields().Select(field => (OpCode)field.GetValue(null)!))
            Operands[operation.Size == 1 ? operation.Value : 0x100 | (operation.Value & 0xFF)] = operation.OperandType;
    }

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

    static bool IsRequired(FieldInfo field) =>
        !field.FieldType.IsValueType && Writing.Value.TryGetValue(field.Module, out var code)
        && !code.Fields.Contains(field.MetadataToken) && !IsSetByName(field)
        && new NullabilityInfoContext().Create(field).ReadState == NullabilityState.NotNull;

    // So code refers to fields of generic classes and of other assemblies.
    static bool IsSetByName(FieldInfo field) => (field.DeclaringType!.IsGenericType || !field.IsPrivate)
        && Writing.Value.Values.Any(code => code.Names.Contains(field.Name));

    static CodeWriting Read(Assembly assembly)
    {
        var writing = new CodeWriting(assembly.ManifestModule, [], []);
        using var file = new PEReader(File.OpenRead(assembly.Location));
        var tables = file.GetMetadataReader();
        foreach (var address in tables.MethodDefinitions.Select(method => tables.GetMethodDefinition(method).RelativeVirtualAddress))
        {
            if (address != 0) Read(file.GetMethodBody(address).GetILReader(), tables, writing);
        }
        return writing;
    }

    static void Read(BlobReader code, MetadataReader tables, CodeWriting writing)
    {
        while (code.RemainingBytes > 0)
        {
            int operation = code.ReadByte();
            if (operation == LongOperation) operation = 0x100 | code.ReadByte();
            var operand = Operands[operation];
            if (operand == OperandType.InlineField)
            {
                var field = code.ReadInt32();
                if (operation != OpCodes.Stfld.Value && operation != OpCodes.Ldflda.Value) continue;
                if (MetadataTokens.EntityHandle(field) is { Kind: HandleKind.MemberReference } reference)
                    writing.Names.Add(tables.GetString(tables.GetMemberReference((MemberReferenceHandle)reference).Name));
                else writing.Fields.Add(field);
                continue;
            }
            var size = operand switch
            {
                OperandType.InlineNone => 0,
                OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
                OperandType.InlineVar => 2,
                OperandType.InlineI8 or OperandType.InlineR => 8,
                OperandType.InlineSwitch => 4 * code.ReadInt32(),
                _ => 4,
            };
            code.Offset += size;
        }
    }

    /// <summary>The fields that an assembly's code sets: its own by their number, others by their name.</summary>
    sealed record CodeWriting(Module Module, HashSet<int> Fields, HashSet<string> Names);
}
