namespace Brimvale.Common.Costs;

/// <summary>What the store answered when asked for the player's earlier purchases.</summary>
public readonly struct RestorePurchasesResult(bool success, string message, string[]? restoredProductIds)
{
    public bool Success => success;
    public string Message => message;
    public string[] RestoredProductIds => restoredProductIds ?? [];
}
