using System.Reflection;

namespace Brimvale.Testing;

/// <summary>Plays a wide contract of which a test uses little: one function answers every call by its name and arguments.</summary>
public class Answering : DispatchProxy
{
    Func<string, object?[], object?> _answer;

    public static T As<T>(Func<string, object?[], object?> answer) where T : class
    {
        var proxy = Create<T, Answering>();
        ((Answering)(object)proxy)._answer = answer;
        return proxy;
    }

    protected override object? Invoke(MethodInfo? method, object?[]? arguments) => _answer(method!.Name, arguments ?? []);
}
