using Brimvale.Features.Battle.Projectiles;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Passives;

/// <summary>Fires for each projectile whose shot was granted by a card that also gives the required stat.</summary>
public abstract class OnProjectileCreatedPassive : EventDrivenUnitPassive
{
    protected StatAttribute _requiredStat;

    /// <summary>When set, it fires instead for the shots granted in this stat's name.</summary>
    StatAttribute? _projectileSourceMatchStat;

    bool _mayFlash;

    protected abstract void TriggerEffect(AutoAttackProjectileBehaviour projectile, string source);

    protected override void OnUnitInitialize()
    {
        _unit.OnProjectileCreated += OnProjectileCreated;
        _unit.OnPerformedAttackEnd += OnAttackEnd;
    }

    protected override void TryUnsubscribe()
    {
        _unit.OnProjectileCreated -= OnProjectileCreated;
        _unit.OnPerformedAttackEnd -= OnAttackEnd;
    }

    void OnAttackEnd(AttackableBehaviour? target) => _mayFlash = true;

    void OnProjectileCreated(AutoAttackProjectileBehaviour projectile, string source)
    {
        if (_mayFlash) _battleDeckVFXService.Trigger(source);
        _mayFlash = false;

        var matches = _projectileSourceMatchStat == null
            ? _unit.IsGivenBy(_requiredStat, source)
            : source == _projectileSourceMatchStat.GetDefinitionId();
        if (matches) TriggerEffect(projectile, source);
    }
}
