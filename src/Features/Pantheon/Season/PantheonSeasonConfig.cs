/*
 * Holds the settings of a league season: the ranking values, the leagues with their score ranges
 * and rewards, and whether a season's end demotes. The definition classes keep the values in
 * private fields and offer them through read-only interfaces, on which the ranking calculator and
 * the league items depend.
 */
using Brimvale.Common.Localization;
using Brimvale.Common.Pantheon;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.Pantheon;

public interface IPantheonSeasonConfig
{
    /// <summary>The designers' values. The services take <see cref="IPantheonRankingConfig"/>, which the server may have changed.</summary>
    IPantheonRankingConfig RankingConfig { get; }

    /// <summary>Lowest first, without gaps.</summary>
    IReadOnlyList<IPantheonLeagueConfig> LeagueConfigs { get; }

    bool ShouldDemoteOnSeasonReset { get; }
}

public interface IPantheonLeagueConfig
{
    EPantheonLeagueType Type { get; }
    int ScoreStart { get; }
    /// <summary>
    /// The first score that is no longer in the league: with a start of 100 and an end of 200, 199
    /// is inside and 200 is not.
    /// </summary>
    int ScoreEndExclusive { get; }
    string Name { get; }
    string NumberString { get; }
    string Icon { get; }
    IReadOnlyList<RewardDefinition> SeasonEndRewards { get; }
}

public sealed class PantheonSeasonConfig : Definition, IPantheonSeasonConfig
{
    PantheonRankingConfig _rankingConfig;
    List<PantheonLeagueConfig> _leagueConfigs = [];

    /// <summary>At the end of a season everybody goes to the start of the league below, rather than staying where they are.</summary>
    bool _shouldDemoteOnSeasonReset = true;

    public IPantheonRankingConfig RankingConfig => _rankingConfig;
    /// <summary>
    /// This is the list itself, not a copy, seen through the interface.
    /// </summary>
    public IReadOnlyList<IPantheonLeagueConfig> LeagueConfigs => _leagueConfigs;
    public bool ShouldDemoteOnSeasonReset => _shouldDemoteOnSeasonReset;
}

public sealed class PantheonLeagueConfig : Definition, IPantheonLeagueConfig
{
    EPantheonLeagueType _type;
    StringWithTranslation _name = StringWithTranslation.Empty;
    string _numberString = "";
    string _icon = "";
    PantheonLeagueScoreRange _scoreRange = new();
    List<RewardDefinition> _seasonEndRewards = [];

    ILocalizationService? _localization;

    public EPantheonLeagueType Type => _type;
    public int ScoreStart => _scoreRange.Start;
    public int ScoreEndExclusive => _scoreRange.EndExclusive;
    /// <summary>
    /// Translated anew at each read. The default text stands in while there is no localization
    /// service, or when it returns null.
    /// </summary>
    public string Name => _localization?.GetTranslation(_name) ?? _name.DefaultValue;
    public string NumberString => _numberString;
    public string Icon => _icon;
    public IReadOnlyList<RewardDefinition> SeasonEndRewards => _seasonEndRewards;

    void Construct(ILocalizationService? localization = null) => _localization = localization;
}

public sealed class PantheonLeagueScoreRange
{
    public int Start;
    public int EndExclusive;
}
