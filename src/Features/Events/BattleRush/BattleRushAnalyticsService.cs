/*
 * Reports the start and the finish of the event's battles as two custom events. Describe gives
 * both the same properties, so a finish can be set beside its start, and Track sends both in the
 * same category to the same provider.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.BattleRush;
using Brimvale.Common.Campaign;

namespace Brimvale.Features.Events.BattleRush;

public sealed class BattleRushAnalyticsService(IAnalyticsService analytics, IMainChapterService chapters) : IBattleRushAnalyticsService
{
    public void TrackBattleRushBattleStarted(int waveNumber, int currentChapterNumber, int attemptsCount, bool isLastWave) =>
        Track("battle_rush_game_start", Describe(waveNumber, currentChapterNumber, attemptsCount, isLastWave));

    /// <summary>
    /// The finish adds the outcome to the shared properties: true for a win, false for a loss.
    /// </summary>
    public void TrackBattleRushBattleFinished(int waveNumber, int currentChapterNumber, int attemptsCount, bool isLastWave, bool hasWon) =>
        Track("battle_rush_game_finish",
            new(Describe(waveNumber, currentChapterNumber, attemptsCount, isLastWave)) { ["status"] = hasWon });

    /// <summary>
    /// The top completed chapter is not passed in but read at the moment of the report.
    /// </summary>
    Dictionary<string, object> Describe(int wave, int stage, int attempts, bool isLastWave) => new()
    {
        ["max_chapter_completed"] = chapters.GetTopCompletedChapter(),
        ["wave_number"] = wave,
        ["current_chapter_number"] = stage,
        ["attempt_count"] = attempts,
        ["is_last_wave"] = isLastWave,
    };

    void Track(string name, Dictionary<string, object> properties) =>
        analytics.TrackCustomEvent(name, "custom", EAnalyticaProviderType.ZarnokAnalytics, properties);
}
