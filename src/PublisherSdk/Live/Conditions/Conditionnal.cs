/*
 * Decides whether an owner may be used, by asking its conditions and then its operators in list
 * order. CanUse stops at the first refusal and copies its reason to errorMessage, which is empty
 * after a pass. Adding and removing change those same two lists, so the order of adding decides
 * which refusal is reported.
 */
using Newtonsoft.Json;
using Zarnok.Live.Core;

namespace Zarnok.Live.Offers;

/// <summary>The base of offers, campaigns and products: conditions first, then operators, and the first refusal ends the check.</summary>
public abstract class Conditionnal(LiveContext context) : IConditionnal
{
    protected IBlackboard? _blackboard;

    public List<string> Tags { get; set; } = [];
    public List<ICondition> Conditions { get; set; } = [];
    public List<IOperator> Operators { get; set; } = [];
    public string errorMessage { get; protected set; } = "";

    [JsonIgnore] public abstract IBlackboard Blackboard { get; }

    protected internal LiveContext Context => context;

    public T? GetCondition<T>() where T : class, ICondition => Conditions.OfType<T>().FirstOrDefault();

    public virtual bool CanUse(ConditionFlags ignoreFlag = ConditionFlags.None)
    {
        errorMessage = "";
        foreach (var condition in Conditions)
        {
            // HasFlag(None) is true for every mask, so without the first test a condition that has
            // no flag of its own would be skipped at each check.
            var isIgnored = condition.GetFlag() is not ConditionFlags.None and var flag && ignoreFlag.HasFlag(flag);
            if (isIgnored || condition.CanUse()) continue;
            errorMessage = condition.ErrorMessage;
            return false;
        }
        foreach (var rule in Operators)
        {
            // An operator that isn't valid is passed over, not counted as a refusal.
            if (!rule.IsValid || rule.Evaluate(Blackboard)) continue;
            errorMessage = $"{rule} did not pass with message:\n{rule.ErrorMessage}";
            return false;
        }
        return true;
    }

    public virtual bool AddOperator(IOperator added)
    {
        if (Operators.Exists(held => held.Key == added.Key)) return false;
        Operators.Add(added);
        return true;
    }

    public virtual void RemoveOperator(IOperator removed) => Operators.Remove(removed);

    public virtual bool AddCondition(ICondition condition)
    {
        // Compares exact classes, so a PurchaseConditions and an NPOPurchaseConditions can both be
        // held; GetCondition, which accepts subclasses, returns the first match in the list.
        if (Conditions.Exists(held => held.GetType() == condition.GetType())) return false;
        Conditions.Add(condition);
        return true;
    }

    public virtual void RemoveCondition(ICondition condition) => Conditions.Remove(condition);

    public void ResetConditions(ConditionFlags mask)
    {
        foreach (var condition in Conditions.Where(condition => mask.HasFlag(condition.GetFlag()))) condition.Reset();
    }
}
