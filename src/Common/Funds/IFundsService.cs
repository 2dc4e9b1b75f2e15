using Brimvale.Common.GrowthHub;

namespace Brimvale.Common.Funds;

/// <summary>Tracks of rewards that are bought once and paid out as the player gets on.</summary>
public interface IFundsService
{
    IReadOnlyList<IFundServiceItem> AllFunds { get; }

    /// <summary>Marks the paid track that is sold as this product as bought, if there is one.</summary>
    void TryRestoreFundStageTrackForProductId(string productIdBody);
}
