using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.GearPassives;

/// <summary>The first hit of every wave does no harm, and heals a share of its damage.</summary>
public sealed class CustomDefendersHelmetFirstHitHealProcessor : GearProcessor
{
    StatAttribute _checkAttribute;
    StatAttribute _percentValueAttribute;
    bool _hasBeenHitThisWave;

    protected override void OnUnitInitialize()
    {
        Listen.WaveStart(() => _hasBeenHitThisWave = false);
        Listen.BeforeHit(Forgive);
    }

    void Forgive(DamageInstance hit)
    {
        if (_hasBeenHitThisWave || !hit.IsAimedAt(_unit) || Value(_checkAttribute) <= 0) return;

        _hasBeenHitThisWave = true;
        Heal(Value(_percentValueAttribute), of: hit.Damage);
        hit.Damage = 0;
        Feedback.Play(GearCues.Ward);
    }
}
