/*
 * Holds the event's seasons with their stages, and two tables of difficulty by selection index.
 * Rewards, chapters and stages are all looked up through GetItem, which lets seasons and stages
 * repeat, while the tables do not repeat.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.Rewards;
using Brimvale.Common.Stages;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.Events.BattleRush;

public sealed class BattleRushConfig : BaseLiveEventConfig
{
    /// <summary>Played in turn.</summary>
    List<BattleRushSeasonInfo> seasonInfos = [];

    List<ChapterIndexDelta> chapterIndexDeltas = [];
    List<PowerPerLevel> powerPerLevelData = [];

    /// <summary>
    /// Takes only the first reward of the definition, and throws if there is none.
    /// </summary>
    public IReward GetRewards(Container container, int seasonIndex, int seasonItemIndex) =>
        GetItem(seasonIndex, seasonItemIndex).RewardDefinition.GetReward(container).First();

    public IChapterDefinition GetChapterDefinition(int seasonIndex, int seasonItemIndex) =>
        GetItem(seasonIndex, seasonItemIndex).ChapterDefinitionNewArt;

    public StageInfo GetStageInfo(int seasonIndex, int seasonItemIndex) => GetItem(seasonIndex, seasonItemIndex).StageInfo;
    /// <summary>
    /// The first row with this index counts, and an index without a row gives 0, as in the power
    /// table below.
    /// </summary>
    public int GetChapterIndexDelta(int selectionIndex) => chapterIndexDeltas.Find(row => row.SelectionIndex == selectionIndex)?.Delta ?? 0;

    public int GetPowerPerLevelDeltaPercent(int selectionIndex) =>
        powerPerLevelData.Find(row => row.SelectionIndex == selectionIndex)?.MultiplierPercent ?? 0;

    /// <summary>
    /// Both indexes wrap: with 3 seasons index 7 leads to season 1, and with 10 items index 12
    /// leads to item 2. Neither list may be empty, as a remainder by zero throws, and neither index
    /// negative.
    /// </summary>
    BattleRushSeasonItem GetItem(int seasonIndex, int seasonItemIndex)
    {
        var items = seasonInfos[seasonIndex % seasonInfos.Count].Items;
        return items[seasonItemIndex % items.Count];
    }
}

public sealed class BattleRushSeasonInfo
{
    public List<BattleRushSeasonItem> Items = [];
}

public sealed class BattleRushSeasonItem
{
    public RewardDefinition RewardDefinition;

    /// <summary>The chapter whose looks the stage borrows.</summary>
    public IChapterDefinition ChapterDefinitionNewArt;

    public StageInfo StageInfo;
}

public sealed class ChapterIndexDelta
{
    public int SelectionIndex;
    public int Delta;
}

public sealed class PowerPerLevel
{
    public int SelectionIndex;

    /// <summary>Of the power that the season's start chapter requires.</summary>
    public int MultiplierPercent;
}
