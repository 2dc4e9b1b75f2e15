/*
 * Ends the match and turns its outcome into a ranking, season pass XP and a result panel. The
 * fight state reports a fallen side to HandleBotLostFight or HandlePlayerLostFight. A fallen
 * opponent normally opens the victory waves instead of ending a league match, so the win is
 * settled later, when the player falls or the cap is reached. The won and lost endings enter their
 * final state first, which makes IsOver true and silences later reports, then run EndMatch and
 * open a panel after a delay. Friendly matches skip EndMatch and only name the winner.
 */
using Brimvale.Common.Cheats;
using Brimvale.Common.Heroes;
using Brimvale.Common.Localization;
using Brimvale.Common.Pantheon;
using Brimvale.Common.PurpleStars;
using Brimvale.Common.SeasonPass;

namespace Brimvale.Features.Battle.Pantheon;

// Who has won, what the season makes of it, and what the player is shown.
public sealed partial class PantheonBattleLevelBehaviour
{
    const string FirstPlayer = "lane.friendly.first", SecondPlayer = "lane.friendly.second";

    IPantheonCheatsService _cheats;
    IPurpleStarsWalletService _purpleStars;
    ISeasonPassService _seasonPass;
    IHeroesService _heroes;
    PantheonMainPanelHeroAnimationFlags _homecoming;
    ILocalizationService _localization;

    /// <summary>Victory waves that count: one from the moment in which the opponent falls.</summary>
    int VictoryWaves => IsBonusWave ? WaveNumber : 1;

    bool HasOpponentFallen => OpponentLaneLevelBehaviour.IsInLoseState();

    void Construct(IPantheonCheatsService cheats, IPurpleStarsWalletService purpleStars, ISeasonPassService seasonPass,
        IHeroesService heroes, PantheonMainPanelHeroAnimationFlags homecoming, ILocalizationService localization)
    {
        (_cheats, _purpleStars, _seasonPass) = (cheats, purpleStars, seasonPass);
        (_heroes, _homecoming, _localization) = (heroes, homecoming, localization);
    }

    /// <summary>
    /// Forfeiting once the opponent has fallen still counts as a win. Nothing happens in a friendly
    /// match, before the start or after the end, and no result panel is opened from here.
    /// </summary>
    public void ForfeitBattle()
    {
        if (IsFriendly || IsOver || _stateMachine == null) return;

        var isWin = HasOpponentFallen;
        RegisterCurrentWaveAsCompletedForAnalytics();
        EndMatch(isWin, isForfeit: true);
        Enter(isWin ? _winState : _loseState);
    }

    void HandleBotLostFight()
    {
        // Both may fall in one fight. The first fall decides.
        if (IsOver) return;

        if (IsFriendly)
        {
            ShowFriendlyWinScreen(FirstPlayer);
        }
        else if (_cheats.SkipVictoryWaves)
        {
            // The match ends inside this wave, so UpdateWaveData will not come to report it.
            // VictoryWaves is 1 at this point.
            RegisterCurrentWaveAsCompletedForAnalytics();
            ProcessPlayerWonMainMode();
        }
        else
        {
            // From here on the match is won, also if the game is closed before the first victory wave.
            if (IsRanked)
            {
                _season.UpdateBattleWave(VictoryWaves);
                _season.UpdateBattleIsBonusWave(true);
            }

            // This is only a request: the next UpdateWaveData restarts the count and sets
            // IsBonusWave. If the opponent falls in wave 7, the wave after it is victory wave 1,
            // not wave 8.
            _shouldActivateBonusWave = true;
            PlayerLaneLevelBehaviour.ActivateBonusMode();
            _botLaneLevelBehaviour.ShowEmptyPanel();
            OnOpponentLost?.Invoke();
        }
    }

    void HandlePlayerLostFight()
    {
        if (IsOver) return;

        if (IsFriendly)
        {
            ShowFriendlyWinScreen(HasOpponentFallen ? FirstPlayer : SecondPlayer);
            return;
        }

        // A victory wave in which the player falls is not reported as completed.
        if (!IsBonusWave) RegisterCurrentWaveAsCompletedForAnalytics();
        // If the opponent fell earlier in the same fight, this is a win with one victory wave,
        // because IsBonusWave is not set until the next wave begins.
        if (HasOpponentFallen) ProcessPlayerWonMainMode();
        else ProcessPlayerLostMainMode();
    }

    /// <summary>
    /// GotoRunningState has already counted one wave further, so with a cap of 10 the match is
    /// ranked with 11 victory waves.
    /// </summary>
    void HandleBonusWavesCapped() => ProcessPlayerWonMainMode();

    void ProcessPlayerWonMainMode()
    {
        Enter(_winState);
        ShowEmptyPanels();
        OnPlayerWon?.Invoke();
        // Must be read before EndMatch, whose ranking may change the league; the panel is given
        // the league before and after.
        var leagueBefore = _season.CurrentLeagueItem;
        var (scoreBefore, change, stars) = EndMatch(isWin: true, isForfeit: false);
        _homecoming.ReturningFromVictory = true;
        OpenLater<UIPantheonWinPanel>(new UIPantheonWinPanelData(GotoMainMenu, scoreBefore, change, leagueBefore,
            _season.CurrentLeagueItem!, _season.TryGetNextLeagueItem(), stars, GetPlayerHero(), IsRanked));
    }

    void ProcessPlayerLostMainMode()
    {
        Enter(_loseState);
        ShowEmptyPanels();
        OnPlayerLost?.Invoke();
        var (scoreBefore, change, _) = EndMatch(isWin: false, isForfeit: false);
        // This panel takes the new score, where the win panel takes the old one: 1200 with a
        // change of -30 is passed as 1170.
        OpenLater<UIPantheonLosePanel>(new UIPantheonLosePanelData(GotoMainMenu, scoreBefore + change, change, GetPlayerHero(),
            _season.CurrentLeagueItem!, _season.TryGetNextLeagueItem(), IsRanked));
    }

    void ShowFriendlyWinScreen(string winner)
    {
        Enter(_winState);
        ShowEmptyPanels();
        OpenLater<UIPantheonFriendlyWinPanel>(new UIPantheonFriendlyWinPanelData(GotoMainMenu, _localization.GetTranslation(winner)));
    }

    void ShowEmptyPanels()
    {
        _playerLaneLevelBehaviour.ShowEmptyPanel();
        _botLaneLevelBehaviour.ShowEmptyPanel();
    }

    IHeroDefinition GetPlayerHero() =>
        _heroes.GetHeroDefinition(PlayerLaneLevelBehaviour.PlayerBehavior.UnitCardWithStats.UnitDefinitionId)!;

    /// <summary>
    /// The caller builds the data at once, so the panel shows the values of the match's end, not
    /// those after the delay.
    /// </summary>
    void OpenLater<T>(Core.PanelService.UIPanelData data) =>
        World.Tweens.Call(_config.EndScreenDelay, () => _panels.Open<T>(data)).BoundTo(this);

    /// <summary>Ranks the match and pays its purple stars.</summary>
    (long ScoreBefore, long Change, int PurpleStars) EndMatch(bool isWin, bool isForfeit)
    {
        _season.ClearBattleInProgress();
        var stars = ClaimPantheonPurpleStarsForSeasonPass();
        var scoreBefore = _season.Score;
        // A win in victory wave 3 passes 3, 0, true; a loss in wave 5 passes 0, 5, false. The
        // score is read on both sides of this step, so it must stay between the two reads.
        if (IsRanked) _season.ProcessMatchResult(isWin ? VictoryWaves : 0, isWin ? 0 : WaveNumber, isWin);
        _analytics.FinishGame(isWin, isForfeit);

        // A first match that is lost teaches as much, and the result says that the next one counts.
        if (!isForfeit) _tutorial.SetPantheonGameplayCompleted(true);
        return (scoreBefore, _season.Score - scoreBefore, stars);
    }

    /// <summary>
    /// Moves the whole balance into the season pass, one XP for each star, and returns the number
    /// for the win panel. An empty wallet leaves the season pass untouched.
    /// </summary>
    int ClaimPantheonPurpleStarsForSeasonPass()
    {
        var stars = _purpleStars.CurrentBalance;
        if (stars <= 0) return 0;

        _purpleStars.TryToRemove(stars, RefreshMode.NoRefresh);
        _seasonPass.AddXP(stars);
        return stars;
    }
}
