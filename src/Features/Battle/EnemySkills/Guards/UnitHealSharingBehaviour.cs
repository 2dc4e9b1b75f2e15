using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.EnemySkills;

/// <summary>Passes a share of every heal of its unit on to all allies. Parameter: that share in percent.</summary>
public sealed class UnitHealSharingBehaviour : UnitPassiveActionBehaviour
{
    const int SharePercentParamIndex = 0;

    AttackablesContainer _attackables;
    bool _isSharing;

    void Construct(AttackablesContainer attackables) => _attackables = attackables;

    public override void Initialize(UnitBehaviour unit)
    {
        base.Initialize(unit);
        Owner.OnHealed += OnUnitHealed;
    }

    protected override void OnDisabled()
    {
        if (Unit != null) Owner.OnHealed -= OnUnitHealed;
    }

    void OnUnitHealed(BigFloat healAmount)
    {
        // What comes back from another sharer is kept, or the two would pass it to and fro until both are whole.
        if (_isSharing || !CanUse()) return;

        var share = healAmount * Parameter(SharePercentParamIndex) / 100;
        _isSharing = true;
        foreach (var ally in _attackables.GetAttackablesByType(Unit.UnitType).ToArray())
        {
            if (ally == Owner || ally.isDead || ally.GetEffectiveHealAmount(share) <= 0) continue;

            ally.AddHealth(share, showText: true, applyHealthEfficiency: true);
            NotifyActed(ally);
        }

        _isSharing = false;
    }
}
