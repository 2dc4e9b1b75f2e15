/*
 * Logs the opening of the raid's menu and the start and finish of a battle, from figures that the
 * caller hands in.
 */
namespace Brimvale.Common.Guild;

/// <summary>The raid in the play log.</summary>
public interface IGuildBossRaidAnalyticsService
{
    void TrackGuildBossRaidBattleStarted(int waveNumber, int difficulty, int attemptsCount, bool isLastWave, string heroID,
        float bossHealth, string bossID, float gearMean, float perkCount, int heroLevel, float cardUpgradeMean);

    /// <summary>
    /// Here heroID follows bossHealth, while at the start it precedes it; swapped neighbours of one
    /// type, such as gearMean and perkCount, would still compile.
    /// </summary>
    void TrackGuildBossRaidBattleFinished(int waveNumber, int difficulty, int attemptsCount, bool isLastWave, float damageDonePercent,
        float bossHealth, string heroID, float duration, string bossID, float gearMean, float perkCount, int heroLevel,
        float cardUpgradeMean, float petLevelMean, int petBuildLevel, int heroesBonusPerkCount, long damageDealtHP, string eventId,
        int guildCoinsDistributed);

    void TrackGuildBossRaidMenuOpened(int currentDifficulty, string bossID);
}
