/*
 * Heals the hero by a percentage of his maximum health when he hits a soldier who was alive at the
 * wave's start. Those soldiers are kept in a list so that wave end or destruction can unsubscribe
 * exactly them.
 */
using Brimvale.Common.HexCards;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HexCards;

/// <summary>Every hit on a soldier who was there when the wave began heals the hero.</summary>
public sealed class VampiricTouchHexBehaviour : HexBehaviour
{
    List<AttackableBehaviour> _waveEnemies = [];

    protected override StatAttribute ActivationAttribute => SA.PantheonStats.VampiricTouchHealPercentage;

    protected override HexCardWorldVfxType WorldEffect => HexCardWorldVfxType.Positive;

    protected override void OnWaveStarted()
    {
        if (Read(ActivationAttribute) <= 0) return;

        // Soldiers holds only the living, so it could not be used later to unsubscribe the fallen.
        _waveEnemies = Soldiers.ConvertAll(unit => unit.GetAttackable());
        foreach (var enemy in _waveEnemies) enemy.OnAfterTakeDamage += HandleEnemyTookDamage;
    }

    protected override void OnWaveEnded()
    {
        foreach (var enemy in _waveEnemies) enemy.OnAfterTakeDamage -= HandleEnemyTookDamage;
        _waveEnemies = [];
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        OnWaveEnded();
    }

    void HandleEnemyTookDamage(DamageInstance hit)
    {
        // The hit's size plays no part: 1000 maximum health at 2 percent heals 20.
        if (hit.DamageSource == HeroBody && Read(ActivationAttribute) > 0) Heal(HeroBody.GetMaxHealth() * Read(ActivationAttribute) / 100);
    }
}
