using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Eiva;

/// <summary>While its stat is on, every so many plain attacks on Eiva miss. The count runs on from wave to wave.</summary>
public sealed class EivaBlockTalent : UnitPassive
{
    /// <summary>Among her stats, so that a resumed battle counts on.</summary>
    const string CounterStat = "EivaReceivedDamageCounter";

    int _missEveryNthAttack = 4;

    Stat Counter => _unit.Stats.GetStat(CounterStat);

    protected override void OnEnabled() => _inGameEventsContainer.OnBeforeDamageInstanceResolved += OnBeforeDamageInstanceResolved;

    protected override void OnDisabled() => _inGameEventsContainer.OnBeforeDamageInstanceResolved -= OnBeforeDamageInstanceResolved;

    void OnBeforeDamageInstanceResolved(DamageInstance hit)
    {
        // Her own wisps' heals are hits too, below zero.
        if (hit.Target != Attackable || hit.Damage < 0 || !hit.ContainsDamageTag(_damageTagsProvider.NormalDamageTag)) return;
        if (_unit.GetStat(SA.EivaBlockDamageInstance) <= 0) return;

        var isDue = Counter.Value + 1 == _missEveryNthAttack;
        Counter.SetValue(isDue ? 0 : Counter.Value + 1);
        hit.IsMissed |= isDue;
    }
}
