using System.Collections;
using Brimvale.Common.GameConfigs.Configs;

namespace Brimvale.Features.Battle.Units;

/// <summary>The pauses between overlapping enemy turns, in seconds; a pause of zero lasts one frame.</summary>
public readonly record struct FastTurnDelays(
    float BetweenGroups, float BetweenWalkingMelee, float BetweenInRangeMelee, float BetweenRanged);

/// <summary>Lets the enemies take their turns overlapping, in three groups: those who walk, those who strike, those who shoot.</summary>
public static class FastUnitTurnUtility
{
    public static FastTurnDelays CreateWaitForSecondsDelays(GameSpeedUpConfig? config) =>
        config is { EnemiesSpeedUpEnabled: true }
            ? new(config.DelayBetweenEnemiesGroupsSeconds, config.DelayBetweenWalkingMeleeEnemiesUnitsSeconds,
                config.DelayBetweenInRangeMeleeEnemiesUnitsSeconds, config.DelayBetweenRangedEnemiesUnitsSeconds)
            : default;

    /// <summary>Starts the turns on <paramref name="holder"/> and ends when all have ended or the stop condition holds.</summary>
    public static IEnumerator MakeFastTurnForEnemyUnits(Component holder, IEnumerable<UnitBehaviour?> unitBehaviours, FastTurnDelays delays,
        Func<bool> stopIterationCondition)
    {
        var units = unitBehaviours.OfType<UnitBehaviour>().ToList();
        var walking = units.FindAll(unit => unit.UnitAttackType == UnitAttackType.Melee && !unit.IsInMeleeRange());
        var inRange = units.FindAll(unit => unit.IsInMeleeRange());
        var ranged = units.FindAll(unit => unit.UnitAttackType == UnitAttackType.Ranged);
        var pending = units.Count;

        yield return Group(walking, delays.BetweenWalkingMelee);
        if (walking.Count > 0 && inRange.Count > 0 && !stopIterationCondition()) yield return Pause(delays.BetweenGroups);
        yield return Group(inRange, delays.BetweenInRangeMelee);
        if (inRange.Count > 0 && ranged.Count > 0 && !stopIterationCondition()) yield return Pause(delays.BetweenGroups);
        yield return Group(ranged, delays.BetweenRanged);
        while (pending > 0 && !stopIterationCondition()) yield return null;

        IEnumerator Group(List<UnitBehaviour> group, float delay) =>
            MakeFastTurnForSelectedUnitsGroup(holder, group, delay, stopIterationCondition, () => pending--);
    }

    /// <summary>Starts the turns from the last unit to the first; the callback runs once for each, when it is done or skipped.</summary>
    public static IEnumerator MakeFastTurnForSelectedUnitsGroup(Component holder, List<UnitBehaviour> units, float delayBetweenUnits,
        Func<bool> stopIterationCondition, Action decrementUnitCallback)
    {
        for (var i = units.Count - 1; i >= 0; i--)
        {
            if (i < units.Count - 1 && !stopIterationCondition()) yield return Pause(delayBetweenUnits);

            if (stopIterationCondition()) decrementUnitCallback();
            else holder.StartRoutine(units[i].MakeTurnCoroutine(decrementUnitCallback));
        }
    }

    static object? Pause(float seconds) => seconds > 0 ? Wait.Seconds(seconds) : null;
}
