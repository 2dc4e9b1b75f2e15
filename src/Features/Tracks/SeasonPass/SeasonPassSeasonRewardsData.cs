/*
 * Holds the points and rewards of a season, either as listed in the definition or as read from the
 * JSON columns in source. OnLoaded parses first and checks afterwards, so both ways meet the same
 * conditions. The lists of points begin with level 0, while rewards begins with level 1, which is
 * why EntryAt takes one off. Past the last listed level each further one costs the last entry of
 * levelUpXP.
 */
using System.Text.Json;
using Brimvale.Common.Rewards;
using Brimvale.Common.SeasonPass;
using Brimvale.Engine.Definitions;
using Brimvale.Features.Tracks;

namespace Brimvale.Features.SeasonPass;

/// <summary>A season with three tracks, whose rewards are written as their worth in diamonds, and whose levels can be bought.</summary>
public sealed class SeasonPassSeasonRewardsData : Definition, ISeasonPassSeasonRewardsData
{
    /// <summary>Both begin with level 0.</summary>
    int[] levelUpXP = [], levelStartXP = [];

    long levelPurchaseDiamondsCost;
    int premiumValueMultiplier = 18;
    int premiumPlusValueMultiplier = 20;
    RewardsForLevel[] rewards = [];

    /// <summary>They come in turn.</summary>
    TrackReward[] endChestRewards = [];

    /// <summary>A sheet's export, one JSON array for each column, in place of the four lists above.</summary>
    string? source;

    public int GetLevelsCount() => levelUpXP.Length;
    public long GetLevelPurchaseCostDiamonds() => levelPurchaseDiamondsCost;
    public int GetPremiumValueMultiplier() => premiumValueMultiplier;
    public int GetPremiumPlusValueMultiplier() => premiumPlusValueMultiplier;
    public int GetEndOfSeasonXpStep() => levelUpXP.LastOrDefault();
    public ISeasonPassTutoStep? GetTutoPack(int index) => null;
    /// <summary>
    /// An entry with an amount of 0 counts as no reward.
    /// </summary>
    public bool RewardExists(SeasonPassTier tier, int level) => EntryAt(tier, level) is { Amount: > 0 };
    public IReward? GetReward(SeasonPassTier tier, int level, Container container) =>
        EntryAt(tier, level)?.GenerateRewardOfWorth(container);

    /// <summary>
    /// With three entries, index 4 gives entry 1. Without entries there is no chest reward.
    /// </summary>
    public IReward? GetEndChestReward(int index, Container container) =>
        endChestRewards.Length == 0 ? null : endChestRewards[index % endChestRewards.Length].GenerateRewardOfWorth(container);

    public int GetLevelStartXP(int level)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(level);
        // With starts 0, 100, 250 and a last step of 200, level 4 is two past the last listed, 2,
        // and starts at 250 + 2 * 200 = 650.
        var listed = Math.Min(level, levelStartXP.Length - 1);
        return levelStartXP[listed] + (level - listed) * GetEndOfSeasonXpStep();
    }

    public int GetLevelUpXP(int fromLevel)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(fromLevel);
        return levelUpXP[Math.Min(fromLevel, levelUpXP.Length - 1)];
    }

    protected override void OnLoaded()
    {
        if (source != null) ParseFromSource(JsonSerializer.Deserialize<Dictionary<string, int[]>>(source)!);
        // The last step must be positive because it carries the levels on without end: with 0, the
        // search for a level by its points would never stop.
        if (levelStartXP.Length == 0 || GetEndOfSeasonXpStep() < 1)
            throw new InvalidOperationException("A season needs levels, and the last entry of levelUpXP must be at least 1.");
    }

    void ParseFromSource(Dictionary<string, int[]> columns)
    {
        var free = Track("Free");
        // Cut to the number of free rewards. A shorter column of points throws.
        levelUpXP = columns["SeasonPassXP"][..free.Length];
        // Each start is the sum of the steps before it: 100, 150, 200 give 0, 100, 250.
        levelStartXP = [.. levelUpXP.Select((_, level) => levelUpXP[..level].Sum())];
        // Zip ends with the shortest track, so a short Premium or Plus column leaves the upper
        // levels without an entry, and EntryAt throws for them.
        rewards =
        [
            .. free.Zip(Track("Premium"), Track("Plus")).Select(level =>
                new RewardsForLevel { FreeReward = level.First, PremiumTier1Reward = level.Second, PremiumTier2Reward = level.Third }),
        ];
        endChestRewards = Track("EndChest");

        // "Free" reads the columns FreeRewardType and FreeRewardAmount. An amount of 0 makes the
        // type None, whatever the sheet says.
        TrackReward[] Track(string name) =>
        [
            .. columns[name + "RewardType"].Zip(columns[name + "RewardAmount"], (type, amount) =>
                new TrackReward { Type = amount == 0 ? ETrackRewardType.None : (ETrackRewardType)type, Amount = amount }),
        ];
    }

    TrackReward? EntryAt(SeasonPassTier tier, int level)
    {
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(level);
        // A season without rewards answers null for each level from 1 up. Once there are some, a
        // level above them throws.
        if (rewards.Length == 0) return null;
        ArgumentOutOfRangeException.ThrowIfGreaterThan(level, rewards.Length);
        return tier switch
        {
            SeasonPassTier.Free => rewards[level - 1].FreeReward,
            SeasonPassTier.PremiumTier1 => rewards[level - 1].PremiumTier1Reward,
            SeasonPassTier.PremiumTier2 => rewards[level - 1].PremiumTier2Reward,
            _ => throw new ArgumentOutOfRangeException(nameof(tier)),
        };
    }

    public sealed class RewardsForLevel
    {
        public TrackReward? FreeReward, PremiumTier1Reward, PremiumTier2Reward;
    }
}
