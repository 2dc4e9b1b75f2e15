using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.GearPassives;

/// <summary>Fires with the first hit of each fight that suits it.</summary>
public abstract class FirstHitTrigger : RuntimeTriggerBase
{
    bool _firedThisWave;

    /// <summary>It waits for the outcome; otherwise its effect may still change the hit.</summary>
    protected virtual bool FiresAfterHit => false;

    protected abstract bool Suits(DamageInstance hit);

    protected sealed override void Initialize()
    {
        Listen.FightStart(() => _firedThisWave = false);
        if (FiresAfterHit) Listen.AfterHit(OnHit);
        else Listen.BeforeHit(OnHit);
    }

    void OnHit(DamageInstance hit)
    {
        if (_firedThisWave || !Suits(hit)) return;

        _firedThisWave = true;
        Fire(hit);
    }
}
