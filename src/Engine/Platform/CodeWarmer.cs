using System.Reflection;
using System.Runtime.CompilerServices;
using Brimvale.Engine.Templates;

namespace Brimvale.Engine.Platform;

/// <summary>Compiles the game's methods ahead: the runtime waits for the first call, and a new screen makes hundreds in a frame.</summary>
public static class CodeWarmer
{
    const BindingFlags Declared =
        BindingFlags.DeclaredOnly | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance | BindingFlags.Static;

    /// <summary>Takes seconds, so call it on a thread of its own.</summary>
    public static void CompileGame()
    {
        // The engine comes first, because the first frame needs it.
        var assemblies = Vocabulary.GameAssemblies().OrderBy(assembly => assembly != typeof(World).Assembly);
        foreach (var type in assemblies.SelectMany(assembly => assembly.GetTypes()))
        {
            foreach (var method in type.GetMethods(Declared).Concat<MethodBase>(type.GetConstructors(Declared)))
            {
                if (!IsWorthCompiling(method)) continue;

                // A virtual method is passed over unless its address has been asked for.
                method.MethodHandle.GetFunctionPointer();
                RuntimeHelpers.PrepareMethod(method.MethodHandle);
            }
        }
    }

    static bool IsWorthCompiling(MethodBase method) =>
        method is { IsAbstract: false, ContainsGenericParameters: false, MethodImplementationFlags: var flags }
        && !flags.HasFlag(MethodImplAttributes.Runtime) && !method.Attributes.HasFlag(MethodAttributes.PinvokeImpl);
}
