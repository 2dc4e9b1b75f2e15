using Brimvale.Common.Heroes;
using Brimvale.Common.Pantheon;
using Brimvale.Core.PanelService;

namespace Brimvale.Features.Battle.Pantheon;

/// <summary>A match that the player has won, all counted and stored already.</summary>
/// <param name="leagueBeforeScoreProcess">None if the match has not moved the player.</param>
/// <param name="nextLeagueItem">None in the last league.</param>
/// <param name="showRankingScoreProgress">False for a match that did not count.</param>
public sealed class UIPantheonWinPanelData(Action? onPanelClose, long scoreBeforeMatch, long scoreChange,
    IPantheonSeasonLeagueItem? leagueBeforeScoreProcess, IPantheonSeasonLeagueItem currentLeagueItem,
    IPantheonSeasonLeagueItem? nextLeagueItem, int purpleStarsAmount, IHeroDefinition heroDefinition,
    bool showRankingScoreProgress) : UIPanelData
{
    public Action? OnPanelClose => onPanelClose;
    public long ScoreBeforeMatch => scoreBeforeMatch;
    public long ScoreChange => scoreChange;
    public IPantheonSeasonLeagueItem? LeagueBeforeScoreProcess => leagueBeforeScoreProcess;
    public IPantheonSeasonLeagueItem CurrentLeagueItem => currentLeagueItem;
    public IPantheonSeasonLeagueItem? NextLeagueItem => nextLeagueItem;
    public int PurpleStarsAmount => purpleStarsAmount;
    public IHeroDefinition HeroDefinition => heroDefinition;
    public bool ShowRankingScoreProgress => showRankingScoreProgress;
}

/// <param name="score">After the match. The season may have turned by the time that the panel opens.</param>
public sealed class UIPantheonLosePanelData(Action? onPanelClose, long score, long scoreChange, IHeroDefinition heroDefinition,
    IPantheonSeasonLeagueItem currentLeagueItem, IPantheonSeasonLeagueItem? nextLeagueItem, bool showRankingScoreProgress) : UIPanelData
{
    public Action? OnPanelClose => onPanelClose;
    public long Score => score;
    public long ScoreChange => scoreChange;
    public IHeroDefinition HeroDefinition => heroDefinition;
    public IPantheonSeasonLeagueItem CurrentLeagueItem => currentLeagueItem;
    public IPantheonSeasonLeagueItem? NextLeagueItem => nextLeagueItem;
    public bool ShowRankingScoreProgress => showRankingScoreProgress;
}

/// <summary>The end of a friendly match, in which both sides have a person.</summary>
public sealed class UIPantheonFriendlyWinPanelData(Action? onPanelClose, string winnerPlayerName) : UIPanelData
{
    public Action? OnPanelClose => onPanelClose;
    public string WinnerPlayerName => winnerPlayerName;
}
