namespace Brimvale.Common.Purchases;

/// <summary>Asks the store again for what the player has bought for good.</summary>
public interface IIAPRestoreService
{
    void RestorePurchases(Action<RestorePurchasesResult> onComplete);
}

public readonly record struct RestorePurchasesResult(bool Success, string Message, string[]? RestoredProductIds)
{
    /// <summary>Empty when the store names none.</summary>
    public string[] RestoredProductIds { get => field ?? []; init; } = RestoredProductIds!;
}
