using Newtonsoft.Json;

namespace Zarnok.Live.Core;

public abstract class BaseOperator(LiveContext context) : IOperator
{
    protected bool _isValid;
    protected string _errorMessage = "";

    public virtual string ErrorMessage => _errorMessage;
    public abstract string Key { get; }
    public virtual bool IsValid => _isValid;

    /// <summary>The types of its parameters, in order.</summary>
    [JsonIgnore] public abstract Type[] FieldTypes { get; }

    protected LiveContext Context => context;

    public abstract bool Evaluate(IBlackboard? parameters);

    /// <summary>Takes the parameters' values and decides whether it is valid. A cast that fails makes it invalid.</summary>
    public abstract void CastFields(object?[] values);

    public void Mount(string[] parameters, IBlackboard? blackboard)
    {
        if (blackboard is null) Reject("received a null blackboard.");
        else if (parameters.Length != FieldTypes.Length) Reject($"requires {FieldTypes.Length} parameters, but got {parameters.Length}.");
        else if (parameters.Length > 0) Cast(ResolveParameters(parameters, blackboard));
    }

    /// <summary>A parameter that begins with "$" names an entry of the blackboard.</summary>
    public object?[] ResolveParameters(string[] parameters, IBlackboard blackboard) =>
    [
        .. parameters.Select((text, index) =>
            text.StartsWith('$') ? blackboard.Get<object>(text[1..]) : ConvertUtils.Convert(text, FieldTypes[index], context.Log)),
    ];

    protected void Reject(string reason)
    {
        context.Log.Error($"Operator {Key} {reason}");
        _isValid = false;
    }

    protected bool Pass()
    {
        _errorMessage = "";
        return true;
    }

    protected bool Refuse(string reason)
    {
        _errorMessage = reason;
        return false;
    }

    void Cast(object?[] values)
    {
        try
        {
            CastFields(values);
        }
        // Unboxing a missing value fails as a null reference; a span beyond the calendar overflows.
        catch (Exception failure) when (failure is InvalidCastException or NullReferenceException or OverflowException)
        {
            Reject("failed to cast parameters to required types.");
        }
    }
}
