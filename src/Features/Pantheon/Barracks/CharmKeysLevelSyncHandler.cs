using Brimvale.Common.Currencies;
using Brimvale.Common.Data;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.Pantheon;

/// <summary>Pays the charm keys of levels that the player reached before those levels gave any, once.</summary>
public sealed class CharmKeysLevelSyncHandler(IPlayerLevelService levels, ICharmKeysService charmKeys, IDataHandler saves)
    : IInitializable, IDisposable
{
    bool _hasSynced;

    long KeysOfSeenLevels => levels.GetSeenRewards<ICharmKeysRewardDefinition>().Sum(keys => keys.Amount);

    public void Initialize()
    {
        levels.OnNewLevelSeen += UpdateReceivedTotal;
        saves.WhenAllDataLoaded(CatchUp);
    }

    public void Dispose() => levels.OnNewLevelSeen -= UpdateReceivedTotal;

    void CatchUp()
    {
        if (_hasSynced) return;
        _hasSynced = true;
        var (expected, received) = (KeysOfSeenLevels, charmKeys.GetBlueStarsKeysReceived());
        if (expected <= received) return;

        // Noted first: the amount tells its listeners at once.
        charmKeys.SetBlueStarsKeysReceived(expected);
        charmKeys.AddAmount(expected - received);
    }

    // The level itself hands them out.
    void UpdateReceivedTotal() => charmKeys.SetBlueStarsKeysReceived(KeysOfSeenLevels);
}
