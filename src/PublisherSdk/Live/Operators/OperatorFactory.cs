using Zarnok.Live.Offers;

namespace Zarnok.Live.Core;

/// <summary>Turns the tags of features into the operators that the host has registered.</summary>
public interface IOperatorFactory
{
    /// <param name="creator">Gives a new operator for a name that it knows, and null for any other.</param>
    void Register(Func<string, BaseOperator?>? creator);

    void Process(IEnumerable<Conditionnal?>? conditionnals);
    void Process(Conditionnal? conditionnal);
    IOperator? CreateOperator(string value, IBlackboard? blackboard);
}

public sealed class OperatorFactory(ILog log) : IOperatorFactory
{
    readonly List<Func<string, BaseOperator?>> _registries = [];

    /// <summary>The name is empty for a tag that isn't written like a call.</summary>
    public static (string Name, string[] Parameters) ParseFunctionCall(string? text)
    {
        if (text is null || !text.EndsWith(')')) return ("", []);
        var call = string.Concat(text.Where(letter => !char.IsWhiteSpace(letter)));
        if (call.Split('(') is not [not "" and var name, var rest]) return ("", []);
        return (name, rest.TrimEnd(')') is not "" and var parameters ? parameters.Split(',') : []);
    }

    public void Register(Func<string, BaseOperator?>? creator)
    {
        if (creator is null) log.Error("Parameter 'factory' cannot be null");
        else _registries.Add(creator);
    }

    public void Process(IEnumerable<Conditionnal?>? conditionnals)
    {
        foreach (var conditionnal in conditionnals ?? []) Process(conditionnal);
    }

    public void Process(Conditionnal? conditionnal) =>
        conditionnal?.Operators.AddRange(conditionnal.Tags.Select(tag => CreateOperator(tag, conditionnal.Blackboard)).OfType<IOperator>());

    public IOperator? CreateOperator(string value, IBlackboard? blackboard)
    {
        var (name, parameters) = ParseFunctionCall(value);
        if (name.Length == 0) return null;
        var created = _registries.Select(creator => creator(name)).FirstOrDefault(candidate => candidate != null);
        created?.Mount(parameters, blackboard);
        return created is { IsValid: true } ? created : null;
    }
}
