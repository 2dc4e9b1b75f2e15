/*
 * Hurts this lane's hero by a share of his current health when an enemy unit damages the opposing
 * hero. Watch and Unwatch tie the handler to the opponent's OnAfterTakeDamage. The handler
 * prepares the damage at once, sends a trail from the opponent to the hero, and deals the damage
 * in the trail's callback.
 */
using Brimvale.Common.HexCards;
using Brimvale.Features.Battle.Pantheon;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HexCards;

/// <summary>Whenever a soldier hits the other hero, this one is hurt too.</summary>
public sealed class PainEchoHexBehaviour : EchoHexBehaviour
{
    DamageInstance.Factory _damage;
    DamageTagsDefinitionsProvider _tags;

    protected override StatAttribute ActivationAttribute => SA.PantheonStats.PainEchoLoseHpPercentage;

    protected override HexCardWorldVfxType WorldEffect => HexCardWorldVfxType.Negative;

    void Construct(DamageInstance.Factory damage, DamageTagsDefinitionsProvider tags) => (_damage, _tags) = (damage, tags);

    protected override void Watch(AttackableBehaviour opponent) => opponent.OnAfterTakeDamage += HandleOpponentTakeDamage;

    protected override void Unwatch(AttackableBehaviour opponent) => opponent.OnAfterTakeDamage -= HandleOpponentTakeDamage;

    void HandleOpponentTakeDamage(DamageInstance hit)
    {
        if (!TryReadPercentage(out var percentage) || hit.DamageSource is not { UnitType: UnitType.Enemy } || HeroBody.isDead) return;

        var opponent = Lane.OpponentBehavior;
        // The amount is worked out before the trail flies: 400 health at 5 percent makes 20.
        var echo = _damage.Create(opponent.GetAttackable(), HeroBody, Hero.GetCurrentHealth() * percentage / 100, _tags.NormalDamageTag);
        echo.InitChangeHealthPreset();
        Animations.PlayTrailBetweenWorlds(HexAnimationTrailVisual.Negative, Lane.OpponentLaneLevelBehaviour.LaneId, opponent.Transform,
            Hero.Transform, null, _ =>
            {
                // The hero may have died since the trail set out, so he is checked again.
                if (!AttackableBehaviour.IsAlive(HeroBody)) return;

                ShowName(Hero, HexWorldPopUpTextColorType.Negative);
                echo.ResolveDamage();
            });
    }
}
