namespace Brimvale.Features.Battle.Units;

/// <summary>Every stack makes hits on its carrier stronger, by the stats of whoever applied it.</summary>
public class ChillEffectBehaviour : StatusEffectBehaviour
{
    public override int GetMaxStackCount() => (int)BigFloat.Clamp(SourceStat(SA.NovaChillMaxStackCount), 0, 1_000_000_000);

    public override void OnApplied()
    {
        base.OnApplied();
        _inGameEventsContainer.OnBeforeDamageInstanceResolved += OnBeforeDamage;
    }

    protected override void OnRemoved()
    {
        base.OnRemoved();
        _inGameEventsContainer.OnBeforeDamageInstanceResolved -= OnBeforeDamage;
    }

    void OnBeforeDamage(DamageInstance hit)
    {
        if (hit.Target == Target) hit.Damage *= 1 + SourceStat(SA.NovaChillDamageMultiplier) * StackCount / 100;
    }
}
