using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Passives;

/// <summary>Every turn that a boss begins stunned makes it likelier to shrug off the next stun or freeze.</summary>
public sealed class BossCumulateResistAfterStunPassive : UnitPassive
{
    /// <summary>The kinds of status effect that it learns to resist.</summary>
    List<string> _stunEffects = [StatusEffectKinds.Stun, StatusEffectKinds.Freeze];

    BigFloat _currentStunResistance;

    protected override void OnEnabled() => _unit.OnTurnStarted += Harden;

    protected override void OnDisabled() => _unit.OnTurnStarted -= Harden;

    void Harden()
    {
        var gain = _unit.GetStat(SA.BossStats.CumulatedResistanceAfterStun);
        if (gain <= 0 || !_unit.IsUnitStunned()) return;

        _currentStunResistance += gain;
        foreach (var kind in _stunEffects) _unit.UnitEffectsBehaviour.SetEffectResistance(kind, _currentStunResistance);
    }
}
