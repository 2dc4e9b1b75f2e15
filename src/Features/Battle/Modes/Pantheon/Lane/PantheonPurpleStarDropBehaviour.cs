using Brimvale.Features.Battle.Flow;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Pantheon;

/// <summary>The purple stars of the player's victory waves. They lie with random enemies, and are gathered when the wave is won.</summary>
public sealed class PantheonPurpleStarDropBehaviour : PurpleStarDropBehaviour
{
    IPantheonBattleLevelBehaviour _battle;
    IPantheonBattleConfig _config;

    void Construct(IPantheonBattleLevelBehaviour battle, IPantheonBattleConfig config) => (_battle, _config) = (battle, config);

    public override void InitializeLevelComponent()
    {
        base.InitializeLevelComponent();
        Events.OnStartWaveBattle += AssignDroppers;
        Events.OnEndWaveBattle += Collect;
    }

    /// <summary>The hero has fallen: what lies on the ground is his all the same.</summary>
    public void TryStartCollectionForInterruptedLoss() => Collect();

    public override int GetWavePurpleStarAmount(int waveIndex)
    {
        var (none, one, two) = (MathF.Max(0, _config.VictoryWavePurpleStarsDropNoneChance),
            MathF.Max(0, _config.VictoryWavePurpleStarsDropOneChance), MathF.Max(0, _config.VictoryWavePurpleStarsDropTwoChance));
        var total = _battle.IsBonusWave ? none + one + two : 0;
        ReportChance(total > 0 ? (one + two) / total : 0);
        if (total <= 0) return 0;

        var roll = World.Random.Value() * total;
        return roll < none ? 0 : roll < none + one ? 1 : 2;
    }

    protected override int CountWaveEnemies() => 0;

    protected override void CountBattle() { }

    // They are dealt out when the wave is complete.
    protected override void OnEnemyAdded(AttackableBehaviour enemy) { }

    void AssignDroppers()
    {
        var enemies = Attackables.AliveEnemyAttackables.ToArray();
        if (enemies.Length == 0) return;

        World.Random.Shuffle(enemies);
        foreach (var sharers in Enumerable.Range(0, PendingStars).GroupBy(star => star % enemies.Length).ToList())
            GiveStars(enemies[sharers.Key], sharers.Count());
    }

    void Collect() => CollectStars(fastExit: true, static () => { });
}
