using Brimvale.Common.SkillCards;

namespace Brimvale.Features.Battle.Units;

/// <summary>Every hit that the unit lands on a hero takes balls from the player's purse and stores them on the thief.</summary>
public sealed class StealCurrencyAttackEffect : UnitPassive
{
    IBattleWithSkillCards _battle;

    void Construct(IBattleWithSkillCards battle) => _battle = battle;

    protected override void OnEnabled() => _inGameEventsContainer.OnAfterDamageInstanceResolved += OnAfterDamageResolved;

    protected override void OnDisabled() => _inGameEventsContainer.OnAfterDamageInstanceResolved -= OnAfterDamageResolved;

    void OnAfterDamageResolved(DamageInstance hit)
    {
        // A thief felled by its victim's thorns would take the balls to the grave.
        if (hit.Source != _unit.GetAttackable() || hit.Source.isDead || hit.IsMissed || hit.Target.isDead) return;
        if (!hit.Target.TryGetUnitBehaviour(out var victim) || victim.GetStat(SA.IsHero) <= 0) return;

        var currency = SA.EffectsStats.CurrencyStats;
        var balls = _battle.GetExperienceBalls();
        var amount = Math.Min((int)BigFloat.RoundToInt(_unit.GetStat(currency.StealCurrencyAmount)), balls);
        if (amount < 1) return;

        _battle.SetExperienceBalls(balls - amount);
        _unit.SetStat(currency.StoredCurrencyAmount, _unit.GetStat(currency.StoredCurrencyAmount) + amount);

        var origin = _inGameEventsContainer.LocateBallCounter?.Invoke() ?? victim.Transform.Position;
        victim.UnitBallIconSpawner?.SpawnIconBatch(amount, _unit.Transform, origin);
    }
}
