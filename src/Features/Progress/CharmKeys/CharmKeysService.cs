/*
 * Charm key wallet that inherits its balance handling from WalletService and adds costs and a
 * stored count of keys received from blue stars.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Currencies;
using Brimvale.Features.Wallets;

namespace Brimvale.Features.CharmKeys;

public sealed class CharmKeysService(CharmKeysRepository repository, IAnalyticsService analytics)
    : WalletService<CharmKeysData>(repository), ICharmKeysService
{
    /// <summary>
    /// Kept beside the base class's reference because the blue star count needs the
    /// CharmKeysRepository type.
    /// </summary>
    readonly CharmKeysRepository _repository = repository;

    public Cost CreateCost(long amount) => new CharmKeysCost(Amounts.Positive(amount), this, analytics);

    public long GetBlueStarsKeysReceived() => _repository.GetBlueStarsKeysReceived();

    public void SetBlueStarsKeysReceived(long total) => _repository.SetBlueStarsKeysReceived(total);
}
