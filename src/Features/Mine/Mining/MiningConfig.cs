/*
 * Holds the mine's settings and hands them to the mining service through plain getters. OnLoaded
 * checks the rules which the service's index arithmetic, divisions and loops rely on, and throws
 * if one is broken. Seams are picked in two steps, first a weighted group and then one of its
 * seams, while Summarise uses the same groups to estimate how much earth and reward the mine
 * yields.
 */
using System.Numerics;
using Brimvale.Common.Mining;
using Brimvale.Common.Rewards;
using Brimvale.Common.Utilities;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.Mining;

/// <summary>The mine's measures, its seams and all that it pays.</summary>
public sealed class MiningConfig : Definition
{
    /// <summary>
    /// Turns a block's index into a place: with 6, block 15 lies in row 2 (15 / 6), column 3 (15 %
    /// 6).
    /// </summary>
    int _amountOfBlocksInRow = 6;
    /// <summary>
    /// The grid is topped up with whole seams until it has this many rows, so it may hold more.
    /// </summary>
    int _minAmountOfRows = 10;

    /// <summary>The playing area is the rows from the first of these up to, but without, the second.</summary>
    int _amountOfInvisibleRowsInTop = 1, _amountOfRowsWithReachableBlocks = 7;

    int _emptyTypeBlockHP, _oneHPTypeBlockHP = 1, _twoHPTypeBlockHP = 2;
    BlocksTemplateConfig _initialBlocksTemplate;
    WeightedList<BlocksTemplatesConfig> _blocksTemplates = new();

    /// <summary>
    /// The step between depth rewards: with 100 they fall due at 100, 200, 300 and so on.
    /// </summary>
    int _depthDeltaForReward = 100;
    List<RewardDefinition> _depthRewards = [];

    int _refreshMiningRewardsCooldownInDays = 10;

    /// <summary>What each of the cart's rewards takes; the last value repeats, while the rewards go round.</summary>
    List<int> _progressValuesForMiningRewards = [];

    List<RewardDefinition> _miningRewards = [];
    int _progressForUsingPickaxe, _progressForUsingBomb, _progressForUsingDrill;

    /// <summary>
    /// Rolled for blocks whose reward is written '?', whatever their type.
    /// </summary>
    float _probabilityToSpawnRewardInOneHPBlock;
    WeightedList<RewardDefinition> _smallRewards = new(), _largeRewards = new();

    /// <summary>A designer's estimates, only for <see cref="Summarise"/>.</summary>
    int _amountOfBlocksDestroyedPerDay, _amountOfBlocksSpawnedPerDay;

    public int GetAmountOfBlocksInRow() => _amountOfBlocksInRow;
    public int GetMinAmountOfRows() => _minAmountOfRows;
    public int GetAmountOfInvisibleRowsInTop() => _amountOfInvisibleRowsInTop;
    public int GetAmountOfRowsWithReachableBlocks() => _amountOfRowsWithReachableBlocks;
    public BlocksTemplateConfig GetInitialBlocksTemplate() => _initialBlocksTemplate;
    /// <summary>
    /// The group is drawn by weight, the seam within it with equal chances. OnLoaded makes sure
    /// that some enabled group has a weight above zero.
    /// </summary>
    public BlocksTemplateConfig GetRandomBlocksTemplate(IRandom random) => _blocksTemplates.Pick(random)!.PickRandomBlocksTemplate(random);
    public BigInteger GetDepthDeltaForReward() => _depthDeltaForReward;
    public IReadOnlyList<RewardDefinition> GetDepthRewards() => _depthRewards;
    public int GetRefreshMiningRewardsCooldownInDays() => _refreshMiningRewardsCooldownInDays;
    public IReadOnlyList<int> GetProgressValuesForMiningRewards() => _progressValuesForMiningRewards;
    public IReadOnlyList<RewardDefinition> GetMiningRewards() => _miningRewards;
    public WeightedList<RewardDefinition> GetPossibleRewardsInBlock(bool small) => small ? _smallRewards : _largeRewards;
    public float GetProbabilityToSpawnRewardInOneHPBlock() => _probabilityToSpawnRewardInOneHPBlock;

    /// <summary>
    /// Also the HP a new block starts with; types without a case of their own count as empty.
    /// </summary>
    public int GetBlockMaxHP(MiningBlockType blockType) => blockType switch
    {
        MiningBlockType.TwoHPBlock => _twoHPTypeBlockHP,
        MiningBlockType.OneHPBlock => _oneHPTypeBlockHP,
        _ => _emptyTypeBlockHP,
    };

    public int GetProgressForUsingTool(MiningToolType toolType) => toolType switch
    {
        MiningToolType.Pickaxe => _progressForUsingPickaxe,
        MiningToolType.Bomb => _progressForUsingBomb,
        MiningToolType.Drill => _progressForUsingDrill,
        _ => 0,
    };

    /// <summary>For designers: how much of the mine is earth, by the weights of the seams.</summary>
    public IEnumerable<string> Summarise()
    {
        float allEarth = 0, allBlocks = 0;
        foreach (var group in _blocksTemplates.Entries)
        {
            var infos = group.Value.GetBlocksTemplates().SelectMany(seam => seam.BlocksInfo).ToList();
            // Rounded up per group: a weight of 0.5 over 9 earth blocks counts as 5.
            var earth = MathF.Ceiling(group.Weight * infos.Count(info => info.Type == MiningBlockType.OneHPBlock));
            var blocks = MathF.Ceiling(group.Weight * infos.Count);
            (allEarth, allBlocks) = (allEarth + earth, allBlocks + blocks);
            yield return $"Name: {group.Value.Id}| amountOfOneHPBlocksWithProbability : {earth}| amountOfBlocksWithProbability: {blocks}";
        }

        yield return $"Probability of OneHPBlock: {allEarth / allBlocks}";
        // Scales the share of earth by blocks destroyed per block spawned: a share of 0.5 with 60
        // destroyed and 120 spawned gives 0.25. The float comes first, so the whole numbers are
        // not divided by each other.
        yield return $"Probability of reward: {allEarth / allBlocks * _amountOfBlocksDestroyedPerDay / _amountOfBlocksSpawnedPerDay}";
    }

    protected override void OnLoaded()
    {
        var (top, bottom) = (_amountOfInvisibleRowsInTop, _amountOfRowsWithReachableBlocks);
        // With 1, 7 and 10 the playing rows are 1 to 6, and row 7 exists below them. The mine
        // moves on only when reach gets below the playing area, so without that row it would stand
        // still.
        Require(_amountOfBlocksInRow >= 1 && top >= 0 && top < bottom && bottom < _minAmountOfRows, "a playing area with a row below it");
        Require(_initialBlocksTemplate != null, "a first seam");
        Require(_blocksTemplates.Entries.Exists(group => group is { Enabled: true, Weight: > 0 }), "seams to go on with");
        // The refresh divides the elapsed days by this period, so zero would throw there.
        Require(_refreshMiningRewardsCooldownInDays >= 1, "at least a day to fill the cart");
        // Rewards are chosen by remainder of their count, and the last progress value by count -
        // 1; neither works on an empty list.
        Require(_depthRewards.Count > 0 && _miningRewards.Count > 0 && _progressValuesForMiningRewards.Count > 0, "rewards on both tracks");
        foreach (var seam in _blocksTemplates.Entries.SelectMany(group => group.Value.GetBlocksTemplates()).Append(_initialBlocksTemplate!))
        {
            // The loop that fills the grid gets nowhere on an empty seam, and half a row would
            // shift all later blocks into wrong columns.
            Require(seam.BlocksInfo.Count > 0 && seam.BlocksInfo.Count % _amountOfBlocksInRow == 0, $"whole rows in '{seam.Id}'");
        }

        static void Require(bool holds, string what)
        {
            if (!holds) throw new InvalidDataException($"The mine needs {what}.");
        }
    }
}
