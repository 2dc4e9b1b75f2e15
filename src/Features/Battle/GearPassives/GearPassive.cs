using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.GearPassives;

/// <summary>A passive that gear gives a hero or wakes in him. Whatever it listens to through <see cref="Listen"/> ends with it.</summary>
public abstract class GearPassive : UnitPassive
{
    BattleListener? _listener;

    protected BattleListener Listen => _listener ??= new BattleListener(_inGameEventsContainer, _unit);

    protected RuntimeStatsContainer Stats => _unit.Stats;

    protected GearFeedback Feedback => field ??= _unit.GetComponentInChildren<GearFeedback>()!;

    protected override void OnDestroyed() => _listener?.Clear();

    protected bool IsNormal(DamageInstance hit) => hit.ContainsDamageTag(_damageTagsProvider.NormalDamageTag);

    /// <summary>A chance of zero leaves the dice alone, so that a seed plays the same with sleeping gear as without.</summary>
    protected bool Rolls(BigFloat percent) => percent > 0 && World.Random.RollChance(percent);

    /// <summary>Heals by so many percent of an amount. The fallen are past healing: only a revive brings them back.</summary>
    protected void Heal(BigFloat percent, BigFloat of)
    {
        if (percent > 0 && of > 0 && !Attackable.isDead)
            Attackable.AddHealth(of * percent / 100, showText: true, applyHealthEfficiency: true);
    }

    protected void Heal(BigFloat percent) => Heal(percent, of: _unit.GetMaxHealth());
}
