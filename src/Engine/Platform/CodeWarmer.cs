using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Runtime.CompilerServices;
using Brimvale.Engine.Templates;

namespace Brimvale.Engine.Platform;

/// <summary>Compiles the game's methods ahead: the runtime waits for the first call, and a new screen makes hundreds in a frame.</summary>
public static class CodeWarmer
{
    /// <summary>Takes seconds, so call it on a thread of its own.</summary>
    public static void CompileGame()
    {
        // The engine comes first, because the first frame needs it.
        foreach (var assembly in Vocabulary.GameAssemblies().OrderBy(assembly => assembly != typeof(World).Assembly)) Compile(assembly);
    }

    // The assembly's own tables, because reflection would keep 20 MB of objects that describe the methods.
    static unsafe void Compile(Assembly assembly)
    {
        if (!assembly.TryGetRawMetadata(out var tables, out var length)) return;
        var reader = new MetadataReader(tables, length);
        foreach (var method in reader.MethodDefinitions)
        {
            if (!IsWorthCompiling(reader, reader.GetMethodDefinition(method))) continue;
            var handle = assembly.ManifestModule.ModuleHandle.ResolveMethodHandle(MetadataTokens.GetToken(method));

            // A virtual method is passed over unless its address has been asked for.
            handle.GetFunctionPointer();
            RuntimeHelpers.PrepareMethod(handle);
        }
    }

    // Types that lie in a generic one repeat its parameters.
    static bool IsWorthCompiling(MetadataReader reader, MethodDefinition method) =>
        method.RelativeVirtualAddress != 0 && method.GetGenericParameters().Count == 0
        && reader.GetTypeDefinition(method.GetDeclaringType()).GetGenericParameters().Count == 0;
}
