using System.Reflection;
using System.Runtime.CompilerServices;
using Brimvale.Engine.Templates;

namespace Brimvale.Engine.Platform;

/// <summary>The runtime compiles a method at its first call, and a new screen calls hundreds in one frame. This compiles them ahead.</summary>
public static class CodeWarmer
{
    const BindingFlags Declared =
        BindingFlags.DeclaredOnly | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance | BindingFlags.Static;

    /// <summary>Takes seconds, so call it on a thread of its own.</summary>
    public static void CompileGame()
    {
        foreach (var type in Vocabulary.GameAssemblies().SelectMany(assembly => assembly.GetTypes()))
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
