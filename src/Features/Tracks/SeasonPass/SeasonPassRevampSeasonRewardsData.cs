/*
 * Holds the points and rewards of a season whose points may come from CSV. OnLoaded fills the two
 * lists of points and checks them before the service asks for levels. Level 1 stands at index 0 of
 * levelStartXP and of the reward lists, but at index 1 of levelUpXP. Levels past the listed ones
 * go on in even steps of endOfSeasonXPStep, and the service turns those above GetLevelsCount into
 * end chests.
 */
using Brimvale.Common.RewardPacks;
using Brimvale.Common.Rewards;
using Brimvale.Common.SeasonPass;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.SeasonPass;

/// <summary>A season with a free and a paid reward at each level. The second paid track adds nothing to the first.</summary>
public sealed class SeasonPassRevampSeasonRewardsData : Definition, ISeasonPassSeasonRewardsData
{
    /// <summary>From each level to the next, beginning with level 0.</summary>
    int[] levelUpXP = [];

    /// <summary>Beginning with level 1.</summary>
    int[] levelStartXP = [];

    int premiumValueMultiplier = 18;
    int premiumPlusValueMultiplier = 20;

    /// <summary>Lines of "Index,Requirement", in place of the two lists above.</summary>
    string? _xpCsvSource;

    RewardDefinitionsForLevel rewardDefinitions = new();
    RewardDefinition endOfSeasonChestReward;
    int endOfSeasonXPStep;
    SeasonPassRevampTutoStep[] tutoSteps = [];

    /// <summary>
    /// The free rewards set the number of levels, not the list of points.
    /// </summary>
    public int GetLevelsCount() => rewardDefinitions.FreeRewards.Count;
    public long GetLevelPurchaseCostDiamonds() => 0;
    public int GetPremiumValueMultiplier() => premiumValueMultiplier;
    public int GetPremiumPlusValueMultiplier() => premiumPlusValueMultiplier;
    public int GetEndOfSeasonXpStep() => endOfSeasonXPStep;
    /// <summary>
    /// Null past the last step, which tells the service that no more are to come.
    /// </summary>
    public ISeasonPassTutoStep? GetTutoPack(int index) => tutoSteps.ElementAtOrDefault(index);
    public bool RewardExists(SeasonPassTier tier, int level) => DefinitionAt(tier, level) != null;
    /// <summary>
    /// The index plays no part: each end chest gives the same reward.
    /// </summary>
    public IReward? GetEndChestReward(int index, Container container) => endOfSeasonChestReward.GetReward(container).FirstOrDefault();

    public int GetLevelStartXP(int level)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(level);
        // With starts 0, 100, 250 and a step of 50, level 5 lies two steps past level 3 and starts
        // at 250 + 2 * 50 = 350.
        if (level > levelStartXP.Length) return levelStartXP[^1] + endOfSeasonXPStep * (level - levelStartXP.Length);
        return level == 0 ? 0 : levelStartXP[level - 1];
    }

    public int GetLevelUpXP(int fromLevel)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(fromLevel);
        return levelUpXP[Math.Min(fromLevel, levelUpXP.Length - 1)];
    }

    public IReward? GetReward(SeasonPassTier tier, int level, Container container)
    {
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(level);
        // Of a definition that yields several rewards, the first alone is given.
        return DefinitionAt(tier, level)?.GetReward(container).FirstOrDefault();
    }

    protected override void OnLoaded()
    {
        if (_xpCsvSource != null) ParseXpFromCsv(_xpCsvSource);
        if (levelStartXP.Length == 0 || levelUpXP.Length != levelStartXP.Length)
            throw new InvalidOperationException("levelStartXP and levelUpXP need one entry for each level.");
        // A step of 0 would give all later levels the same start, and the service's search for the
        // level of some points would not end.
        if (endOfSeasonXPStep < 1) throw new InvalidOperationException("endOfSeasonXPStep must be at least 1.");
    }

    void ParseXpFromCsv(string csv)
    {
        var lines = csv.Split(['\r', '\n'], StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        // The order of the lines gives the level. The Index column is not read.
        levelStartXP = [.. lines.Where(line => line != "Index,Requirement").Select(Requirement)];
        if (levelStartXP.Length == 0) throw new FormatException("No Requirement values parsed from CSV.");
        // Requirements 0, 100, 250 give 0, 100, 150. The 0 in front stands for the way from level
        // 0 to 1 and keeps both lists equally long, as OnLoaded demands.
        levelUpXP = [0, .. levelStartXP.Zip(levelStartXP.Skip(1), (start, next) => next - start)];

        // Takes the second field and lets further ones pass. A line with a single field throws.
        static int Requirement(string line) => line.Split(',') is [_, var requirement, ..]
            ? int.TryParse(requirement, out var xp) ? xp : throw new FormatException("Cannot parse Requirement from line: " + line)
            : throw new FormatException("Invalid CSV line (expected 'Index,Requirement'): " + line);
    }

    /// <summary>
    /// A level outside the list gives null and does not throw, so RewardExists is false for it.
    /// </summary>
    RewardDefinition? DefinitionAt(SeasonPassTier tier, int level) => tier switch
    {
        SeasonPassTier.Free => rewardDefinitions.FreeRewards.ElementAtOrDefault(level - 1),
        SeasonPassTier.PremiumTier1 => rewardDefinitions.PremiumRewards.ElementAtOrDefault(level - 1),
        SeasonPassTier.PremiumTier2 => null,
        _ => throw new ArgumentOutOfRangeException(nameof(tier)),
    };

    public sealed class RewardDefinitionsForLevel
    {
        public List<RewardDefinition?> FreeRewards = [];
        public List<RewardDefinition?> PremiumRewards = [];
    }
}

/// <summary>
/// Unlike the reward of a level, a step gives all that its definitions yield.
/// </summary>
public sealed class SeasonPassRevampTutoStep : ISeasonPassTutoStep
{
    List<RewardPackDefinition> _boosterPackDefinitions = [];
    List<RewardDefinition> RewardDefinitions = [];

    public List<IReward> GetRewards(Container container) => [.. RewardDefinitions.SelectMany(reward => reward.GetReward(container))];
    public List<string> GetPackDefinitions() => [.. _boosterPackDefinitions.Select(pack => pack.GetDefinitionId())];
}
