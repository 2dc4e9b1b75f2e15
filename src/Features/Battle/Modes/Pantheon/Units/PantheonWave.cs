using Brimvale.Common.Pantheon;

namespace Brimvale.Features.Battle.Pantheon;

/// <summary>Which troops a wave brings, by the counts that the lane's hero has among his stats.</summary>
/// <param name="own">The troops that attack this lane.</param>
/// <param name="other">Those that attack the other one; some of them may have been sent over.</param>
public sealed class PantheonWave(RuntimeStatsContainer stats, IReadOnlyList<IPantheonUnitDefinition> own,
    IReadOnlyList<IPantheonUnitDefinition> other, ILog log)
{
    public const int MAX_ENEMIES_TO_SPAWN_TOGETHER = 8;

    /// <summary>In the order in which they come. A kind of which there is no troop ends the list.</summary>
    public List<IPantheonUnitDefinition> GetEnemiesToSpawn()
    {
        var league = SA.PantheonStats;
        IEnumerable<IPantheonUnitDefinition?> wave =
        [
            .. Normal(UnitAttackType.Melee, league.MeleeEnemiesToSpawn, league.MeleeEnemiesToSpawnFromOpponent),
            .. Own(UnitGradeType.Elite, UnitAttackType.Melee, league.MeleeEliteEnemiesToSpawn),
            .. Normal(UnitAttackType.Ranged, league.RangeEnemiesToSpawn, league.RangeEnemiesToSpawnFromOpponent),
            .. Own(UnitGradeType.Elite, UnitAttackType.Ranged, league.RangeEliteEnemiesToSpawn),
            .. Bosses(CountOf(league.BossEnemiesToSpawn)),
        ];
        return [.. wave.TakeWhile(troop => troop != null).OfType<IPantheonUnitDefinition>().Take(MAX_ENEMIES_TO_SPAWN_TOGETHER)];
    }

    /// <summary>Half a troop counts as one.</summary>
    public int CountOf(StatAttribute? attribute) => attribute == null ? 0 : Math.Max(0, (int)Math.Ceiling((double)stats[attribute]));

    public IPantheonUnitDefinition? Find(UnitGradeType grade, UnitAttackType attackType, bool fromOpponent = false)
    {
        var kind = new PantheonUnitKind(grade, attackType);
        var found = (fromOpponent ? other : own).FirstOrDefault(troop => PantheonUnitKind.Of(troop) == kind);
        if (found == null && grade != UnitGradeType.Boss)
            log.Error($"[PantheonEnemiesSpawner] This lane has no {grade} {attackType} troop.");
        return found;
    }

    /// <summary>A side has one boss, of either kind.</summary>
    public IPantheonUnitDefinition? GetBoss() =>
        Find(UnitGradeType.Boss, UnitAttackType.Ranged) ?? Find(UnitGradeType.Boss, UnitAttackType.Melee);

    IEnumerable<IPantheonUnitDefinition?> Normal(UnitAttackType attackType, StatAttribute amount, StatAttribute fromOpponent)
    {
        var count = CountOf(amount);
        var guests = Math.Min(count, CountOf(fromOpponent));
        for (var i = 0; i < count; i++) yield return Find(UnitGradeType.Normal, attackType, i < guests);
    }

    IEnumerable<IPantheonUnitDefinition?> Bosses(int count)
    {
        var boss = GetBoss();
        if (boss == null && count > 0) log.Error("[PantheonEnemiesSpawner] This lane has no boss.");
        return Enumerable.Repeat(boss, count);
    }

    IEnumerable<IPantheonUnitDefinition?> Own(UnitGradeType grade, UnitAttackType attackType, StatAttribute amount)
    {
        for (var i = CountOf(amount); i > 0; i--) yield return Find(grade, attackType);
    }
}
