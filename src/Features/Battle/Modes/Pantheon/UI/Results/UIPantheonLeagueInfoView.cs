/*
 * Turns the result of a match into the steps that the progress bar plays. After a win,
 * SetAnimationData stores the scores and leagues and stands the bar at the old score,
 * AnimateProgressBar fills it, and AnimateInNewLeague goes on in the league just reached. Both
 * animations read the stored fields, so SetAnimationData has to come first. UpdateLeagueData is
 * the short way without a score from before: it sets up the bar and fills it at once.
 */
using Brimvale.Common.Pantheon;
using Brimvale.Engine.Interface;

namespace Brimvale.Features.Battle.Pantheon;

/// <summary>What a match has done to the player's place in the league.</summary>
public sealed class UIPantheonLeagueInfoView : Component
{
    UIPantheonBattleLeagueProgressBarView _progressBarView;

    /// <summary>The place among all, for those in the last league.</summary>
    Text? _globalRank;

    Text? _globalRankValue;
    SceneObject? _rankContainer;

    IPantheonSeasonService _season;
    long _scoreBeforeMatch;
    long _scoreAfterMatch;
    IPantheonSeasonLeagueItem? _leagueBeforeMatch;
    IPantheonSeasonLeagueItem _currentLeague;
    IPantheonSeasonLeagueItem? _nextLeague;

    void Construct(IPantheonSeasonService season) => _season = season;

    /// <summary>The league's badge on the bar.</summary>
    public Image Badge => _progressBarView.CurrentLeagueIcon;

    /// <summary>
    /// True for a rise only: no league from before, the same league or a lower one gives false.
    /// </summary>
    public bool LeagueChanged => _leagueBeforeMatch != null && _leagueBeforeMatch.LeagueType < _currentLeague.LeagueType;

    /// <summary>The league whose bar is filled first.</summary>
    IPantheonSeasonLeagueItem BarLeague => LeagueChanged ? _leagueBeforeMatch! : _currentLeague;

    public void UpdateLeagueData(long score, IPantheonSeasonLeagueItem currentLeagueItem, IPantheonSeasonLeagueItem? nextLeagueItem)
    {
        (_currentLeague, _nextLeague) = (currentLeagueItem, nextLeagueItem);
        // Reads _currentLeague, so the fields have to be set before this.
        ShowRank();
        _progressBarView.SetProgressAndAnimate(score, currentLeagueItem, nextLeagueItem);
    }

    public void SetAnimationData(long scoreBeforeMatch, long scoreChange, IPantheonSeasonLeagueItem? leagueBeforeMatch,
        IPantheonSeasonLeagueItem currentLeague, IPantheonSeasonLeagueItem? nextLeague)
    {
        (_scoreBeforeMatch, _scoreAfterMatch) = (scoreBeforeMatch, scoreBeforeMatch + scoreChange);
        (_leagueBeforeMatch, _currentLeague, _nextLeague) = (leagueBeforeMatch, currentLeague, nextLeague);

        var (start, end) = (BarLeague.StartPoints, BarLeague.EndPoints);
        var shown = Math.Clamp(scoreBeforeMatch, start, end);
        // After a rise the bar still shows the old league, and the badge at its far end is the
        // league that was reached.
        _progressBarView.SetupBar(BarLeague, LeagueChanged ? currentLeague : nextLeague);
        _progressBarView.SetSliderImmediate(UIPantheonBattleLeagueProgressBarView.GetPosition(shown, start, end), shown);
        ShowRank();
    }

    /// <summary>
    /// A rise is told in two fills. With 380 points, a gain of 50 and leagues that meet at 400,
    /// this one runs from 380 to 400, and AnimateInNewLeague runs from 400 to 430.
    /// </summary>
    public void AnimateProgressBar(Action? onComplete = null) => _progressBarView.AnimateProgress(
        _scoreBeforeMatch, LeagueChanged ? BarLeague.EndPoints : _scoreAfterMatch, BarLeague.StartPoints, BarLeague.EndPoints, onComplete);

    public void AnimateInNewLeague()
    {
        var (start, end) = (_currentLeague.StartPoints, _currentLeague.EndPoints);
        _progressBarView.SetupBar(_currentLeague, _nextLeague);
        _progressBarView.AnimateProgress(start, _scoreAfterMatch, start, end, null);
    }

    void ShowRank()
    {
        // A season that has turned since the match has ranks of its own.
        var isRanked = _currentLeague.IsLastLeague && _season.CurrentLeagueItem == _currentLeague;
        // No rank is looked up outside the last league, and missing season data also gives null;
        // either way the container is hidden below.
        var player = isRanked ? _season.SeasonServerData?.SeasonLeaderboardData?.PlayerLeaderboardItem : null;
        _rankContainer?.SetActive(player != null);
        if (player?.RankedUserInfo is not { } info) return;

        // Places 1 to 99 are written out, as "#7"; anything else, 0 and 100 included, becomes
        // "#99+".
        _globalRank?.Value = info.GetRank() is >= 1 and <= 99 and var rank ? $"#{rank}" : "#99+";
        _globalRankValue?.Value = $"{info.GetPoints()}";
    }
}
