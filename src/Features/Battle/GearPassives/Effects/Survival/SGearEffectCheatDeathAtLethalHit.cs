using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.GearPassives;

/// <summary>Once a fight, a deadly hit leaves the hero one point of health. It watches by itself, whatever its trigger.</summary>
public sealed class SGearEffectCheatDeathAtLethalHit : SGearPassiveEffectBase
{
    bool _usedThisWave;

    protected override void OnCreated()
    {
        base.OnCreated();
        Listen.BeforeWound(Soften);
        Listen.BeforeHit(hit =>
        {
            if (hit.Target == Attackable) AskLast();
        });
        Listen.FightEnd(() => _usedThisWave = false);
    }

    protected override void Execute()
    {
    }

    // Otherwise it would be spent on a hit that a shield swallows, or that a card makes miss.
    void AskLast()
    {
        Attackable.OnBeforeTakeDamage -= Soften;
        Attackable.OnBeforeTakeDamage += Soften;
    }

    void Soften(DamageInstance hit)
    {
        var health = Attackable.GetHealth();
        if (_usedThisWave || hit.IsMissed || health <= 0 || hit.Damage < health) return;

        // Seven digits can't tell a great health from one point less.
        hit.Damage = BigFloat.Max(health - BigFloat.Max(1, health / 10_000), 0);
        _usedThisWave = true;
        ShowCue();
    }
}
