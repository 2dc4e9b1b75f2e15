/*
 * Opens a card-upgrade pack as a reward: the record keeps only the pack's id, and the claim adds
 * each stack that the pack generates as a reward of its own.
 */
using Brimvale.Common.CardUpgrades;

namespace Brimvale.Features.Rewards.Providers;

public sealed class CardUpgradePackRewardData(string packDefinitionId) : RewardData(ERewardType.CardUpgradePack), ICardUpgradePackRewardData
{
    public string PackDefinitionId = packDefinitionId;

    public string GetCardUpgradePackDefinitionId() => PackDefinitionId;
}

/// <summary>A plain bundle of shards, for the cards of any hero.</summary>
public sealed class CardUpgradePackReward(CardUpgradePackRewardData data, ICardUpgradePackService? packs = null)
    : CompoundReward<CardUpgradePackRewardData>(data)
{
    /// <summary>
    /// Looked up anew at each use. It is null without a pack service or a matching pack, and the
    /// reward is then unavailable, worth 0 and adds nothing when claimed.
    /// </summary>
    ICardUpgradePackServiceItem? Pack => packs?.GetCardUpgradePackServiceItem(rewardData?.PackDefinitionId ?? "");

    public override bool IsAvailable() => Pack != null;

    public override long GetDiamondsValue() => Pack?.GetCardUpgradePackConfig().Price ?? 0;

    protected override IRewardInfo? OnClaim()
    {
        foreach (var stack in Pack?.GenerateRewards(heroID: "") ?? []) AddReward(stack);
        return null;
    }
}
