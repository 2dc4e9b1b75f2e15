/*
 * Offers an empty list of funds and ignores requests to restore one.
 */
using Brimvale.Common.Funds;
using Brimvale.Common.GrowthHub;

namespace Brimvale.Desktop.StandIns;

sealed class NoFunds : IFundsService
{
    public IReadOnlyList<IFundServiceItem> AllFunds => [];

    public void TryRestoreFundStageTrackForProductId(string productIdBody) { }
}
