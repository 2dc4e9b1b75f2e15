using System.Collections;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Mamon;

/// <summary>By chance Mamon stares at all enemies, who lose a turn.</summary>
public sealed class MammonStunAttack : CastSkillAction
{
    const float CastSeconds = 0.467f;
    const float RecoverSeconds = 0.65f;

    public UnitClip StunAttackAnimation;

    string? _castEffect;
    string? _stunFx;
    string? _stunSfx;
    Template _stunEffectPrefab;

    public override bool CanUse() => base.CanUse() && World.Random.RollPercent(Unit.GetStat(SA.MammonStunChance));

    protected override IEnumerator PerformAttack()
    {
        Unit.Animation.PlayUntilAction(StunAttackAnimation);
        Owner.PlayEffect(_castEffect);
        Unit.FlashCards(SA.MammonStunChance);
        yield return Wait.Seconds(CastSeconds);
        yield return ApplyFXAndStunEnemies();
        yield return Wait.Seconds(RecoverSeconds);
        yield return base.PerformAttack();
    }

    IEnumerator ApplyFXAndStunEnemies()
    {
        _audioService.PlaySfx(_stunSfx);
        foreach (var enemy in Enemies.ToArray())
        {
            // The amount is the number of tries against the enemy's resistance; the stun never lasts longer than a turn.
            for (var i = 0; i < Unit.GetStat(SA.MammonStunAmount); i++) enemy.Afflict(_stunEffectPrefab, Owner, turns: 1, mostTurns: 1);
            enemy.PlayEffect(_stunFx);
            yield return null;
        }
    }
}
