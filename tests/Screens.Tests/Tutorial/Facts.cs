namespace Brimvale.Screens.Tests.Tutorial;

/// <summary>Plays the services of features that have no code yet: answers by a member's name, and notes what is called.</summary>
sealed class Facts : Dictionary<string, object?>
{
    public List<string> Calls { get; } = [];

    public T As<T>() where T : class => Answering.As<T>((call, arguments) =>
    {
        if (!TryGetValue(call.Replace("get_", ""), out var answer)) Calls.Add($"{call}({string.Join(", ", arguments)})");
        return answer is Func<object?[], object?> function ? function(arguments) : answer;
    });
}
