/*
 * Strengthens a soldier once it is the only one left in its wave. A wave that starts with several
 * is put under a DeathWatch, whose callback checks again how many remain; a smaller one is checked
 * at once.
 */
using Brimvale.Features.Battle.Pantheon;

namespace Brimvale.Features.Battle.HexCards;

/// <summary>The last soldier of a wave gets health, heals fully, and grows.</summary>
public sealed class HighlanderHexBehaviour : TroopHexBehaviour
{
    float _enemyScaleIncrease = 1.15f;

    readonly DeathWatch _deaths;

    public HighlanderHexBehaviour() => _deaths = new DeathWatch(ApplyEffectOnLastUnit);

    protected override StatAttribute ActivationAttribute => SA.PantheonStats.HighlanderMaxHpPercentage;

    protected override void OnWaveStarted()
    {
        if (Read(ActivationAttribute) <= 0) return;

        if (Soldiers.Count > 1) _deaths.Add(Soldiers);
        else ApplyEffectOnLastUnit();
    }

    protected override void OnWaveEnded() => _deaths.Clear();

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _deaths.Clear();
    }

    void ApplyEffectOnLastUnit()
    {
        // The pattern matches exactly one soldier, so an empty lane or two survivors change
        // nothing. The stat is read again because it may have changed since the wave began.
        if (Soldiers is not [var last] || Read(ActivationAttribute) <= 0) return;

        Strengthen(last, SA.Health, Read(ActivationAttribute), StatModType.PercentMult, ActivationAttribute);
        HealFully(last, showText: true);
        last.Transform.LocalScale *= _enemyScaleIncrease;
        ShowName(last, HexWorldPopUpTextColorType.Neutral);
    }
}
