using Brimvale.Common.Heroes;
using Brimvale.Common.Pantheon;
using Brimvale.Core.PanelService;

namespace Brimvale.Features.Battle.Pantheon;

/// <summary>A match that the player has won, all counted and stored already.</summary>
/// <param name="LeagueBeforeScoreProcess">None if the match has not moved the player.</param>
/// <param name="NextLeagueItem">None in the last league.</param>
/// <param name="ShowRankingScoreProgress">False for a match that did not count.</param>
public sealed record UIPantheonWinPanelData(Action? OnPanelClose, long ScoreBeforeMatch, long ScoreChange,
    IPantheonSeasonLeagueItem? LeagueBeforeScoreProcess, IPantheonSeasonLeagueItem CurrentLeagueItem,
    IPantheonSeasonLeagueItem? NextLeagueItem, int PurpleStarsAmount, IHeroDefinition HeroDefinition,
    bool ShowRankingScoreProgress) : UIPanelData;

/// <param name="Score">After the match. The season may have turned by the time that the panel opens.</param>
public sealed record UIPantheonLosePanelData(Action? OnPanelClose, long Score, long ScoreChange, IHeroDefinition HeroDefinition,
    IPantheonSeasonLeagueItem CurrentLeagueItem, IPantheonSeasonLeagueItem? NextLeagueItem, bool ShowRankingScoreProgress) : UIPanelData;

/// <summary>The end of a friendly match, in which both sides have a person.</summary>
public sealed record UIPantheonFriendlyWinPanelData(Action? OnPanelClose, string WinnerPlayerName) : UIPanelData;
