using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;

namespace Brimvale.Engine.Templates;

/// <summary>An assembly's own tables. To load all classes of the game instead takes the runtime a fifth of a second.</summary>
sealed class AssemblyTables
{
    readonly Module _module;
    readonly MetadataReader _reader;

    public unsafe AssemblyTables(Assembly assembly)
    {
        _module = assembly.ManifestModule;
        if (!assembly.TryGetRawMetadata(out var tables, out var length)) throw new BadImageFormatException(assembly.FullName);
        _reader = new MetadataReader(tables, length);
    }

    /// <summary>All but those that the compiler has made.</summary>
    public IEnumerable<ClassEntry> Classes => _reader.TypeDefinitions
        .Select(type => new ClassEntry(_module, MetadataTokens.GetToken(type), _reader.GetString(_reader.GetTypeDefinition(type).Name)))
        .Where(entry => entry.Name[0] != '<');

    /// <summary>The classes and members that carry an attribute.</summary>
    public IEnumerable<MemberInfo> MarkedWith<T>() where T : Attribute
    {
        var isWanted = new Dictionary<EntityHandle, bool>();
        foreach (var handle in _reader.CustomAttributes)
        {
            var attribute = _reader.GetCustomAttribute(handle);
            if (!isWanted.TryGetValue(attribute.Constructor, out var wanted))
                isWanted[attribute.Constructor] = wanted = _reader.StringComparer.Equals(ClassOf(attribute.Constructor), typeof(T).Name);
            if (wanted) yield return _module.ResolveMember(MetadataTokens.GetToken(attribute.Parent))!;
        }
    }

    StringHandle ClassOf(EntityHandle constructor)
    {
        if (constructor.Kind == HandleKind.MethodDefinition)
            return _reader.GetTypeDefinition(_reader.GetMethodDefinition((MethodDefinitionHandle)constructor).GetDeclaringType()).Name;
        var parent = _reader.GetMemberReference((MemberReferenceHandle)constructor).Parent;
        return parent.Kind == HandleKind.TypeReference ? _reader.GetTypeReference((TypeReferenceHandle)parent).Name : default;
    }
}

/// <summary>A class that the runtime may not have loaded yet.</summary>
readonly record struct ClassEntry(Module Module, int Token, string Name)
{
    public Type Load() => Module.ResolveType(Token);
}
