using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.GearPassives;

/// <summary>An effect that lends the hero a stat for the length of one hit.</summary>
public abstract class OneHitStatEffect : SGearPassiveEffectBase
{
    // By hit, because a hit may cause others before it is over.
    readonly List<(DamageInstance Hit, StatAttribute Stat, StatModifier Modifier)> _loans = [];

    protected override void OnCreated()
    {
        base.OnCreated();
        Listen.AfterHit(TakeBack);
    }

    /// <summary>A hit that was lent the stat is over.</summary>
    protected abstract void OnLentHitResolved(DamageInstance hit);

    protected void Lend(DamageInstance hit, StatAttribute stat, float value, StatModType type = StatModType.Flat)
    {
        if (hit.IsResolved) return;

        var modifier = new StatModifier(value, type, SourceId);
        _loans.Add((hit, stat, modifier));
        Stats.AddModifier(stat, modifier);
    }

    void TakeBack(DamageInstance hit)
    {
        if (_loans is not [.., var loan] || loan.Hit != hit) return;

        _loans.RemoveAt(_loans.Count - 1);
        Stats.RemoveModifier(loan.Stat, loan.Modifier);
        OnLentHitResolved(hit);
    }
}
