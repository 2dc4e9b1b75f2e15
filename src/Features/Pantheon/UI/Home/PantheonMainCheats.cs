/*
 * Builds a page of cheats that read and change the league's season, rating and matches through the
 * season and cheat services. GetCheats takes the current values for its notes and fields, and its
 * buttons call the private methods further down. Changes to the season's dates go through
 * ApplySeasonConfig, which lets one request run at a time and reboots the game only after it is
 * confirmed. The numbers for simulated matches live in this object, so they last as long as it
 * does.
 */
using System.Globalization;
using System.Text;
using Brimvale.Common.Cheats;
using Brimvale.Common.GameFlow;
using Brimvale.Common.Pantheon;
using Brimvale.UI.Panels;

namespace Brimvale.UI.Pantheon;

/// <summary>For testers: the league's switches and rating, matches never fought, seasons on demand. Results go to the log.</summary>
public sealed class PantheonMainCheats(IPantheonCheatsService cheats, IPantheonSeasonService season, ScenePanels panels,
    IGameFlowService gameFlow, TimeProvider time, ILog log) : ICheatPage
{
    const int MIN_LEAGUE_VALUE = (int)EPantheonLeagueType.Wood;
    const int MAX_LEAGUE_VALUE = (int)EPantheonLeagueType.Immortal;
    const int SEASON_LENGTH_DAYS = 14;
    /// <summary>
    /// Derived from the days, because the service is given the length in days while start times are
    /// reckoned in seconds: 14 days are 1,209,600 seconds.
    /// </summary>
    const int SEASON_LENGTH_SECONDS = SEASON_LENGTH_DAYS * 24 * 60 * 60;
    /// <summary>
    /// Puts the start of a season a minute into the past, so that it has already begun when the new
    /// dates are applied.
    /// </summary>
    const int ACTIVE_SEASON_BUFFER_SECONDS = 60;
    const int SecondsUntilTheEnd = 30;
    const int MatchesPrinted = 10;

    /// <summary>The server takes no more.</summary>
    const int MostGlory = 1_000_000;

    /// <summary>
    /// The win button reads this when it is pressed, not when the page is built, so a number
    /// entered just before counts.
    /// </summary>
    int _winWaves = 5;
    int _loseWave = 8;
    /// <summary>
    /// True from the sending of a season request until one of its two callbacks runs. Both must
    /// clear it, or no further request could be sent.
    /// </summary>
    bool _isApplyingSeasonConfig;

    public string Title => "League";

    public IEnumerable<Cheat> GetCheats() =>
    [
        new CheatNote($"Season {season.SeasonId}, {season.CurrentLeagueItem?.LeagueType}, {season.MatchHistoryCount} matches, "
            + $"latest rating change {season.LastRatingDelta.ToString("F4", CultureInfo.InvariantCulture)}"),
        CheatNumber.Whole("Glory", season.Score, score => SetScore(score), most: MostGlory),
        new CheatText("Rating deviation", Write(season.RatingDeviation, "F1"), text => Set(text, season.DebugSetRatingDeviation, "RD")),
        new CheatText("Volatility", Write(season.Volatility, "F6"), text => Set(text, season.DebugSetSigma, "Sigma")),
        new CheatButton("Forget all matches", () => season.DebugSetDelta(0)),

        CheatNumber.Whole("Victory waves of a win", _winWaves, waves => _winWaves = waves, least: 1),
        new CheatButton("Win a match", () => Simulate(_winWaves, losingWave: 0, isWin: true)),
        CheatNumber.Whole("Last wave of a loss", _loseWave, wave => _loseWave = wave, least: 1),
        new CheatButton("Lose a match", () => Simulate(victoryWaves: 0, _loseWave, isWin: false)),
        new CheatButton("Log the latest matches", PrintMatchHistory),

        new CheatButton("Choose the next opponent", () => panels.Current?.Open<IUIPantheonFriendlyHeroSelectionPanel>(
            new UIPantheonFriendlyHeroSelectionPanelData(EPantheonGameModeType.Main))),
        new CheatSwitch("Matches change the rating", cheats.RankingUpdatesEnabled, isOn => cheats.RankingUpdatesEnabled = isOn),
        new CheatSwitch("Opponents are the player's own build", cheats.IgnoreRemoteBotData, isOn => cheats.IgnoreRemoteBotData = isOn),
        new CheatSwitch("Pick the opponent's cards too", cheats.SelectSkillsForBotInMainMode,
            isOn => cheats.SelectSkillsForBotInMainMode = isOn),
        new CheatSwitch("Opponents may take all cards", cheats.CanBotTakeAllRv, isOn => cheats.CanBotTakeAllRv = isOn),
        new CheatSwitch("No victory waves", cheats.SkipVictoryWaves, isOn => cheats.SkipVictoryWaves = isOn),
        new CheatSwitch("Victory waves without end", cheats.IgnoreVictoryWavesCap, isOn => cheats.IgnoreVictoryWavesCap = isOn),
        new CheatSwitch("Heroes fight where they stand", cheats.UseInPlaceBattleGameSetup, isOn => cheats.UseInPlaceBattleGameSetup = isOn),

        new CheatNote(cheats.IsLeagueOverrideEnabled ? $"Plays as if in {cheats.LeagueOverride}" : "Plays in its own league"),
        new CheatButton("League above", () => OverrideLeague(1)),
        new CheatButton("League below", () => OverrideLeague(-1)),
        new CheatButton("Own league", ClearLeagueOverride),

        new CheatButton("Next season (restarts the game)", () => MoveSeason(
            secondsPast: ACTIVE_SEASON_BUFFER_SECONDS, id => $"Advancing season: {id} -> {id + 1}.")),
        new CheatButton("Season ends in half a minute (restarts the game)", () => MoveSeason(
            secondsPast: -SecondsUntilTheEnd, id => $"Season {id} will end in ~{SecondsUntilTheEnd} seconds.")),
        new CheatButton("Begin with season 1 (restarts the game)", () => ApplySeasonConfig(
            Now - ACTIVE_SEASON_BUFFER_SECONDS, "Resetting seasons to an already-active season.")),
    ];

    /// <summary>
    /// Unix time in seconds, the unit in which the start of the first season is passed on.
    /// </summary>
    long Now => time.GetUtcNow().ToUnixTimeSeconds();

    static string Write(float value, string format) => value.ToString(format, CultureInfo.InvariantCulture);

    void SetScore(long score)
    {
        season.DebugSetScore(score);
        Log($"Score set to {score}");
    }

    /// <summary>
    /// Text that is no number, and NaN or infinity, is dropped without a message, so the old value
    /// stays. Parsing and writing both use the invariant culture, with a point for decimals on any
    /// device.
    /// </summary>
    void Set(string text, Action<float> set, string name)
    {
        if (!float.TryParse(text, CultureInfo.InvariantCulture, out var value) || !float.IsFinite(value)) return;
        set(value);
        Log($"{name} set to {Write(value, "F1")}");
    }

    void OverrideLeague(int step)
    {
        // Steps from the league already forced, or from the highest one reached if none is, so the
        // first press moves one league away from the player's best.
        var selected = (int)(cheats.IsLeagueOverrideEnabled ? cheats.LeagueOverride : season.HighestLeagueReached) + step;
        // Wraps at both ends: one above Immortal is Wood, and one below Wood is Immortal. This
        // needs the two constants to stay the lowest and highest leagues.
        var league = selected > MAX_LEAGUE_VALUE ? MIN_LEAGUE_VALUE : selected < MIN_LEAGUE_VALUE ? MAX_LEAGUE_VALUE : selected;
        cheats.SetLeagueOverride((EPantheonLeagueType)league);
        log.Warning($"Pantheon league override set to: {cheats.LeagueOverride}");
    }

    void ClearLeagueOverride()
    {
        cheats.ClearLeagueOverride();
        log.Warning("Pantheon league override cleared");
    }

    void Simulate(int victoryWaves, int losingWave, bool isWin)
    {
        // Kept from before the match, since the service holds only the new values once the result
        // is processed and the log compares the two.
        var (league, score) = (season.CurrentLeagueItem?.LeagueType, season.Score);
        // The match is marked as started before its result is handed in, the order of a battle
        // that is really fought.
        season.MarkBattleStarted();
        season.ProcessMatchResult(victoryWaves, losingWave, isWin);
        Log($"{(isWin ? "WIN" : "LOSE")} on wave {(isWin ? victoryWaves : losingWave)} — Score: {score} -> {season.Score} "
            + $"({season.Score - score:+0;-0}), League: {league} -> {season.CurrentLeagueItem?.LeagueType}");
    }

    /// <summary>Moves the start of the first season so that the running one ended so many seconds ago.</summary>
    void MoveSeason(int secondsPast, Func<int, string> describe)
    {
        // Counts back whole seasons from now, taking them to run without gaps from season 1. In
        // season 3 with 60 seconds past, the start is 3 × 1,209,600 + 60 seconds ago, so season 3
        // ended a minute ago; with -30 it ends in half a minute. The cast to long keeps the
        // product from overflowing an int at high season numbers. Without a season id there is
        // nothing to count from, so only an error is logged.
        if (season.SeasonId > 0)
            ApplySeasonConfig(Now - (long)season.SeasonId * SEASON_LENGTH_SECONDS - secondsPast, describe(season.SeasonId));
        else log.Error("[Pantheon Cheat] No active season id is available. Use Reset Seasons first to recreate an active season.");
    }

    void ApplySeasonConfig(long start, string message)
    {
        if (_isApplyingSeasonConfig)
        {
            Log("A season config update is already in progress.");
            return;
        }

        // Set before the request goes out, so that a callback that runs at once is not overwritten
        // and the page left locked.
        _isApplyingSeasonConfig = true;
        Log($"{message} Reboot will happen after backend confirmation.");
        // The reboot waits for the confirmation; a failure leaves the game running and allows
        // another try.
        season.DebugSetSeasonConfig(start, SEASON_LENGTH_DAYS, () =>
        {
            _isApplyingSeasonConfig = false;
            Log("Season config update confirmed. Rebooting...");
            gameFlow.RebootGame();
        }, () =>
        {
            _isApplyingSeasonConfig = false;
            log.Error("[Pantheon Cheat] Season config update failed. Reboot cancelled.");
        });
    }

    void PrintMatchHistory()
    {
        var matches = season.DebugGetMatchHistory();
        if (matches.Count == 0)
        {
            log.Error("[Pantheon Debug] No match history available.");
            return;
        }

        // The scores are worked out backwards from the present one, which needs the history to be
        // newest first. With a score of 1200 and changes of +20 and -15, the lines read 1180 ->
        // 1200 and then 1195 -> 1180.
        var after = season.Score;
        var shown = Math.Min(MatchesPrinted, matches.Count);
        var text = new StringBuilder($"[Pantheon Debug] Last {shown} matches (newest first). Current score: {after}, "
            + $"RD: {Write(season.RatingDeviation, "F1")}, BattleInProgress: {season.IsBattleInProgress()}");
        foreach (var (index, match) in matches.Take(shown).Index())
        {
            // The cast drops any fraction, so the scores are whole numbers while the change is
            // printed with one decimal.
            var before = (long)(after - match.ScoreChange);
            text.Append(CultureInfo.InvariantCulture, $"\n  [{index}] {(match.IsWin ? "WIN" : "LOSE")} ")
                .Append(CultureInfo.InvariantCulture, $"wave={(match.IsWin ? match.VictoryWaves : match.LosingWave)} ")
                .Append(CultureInfo.InvariantCulture, $"delta={match.ScoreChange:+0.0;-0.0} ({before} -> {after}) ")
                .Append(CultureInfo.InvariantCulture, $"league={match.LeagueBefore} date={match.MatchDate:yyyy-MM-dd HH:mm:ss}");
            // The score before this match is the score after the next older one.
            after = before;
        }
        log.Error(text.ToString());
    }

    void Log(string message) => log.Warning($"[Pantheon Cheat] {message}");
}
