/*
 * Pays charm keys through the shared wallet reward, which is handed the wallet in its constructor.
 */
using Brimvale.Common.Currencies;
using Brimvale.Common.Pantheon;

namespace Brimvale.Features.Rewards.Providers;

public sealed class CharmKeysRewardData(long amount) : AnyAmountRewardData(amount, ERewardType.CharmKey);

public sealed class CharmKeysReward(CharmKeysRewardData data, ICharmKeysService wallet, Lazy<IPantheonUnitsService> troops)
    : WalletReward<CharmKeysRewardData>(data, wallet)
{
    /// <summary>
    /// Keys are of use while at least one modifier slot of any unit is still locked; with no units,
    /// or with every slot open, this is false.
    /// </summary>
    public override bool IsOfUse() => troops.Value.AllUnits.Any(troop => troop.AllModifierSlots.Any(slot => !slot.IsUnlocked));

    protected override string GetCurrencyType(IAnalyticsCurrencyTypeProvider types) => types.GetCharmKeyCurrencyType();
}

public sealed class CharmKeysRewardDefinition : RewardDefinition, ICharmKeysRewardDefinition, IPlayerLevelAutoClaimRewardDefinition
{
    long _amount;

    /// <summary>
    /// Lets the amount be read without making the reward.
    /// </summary>
    public long Amount => _amount;

    public override IEnumerable<IReward> GetReward(Container container)
    {
        yield return container.Resolve<IRewardsService>().CreateCharmKeysReward(_amount);
    }
}
