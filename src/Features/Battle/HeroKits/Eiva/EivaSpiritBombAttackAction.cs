/*
 * Runs a skill that throws one projectile at the middle of the opponents and strikes them when it
 * lands. PerformAttack plays the clip up to its action, launches the bomb and waits; the landing
 * is a delayed call set up in CreateAndShootSpiritBomb. Both go by the same flight duration, so
 * the strike falls before the pause ends and the base attack follows.
 */
using System.Collections;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Eiva;

/// <summary>By chance Eiva gathers a moon over her head and throws it among the enemies, where it hurts them all.</summary>
public sealed class EivaSpiritBombAttackAction : CastSkillAction
{
    const float PauseAfter = 0.5f;

    UnitClip _spiritBombAttackAnimation;
    Template _spiritBombPrefab;

    /// <summary>Forward and up from the body's feet.</summary>
    Vector2 _projectileSpawnerPosition;

    float _spiritBombFlyDuration = 0.45f;

    /// <summary>Starts with the clip.</summary>
    string? _gatherEffect;

    string _burstEffect;
    string? _spiritBombFlySound;
    string? _spiritBombOnHitSound;

    /// <summary>
    /// The roll comes last, so it is spent only when the skill could be used anyway.
    /// </summary>
    public override bool CanUse() => base.CanUse() && World.Random.RollPercent(Unit.GetStat(SA.EivaSpiritBombChance));

    protected override IEnumerator PerformAttack()
    {
        Unit.FlashCards(SA.EivaSpiritBombChance);
        Unit.FlashCards(SA.EivaSpiritBombDamage);
        Owner.PlayEffect(_gatherEffect);
        _audioService.PlaySfx(_spiritBombFlySound);
        yield return Unit.Animation.PlayUntilAction(_spiritBombAttackAnimation);

        CreateAndShootSpiritBomb();
        yield return Wait.Seconds(_spiritBombFlyDuration + PauseAfter);
        yield return base.PerformAttack();
    }

    void CreateAndShootSpiritBomb()
    {
        // The middle is taken once, at launch, and the burst shows there even if the enemies have
        // moved; whom to strike is settled only on landing.
        var (from, middle) = (Unit.GetPointOnBody(_projectileSpawnerPosition), _attackablesContainer.GetMiddleOfOpponents(Unit));
        var moon = Launch(_spiritBombPrefab, from, middle, _spiritBombFlyDuration, Ease.EaseInSine);
        World.Tweens.Call(_spiritBombFlyDuration, () =>
        {
            World.Effects.Play(_burstEffect, middle, Unit.Forward());
            _audioService.PlaySfx(_spiritBombOnHitSound);
            moon.Object.Destroy();
            _attackablesContainer.StrikeAllOpponents(Unit, CreateDamageInstance);
        }).BoundTo(moon);
    }

    DamageInstance CreateDamageInstance(AttackableBehaviour target) => CreateSkillHit(target, SA.EivaSpiritBombDamage);
}
