/*
 * Holds the settings of the race: its size, the prizes by place and the avatars kept from rivals.
 * The service reads them through the interface.
 */
using Brimvale.Common.LiveEvents;
using Brimvale.Common.Players;
using Brimvale.Common.Rewards;

namespace Brimvale.Features.Events.ChapterRace;

public interface IChapterRaceConfig : ILiveEventConfig
{
    /// <summary>With the player.</summary>
    int PlayerCount { get; }

    /// <summary>By place, from the first; a list may end early or have gaps.</summary>
    IReadOnlyList<RewardDefinition?> RankRewardsRevamp { get; }
    IReadOnlyList<RewardDefinition?> SecondaryRankRewardsRevamp { get; }
    IReadOnlyList<IPlayerAvatarIconDefinition> PlayerAvatarDefinitionToExcludeForBots { get; }
}

public sealed class ChapterRaceConfig : BaseLiveEventConfig, IChapterRaceConfig
{
    /// <summary>
    /// The service makes one rival fewer than this, so 50 means 49 rivals and the player.
    /// </summary>
    int _playerCount = 50;
    /// <summary>
    /// Index 0 is the first place. Both lists are paid for the same rank, and a null or missing
    /// entry adds nothing.
    /// </summary>
    List<RewardDefinition?> _rankRewardsRevamp = [], _secondaryRankRewardsRevamp = [];
    List<IPlayerAvatarIconDefinition> _playerAvatarDefinitionToExcludeForBots = [];

    public int PlayerCount => _playerCount;
    public IReadOnlyList<RewardDefinition?> RankRewardsRevamp => _rankRewardsRevamp;
    public IReadOnlyList<RewardDefinition?> SecondaryRankRewardsRevamp => _secondaryRankRewardsRevamp;
    public IReadOnlyList<IPlayerAvatarIconDefinition> PlayerAvatarDefinitionToExcludeForBots => _playerAvatarDefinitionToExcludeForBots;
}
