/*
 * Gives a number of chest keys that all share one grade, drawn by weight at the claim. The record
 * turns its three weights into probabilities. The reward uses them to price itself by the expected
 * cost of a key, and to split the range from 0 to 1 among the grades. The drawn keys are added as
 * an ordinary chest-key reward.
 */
using Brimvale.Common.Economy;

namespace Brimvale.Features.Rewards.Providers;

public sealed class RandomChestKeysRewardData(uint keysAmount, float rareChestKeyWeight, float epicChestKeyWeight, float sChestKeyWeight)
    : RewardData(ERewardType.RandomChestKeys), IRandomChestKeysRewardInfo
{
    public uint KeysAmount = keysAmount;
    public float RareChestKeyWeight = rareChestKeyWeight, EpicChestKeyWeight = epicChestKeyWeight, SChestKeyWeight = sChestKeyWeight;

    /// <summary>
    /// The weights need not sum to 1: 6, 3 and 1 total 10 and give 0.6, 0.3 and 0.1.
    /// </summary>
    public float TotalKeysWeight => RareChestKeyWeight + EpicChestKeyWeight + SChestKeyWeight;

    public uint GetKeysAmount() => KeysAmount;

    /// <summary>Without any weight the keys are rare ones.</summary>
    public float GetRareChestKeyProbability() => TotalKeysWeight > 0 ? ShareOf(RareChestKeyWeight) : 1;

    public float GetEpicChestKeyProbability() => ShareOf(EpicChestKeyWeight);

    public float GetSChestKeyProbability() => ShareOf(SChestKeyWeight);

    /// <summary>
    /// Compares the raw weights, so 6, 3 and 1 differ from 60, 30 and 10 although the probabilities
    /// are the same.
    /// </summary>
    public override bool Equals(RewardData? other) => other is RandomChestKeysRewardData same && same.KeysAmount == KeysAmount
        && (same.RareChestKeyWeight, same.EpicChestKeyWeight, same.SChestKeyWeight)
        == (RareChestKeyWeight, EpicChestKeyWeight, SChestKeyWeight);

    /// <summary>
    /// The test keeps a total of 0 from being divided by, which would give NaN.
    /// </summary>
    float ShareOf(float weight) => TotalKeysWeight > 0 ? weight / TotalKeysWeight : 0;
}

/// <summary>Keys that are all of one grade, which the claim draws.</summary>
public sealed class RandomChestKeysReward(RandomChestKeysRewardData data, IRewardsService rewards, IEconomyService economy, IRandom random)
    : CompoundReward<RandomChestKeysRewardData>(data)
{
    /// <summary>
    /// The expected price of one key is rounded up before it is multiplied: at 12.3 diamonds on
    /// average, 10 keys are worth 130 and not 123.
    /// </summary>
    public override long GetDiamondsValue() => rewardData.KeysAmount * (long)MathF.Ceiling(
        economy.GetBlueKeyDiamondsCost() * rewardData.GetRareChestKeyProbability()
        + economy.GetPurpleKeyDiamondsCost() * rewardData.GetEpicChestKeyProbability()
        + economy.GetSKeyDiamondsCost() * rewardData.GetSChestKeyProbability());

    protected override IRewardInfo? OnClaim()
    {
        // A draw of exactly 1 would pass every grade, even one that is certain.
        var draw = MathF.Min(random.Value(), 0.999999f);
        // With 0.1 for S and 0.3 for epic, a draw below 0.1 gives S keys, one from there to below
        // 0.4 epic keys, and the rest rare ones.
        var (s, epic, amount) = (rewardData.GetSChestKeyProbability(), rewardData.GetEpicChestKeyProbability(), rewardData.KeysAmount);
        AddReward(draw < s ? rewards.CreateSChestKeysReward(amount)
            : draw < s + epic ? rewards.CreateEpicChestKeysReward(amount)
            : rewards.CreateRareChestKeysReward(amount));
        return null;
    }
}
