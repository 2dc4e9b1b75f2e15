using Brimvale.Common.Mining;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.Mining;

public enum MiningRewardStatus { None = -1, CanHaveSmallReward, HasSmallReward, HasLargeReward }

/// <summary>A block of a seam, written as two letters: its type (. e S) and its reward (- ? s L).</summary>
public readonly record struct MiningBlockInfo(MiningBlockType Type, MiningRewardStatus RewardStatus)
{
    public static MiningBlockInfo Parse(string text) =>
        text is [var block, var reward] && ".eS".IndexOf(block) is >= 0 and var type && "-?sL".IndexOf(reward) is >= 0 and var status
            ? new MiningBlockInfo((MiningBlockType)type, MiningRewardStatus.None + status)
            : throw new FormatException($"'{text}' is not one of . e S followed by one of - ? s L.");
}

/// <summary>A seam: a few rows that are added to the mine together.</summary>
public sealed class BlocksTemplateConfig : Definition
{
    public List<MiningBlockInfo> BlocksInfo = [];
}

/// <summary>Seams of one kind, all equally likely.</summary>
public sealed class BlocksTemplatesConfig : Definition
{
    List<BlocksTemplateConfig> _blocksTemplates = [];

    public IReadOnlyList<BlocksTemplateConfig> GetBlocksTemplates() => _blocksTemplates;

    public BlocksTemplateConfig PickRandomBlocksTemplate(IRandom random) => _blocksTemplates[random.Range(0, _blocksTemplates.Count)];

    protected override void OnLoaded()
    {
        if (_blocksTemplates.Count == 0) throw new InvalidDataException("A group needs at least one seam.");
    }
}
