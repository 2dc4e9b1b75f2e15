/*
 * Overrides the status effects of the base projectile attack, so that each call returns a new list
 * with a single chill and flashes the chill damage card.
 */
using Brimvale.Features.Battle.Projectiles;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Nova;

/// <summary>Nova's attack: every bolt leaves a chill.</summary>
public sealed class NovaAutoAttack : UnitProjectileAutoAttack
{
    Template _chillStatusEffectPrefab;

    protected override List<StatusEffectPrefabWithParameters> GetStatusEffects()
    {
        Unit.FlashCards(SA.NovaChillDamageMultiplier);
        return [new(_chillStatusEffectPrefab, new StatusEffectParameters(1))];
    }
}
