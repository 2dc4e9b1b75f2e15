using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.GearPassives;

/// <summary>Strikes every opponent with a share of the hero's attack, never critically and without dropping balls.</summary>
public sealed class SGearEffectAoePctOfAttack : SGearPassiveEffectBase
{
    /// <summary>The cue that is played on each of them.</summary>
    public string? AttackEffect;

    DamageInstance.Factory _damage;

    void Construct(DamageInstance.Factory damage) => _damage = damage;

    protected override void Execute()
    {
        if (Value(SA.SplashDamage) <= 0) return;

        var damage = _unit.GetAttack() * Value(SA.SplashDamage) / 100;
        foreach (var opponent in Enumerable.Reverse(Opponents).Where(AttackableBehaviour.IsAlive))
        {
            if (AttackEffect != null) Feedback.PlayOn(opponent, AttackEffect);
            var hit = _damage.Create(Attackable, opponent, damage, _damageTagsProvider.DamageWithoutDropBallsOnHit);
            hit.CanCrit = false;
            hit.ResolveDamage();
        }
    }
}
