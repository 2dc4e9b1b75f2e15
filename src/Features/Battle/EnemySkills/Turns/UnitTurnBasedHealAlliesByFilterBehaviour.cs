using System.Collections;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.EnemySkills;

/// <summary>Heals wounded allies in each acting turn. Parameters: the percent of their maximum health, then a filter key.</summary>
public sealed class UnitTurnBasedHealAlliesByFilterBehaviour : UnitTimedPassiveActionBehaviour
{
    const int HealPercentParamIndex = 0;

    bool _includeSelf;

    /// <summary>Played up to its action before the heal; without one the heal comes at once.</summary>
    UnitClip? _clip;

    UnitActionAlliesFilter _alliesFilter;
    IDamageNumbersService _numbers;

    void Construct(UnitActionAlliesFilter alliesFilter, IDamageNumbersService numbers)
    {
        _alliesFilter = alliesFilter;
        _numbers = numbers;
    }

    public override IEnumerator OnPassiveActionCoroutine()
    {
        var percent = Parameter(HealPercentParamIndex);
        if (!CanUse() || percent <= 0) yield break;

        var filter = Parameters.Select(each => each.StatAttribute).FirstOrDefault(_alliesFilter.IsFilterMarker);
        var allies = _alliesFilter.GetFilteredAllies(Unit, filter, _includeSelf);
        if (!allies.Exists(IsWounded)) yield break;

        yield return Unit.WindUp(_clip);
        foreach (var ally in allies.Where(IsWounded)) Heal(ally, ally.GetMaxHealth() * percent / 100);
    }

    static bool IsWounded(AttackableBehaviour ally) => AttackableBehaviour.IsAlive(ally) && ally.GetHealth() < ally.GetMaxHealth();

    void Heal(AttackableBehaviour ally, BigFloat amount)
    {
        ally.AddHealth(amount, showText: false, applyHealthEfficiency: true);
        ally.SpawnHealParticles();
        _numbers.ShowDNP_Number(amount, BattleColors.Heal, ally.Transform.Position, false, true, false, ally.InstanceId);
        NotifyActed(ally);
    }
}
