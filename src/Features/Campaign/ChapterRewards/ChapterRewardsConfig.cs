using Brimvale.Common.PurpleStars;
using Brimvale.Common.RewardPacks;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.ChapterRewards;

/// <summary>The packs that chapters give when they are first won.</summary>
public sealed class ChapterRewardsConfig : Definition
{
    /// <summary>The first chapter that gives one.</summary>
    public int FirstChapter = 2;

    /// <summary>The packs of the chapters from the first one on, in their order.</summary>
    public List<PurpleStarPackRewardsDefinition> ForcedRewards = [];

    /// <summary>Every later chapter gives one of these, until one of <see cref="LatePools"/> begins.</summary>
    public List<PackCardRewardDefinition> RandomPacks = [];

    /// <summary>In the order of their chapters.</summary>
    public List<LatePackPool> LatePools = [];

    public List<PackCardRewardDefinition> PoolFor(int chapter) =>
        LatePools.FindLast(pool => pool.FromChapter <= chapter)?.Packs ?? RandomPacks;

    protected override void OnLoaded()
    {
        if (RandomPacks.Count == 0) throw new FormatException("RandomPacks needs at least one pack");
        if (LatePools.Exists(pool => pool.Packs.Count == 0)) throw new FormatException("each of LatePools needs at least one pack");
    }
}

/// <summary>The packs of the chapters from one on.</summary>
public sealed class LatePackPool
{
    public int FromChapter;
    public List<PackCardRewardDefinition> Packs = [];
}
