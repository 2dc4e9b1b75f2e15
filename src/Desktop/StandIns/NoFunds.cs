using Brimvale.Common.Funds;

namespace Brimvale.Desktop.StandIns;

sealed class NoFunds : IFundsService
{
    public void TryRestoreFundStageTrackForProductId(string productIdBody) { }
}
