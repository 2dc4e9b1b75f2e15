using System.Numerics;

namespace Brimvale.Common.Costs;

/// <summary>What a button or price label needs of any cost: a currency, a video or a store product.</summary>
public interface ICostInfo
{
    event Action? OnAffordableChanged;

    /// <summary>The rich-text tag of the currency's icon; empty when there is none.</summary>
    string GetIconTag();

    string GetCostText();
    string GetCostTextWithIcon();
    bool IsAffordable();
    BigInteger GetAvailableAmount();
    BigInteger GetRequiredAmount();
}

public interface ICostInfoWithAmount : ICostInfo
{
    float GetAmount();
}

public interface ICostWithCurrencySymbol
{
    string GetCurrencySymbol(IIAPProductDefinition productDefinition, ref bool startsWithCurrencySymbol);
}
