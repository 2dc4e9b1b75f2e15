using Brimvale.Common.Analytics;

namespace Brimvale.Common.Battle;

/// <summary>The counters of the current battle, in any mode. They stay readable until the next battle clears them.</summary>
public interface IBattleStatisticsContainer
{
    int WavesCleared { get; }
    int EnemiesKilled { get; }
    BigFloat HPHealed { get; }
    int BallsMultiplied { get; }
    int BallsCollected { get; }
    int CritCount { get; }
    int SkillsPurchased { get; }
    int SkillsRerolledCount { get; }
    string PlayerHeroId { get; set; }

    /// <summary>The container's own totals, to be added to directly.</summary>
    DamageStatisticsData GetDamageStatisticsData();

    void AddWavesCleared(int count);
    void AddEnemiesKilled(int count);
    void AddHPHealed(BigFloat hp);
    void AddBallsMultiplied(int count);
    void AddBallsCollected(int count);
    void AddCritCount(int count);
    void AddSkillsPurchased(int count);
    void AddSkillsRerolledCount(int count);
    void IncrementRevivesWithRvDone();
    void IncrementRevivesWithDiamondsDone();
    AnalyticsReviveData GetReviveData();

    /// <summary>Zeroes every counter and keeps the hero.</summary>
    void Clear();
}
