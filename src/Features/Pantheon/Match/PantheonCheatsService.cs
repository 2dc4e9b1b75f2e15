/*
 * Keeps in memory the switches and power figures with which testers steer matches. PantheonService
 * and CurrentOpponent read IgnoreRemoteBotData at each use, so flipping it takes effect at their
 * next call.
 */
using Brimvale.Common.Cheats;
using Brimvale.Common.Pantheon;

namespace Brimvale.Features.Pantheon;

/// <summary>The testers' switches. They hold until the game ends.</summary>
public sealed class PantheonCheatsService : IPantheonCheatsService
{
    public bool UseInPlaceBattleGameSetup { get; set; } = true;
    public bool SkipVictoryWaves { get; set; }
    public bool IgnoreRemoteBotData { get; set; }
    public bool IsLeagueOverrideEnabled { get; private set; }
    public bool CanBotTakeAllRv { get; set; } = true;
    public bool RankingUpdatesEnabled { get; set; } = true;
    public bool SelectSkillsForBotInMainMode { get; set; }
    public bool IgnoreVictoryWavesCap { get; set; }
    public BigFloat PlayerNetPower { get; set; } = BigFloat.Zero;
    public BigFloat BotNetPower { get; set; } = BigFloat.Zero;
    public BigFloat PlayerOldPower { get; set; } = BigFloat.Zero;
    public BigFloat BotOldPower { get; set; } = BigFloat.Zero;
    public EPantheonLeagueType LeagueOverride { get; private set; } = EPantheonLeagueType.Wood;

    /// <summary>
    /// Sets both together, so the flag is never on without a league that was chosen.
    /// </summary>
    public void SetLeagueOverride(EPantheonLeagueType league) => (LeagueOverride, IsLeagueOverrideEnabled) = (league, true);
    /// <summary>
    /// LeagueOverride keeps the last league, so check IsLeagueOverrideEnabled before reading it.
    /// </summary>
    public void ClearLeagueOverride() => IsLeagueOverrideEnabled = false;
}
