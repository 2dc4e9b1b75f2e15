/*
 * Compares the two heroes' shares of health at wave start and then either heals this lane's hero
 * or hits him. Both amounts are percentages of his maximum health, each with its own stat, but
 * only the heal stat switches the card on.
 */
using Brimvale.Common.HexCards;
using Brimvale.Features.Battle.Pantheon;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HexCards;

/// <summary>In each wave the hero heals if he is worse off than the other one, and is hurt if not.</summary>
public sealed class KarmaHealHexBehaviour : HexBehaviour
{
    DamageInstance.Factory _damage;
    DamageTagsDefinitionsProvider _tags;

    protected override StatAttribute ActivationAttribute => SA.PantheonStats.KarmaHealPlusPercentage;

    protected override HexCardWorldVfxType WorldEffect => HexCardWorldVfxType.Positive;

    void Construct(DamageInstance.Factory damage, DamageTagsDefinitionsProvider tags) => (_damage, _tags) = (damage, tags);

    protected override void OnWaveStarted()
    {
        var percentage = Read(ActivationAttribute);
        if (percentage <= 0) return;

        // With 300 of 1000 health against 50 of 100, 0.3 is below 0.5, and at 10 percent he heals
        // 100. Equal shares lead to the hit.
        if (ShareOfHealth(Hero) < ShareOfHealth(Lane.OpponentBehavior)) Heal(Hero.GetMaxHealth() * percentage / 100);
        else TakeHit(Hero.GetMaxHealth() * Read(SA.PantheonStats.KarmaHealMinusPercentage) / 100);
    }

    static BigFloat ShareOfHealth(UnitBehaviour hero) => hero.GetCurrentHealth() / hero.GetMaxHealth();

    void TakeHit(BigFloat loss)
    {
        if (loss <= 0) return;

        var hit = _damage.Create(Lane.OpponentBehavior.GetAttackable(), HeroBody, loss, _tags.NormalDamageTag);
        hit.InitChangeHealthPreset();
        ShowName(Hero, HexWorldPopUpTextColorType.Negative);
        ShowLoss(loss);
        HeroBody.TakeDamage(hit);
    }
}
