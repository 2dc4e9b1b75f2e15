using Zarnok.Live.Core;

namespace Zarnok.Live.Offers;

/// <summary>Something that can say whether it may be used now, and why not.</summary>
public interface IConditionnal
{
    List<string> Tags { get; }
    List<ICondition> Conditions { get; }
    List<IOperator> Operators { get; }
    IBlackboard Blackboard { get; }

    /// <summary>Why the last check refused; empty after a pass.</summary>
    string errorMessage { get; }

    bool CanUse(ConditionFlags ignoreFlag = ConditionFlags.None);

    /// <summary>Refuses a second condition of the same class.</summary>
    bool AddCondition(ICondition condition);

    void RemoveCondition(ICondition condition);

    /// <summary>Refuses a second operator with the same key.</summary>
    bool AddOperator(IOperator added);

    void RemoveOperator(IOperator removed);
    T? GetCondition<T>() where T : class, ICondition;
}
