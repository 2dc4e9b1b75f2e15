namespace Brimvale.Features.Battle.GearPassives;

/// <summary>Before a hit whose raw damage would fell the hero; not again until he has come through a fight alive.</summary>
public sealed class OnLethalIncomingHitPerWaveTrigger : RuntimeTriggerBase
{
    bool _firedThisWave;

    protected override void Initialize()
    {
        Listen.FightEnd(() => _firedThisWave &= Self.isDead);
        Listen.BeforeHit(hit =>
        {
            if (_firedThisWave || !IsWound(hit) || Self.GetHealth() <= 0 || hit.Damage < Self.GetHealth()) return;

            _firedThisWave = true;
            Fire(hit);
        });
    }
}
