namespace Brimvale.Common.BattleRush;

/// <summary>Reports each wave of a stage. Waves count from 1, and so do the stages, which the reports call chapters.</summary>
public interface IBattleRushAnalyticsService
{
    void TrackBattleRushBattleStarted(int waveNumber, int currentChapterNumber, int attemptsCount, bool isLastWave);
    void TrackBattleRushBattleFinished(int waveNumber, int currentChapterNumber, int attemptsCount, bool isLastWave, bool hasWon);
}
