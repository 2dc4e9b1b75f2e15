/*
 * Counts what happens in a battle so that reports and panels can read it. The battle code adds to
 * the counters as things happen, and damage goes straight into the shared object from
 * GetDamageStatisticsData. One container serves battle after battle: ABattleService clears it at
 * the start of each and then sets the hero id.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Campaign;

namespace Brimvale.Common.Battle;

public sealed class BattleStatisticsContainer : IBattleStatisticsContainer
{
    /// <summary>
    /// One object for the container's whole life, so a reference fetched earlier still shows the
    /// current totals after Clear.
    /// </summary>
    readonly DamageStatisticsData _damage = new();

    public int WavesCleared { get; set; }
    public int EnemiesKilled { get; set; }
    public BigFloat HPHealed { get; set; }
    public int BallsMultiplied { get; set; }
    public int BallsCollected { get; set; }
    public int CritCount { get; set; }
    public int SkillsPurchased { get; set; }
    public int SkillsRerolledCount { get; set; }
    /// <summary>
    /// Not on the interface, as is the next counter; its users read both through GetReviveData.
    /// </summary>
    public int RevivesWithRvDone { get; set; }
    public int RevivesWithDiamondsDone { get; set; }
    public string PlayerHeroId { get; set; } = "";

    /// <summary>What a saved battle has counted, for whoever hears of it when the battle is given up.</summary>
    public static BattleStatisticsContainer Of(BattleResumePoint saved) =>
        new() { EnemiesKilled = saved.EnemiesKilled, BallsCollected = saved.BallsCollected, CritCount = saved.CritCount };

    public DamageStatisticsData GetDamageStatisticsData() => _damage;

    public void AddWavesCleared(int count) => WavesCleared += count;
    public void AddEnemiesKilled(int count) => EnemiesKilled += count;
    public void AddHPHealed(BigFloat hp) => HPHealed += hp;
    public void AddBallsMultiplied(int count) => BallsMultiplied += count;
    public void AddBallsCollected(int count) => BallsCollected += count;
    public void AddCritCount(int count) => CritCount += count;
    public void AddSkillsPurchased(int count) => SkillsPurchased += count;
    public void AddSkillsRerolledCount(int count) => SkillsRerolledCount += count;
    public void IncrementRevivesWithRvDone() => RevivesWithRvDone++;
    public void IncrementRevivesWithDiamondsDone() => RevivesWithDiamondsDone++;

    /// <summary>
    /// A new snapshot on each call, which later revives do not change.
    /// </summary>
    public AnalyticsReviveData GetReviveData() => new() { RvRevives = RevivesWithRvDone, DiamondsRevives = RevivesWithDiamondsDone };

    public void Clear()
    {
        // Zeroes the fields instead of replacing the object that others may hold. A new counter
        // must be added to these chains, or it would run on into the next battle.
        _damage.TotalDamageDealt = _damage.NormalDamageDealt = _damage.SkillDamageDealt = _damage.PetDamageDealt = HPHealed = 0;
        WavesCleared = EnemiesKilled = BallsMultiplied = BallsCollected = CritCount = 0;
        SkillsPurchased = SkillsRerolledCount = RevivesWithRvDone = RevivesWithDiamondsDone = 0;
    }
}
