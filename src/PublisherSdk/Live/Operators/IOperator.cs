namespace Zarnok.Live.Core;

/// <summary>A rule that a document writes as a tag, such as "PurchaseLimit(24,3)".</summary>
public interface IOperator
{
    /// <summary>Its name in tags.</summary>
    string Key { get; }

    /// <summary>Whether it has accepted its parameters.</summary>
    bool IsValid { get; }

    string ErrorMessage { get; }

    bool Evaluate(IBlackboard? parameters);
}
