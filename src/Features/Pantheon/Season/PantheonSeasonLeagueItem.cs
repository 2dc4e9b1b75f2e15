/*
 * Presents one league's config as a season league item, reading each value when asked; whether the
 * league is the last must be passed in, as a single config cannot tell.
 */
using Brimvale.Common.Pantheon;
using Brimvale.Common.Rewards;

namespace Brimvale.Features.Pantheon;

public sealed class PantheonSeasonLeagueItem(IPantheonLeagueConfig config, bool isLastLeague) : IPantheonSeasonLeagueItem
{
    public EPantheonLeagueType LeagueType => config.Type;
    public int StartPoints => config.ScoreStart;
    public int EndPoints => config.ScoreEndExclusive;
    public string Name => config.Name;
    public string NumberString => config.NumberString;
    public bool IsLastLeague => isLastLeague;
    public string Icon => config.Icon;
    public IReadOnlyList<RewardDefinition> SeasonEndRewardDefinitions => config.SeasonEndRewards;
}
