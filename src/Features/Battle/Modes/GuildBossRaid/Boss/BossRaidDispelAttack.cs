/*
 * Counts the boss's turns through his turn-end event and lets the attack be used once the count
 * reaches a delay taken from his stats. The cast resets the count, plays the animation and removes
 * the effects at the moment of the hit, after which the base attack finishes the action.
 */
using System.Collections;
using Brimvale.Common.Audio;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.GuildBossRaid;

/// <summary>Every few turns the boss shakes off poison, burns and whatever else has been stacked onto him.</summary>
public sealed class BossRaidDispelAttack : UnitAttackAction
{
    string? _sfxOnHit;
    UnitClip _attackAnimationClip;
    string? _dispelEffect;
    Transform? _dispelEffectPosition;
    IAudioService _audioService;
    int _turnCount;

    void Construct(IAudioService audioService) => _audioService = audioService;

    public override void Initialize(UnitBehaviour boss)
    {
        base.Initialize(boss);
        boss.OnTurnEnded += OnTurnEnded;
    }

    /// <summary>
    /// A delay of 0 or less switches the attack off. With a delay of 3 it is ready on turn 4, after
    /// three turn ends, and after a cast there on turn 8, since the casting turn itself isn't
    /// counted.
    /// </summary>
    public override bool CanUse() =>
        Unit.GetStat(SA.BossStats.DispelDotsAttackDelay) is var delay && delay > 0 && base.CanUse() && _turnCount >= delay;

    protected override void OnDestroyed()
    {
        if (Unit != null) Unit.OnTurnEnded -= OnTurnEnded;
    }

    protected override IEnumerator PerformAttack()
    {
        yield return CastSkill();
        yield return base.PerformAttack();
    }

    IEnumerator CastSkill()
    {
        _turnCount = -1;    // this turn's end brings it to 0
        Unit.Animation.PlayToIdleAnimation(_attackAnimationClip, isBonusAction: false, out var hit, out var length);
        yield return Wait.Seconds(hit);

        if (_dispelEffect != null && _dispelEffectPosition != null) World.Effects.Play(_dispelEffect, _dispelEffectPosition);
        _audioService.PlaySfx(_sfxOnHit);
        DispelEffects();
        // Waits out the rest of the clip: with a length of 1.2 s and the hit at 0.4 s, 0.8 s
        // remain.
        yield return Wait.Seconds(length - hit);
    }

    void DispelEffects()
    {
        // Loops over a copy, because RemoveEffect changes the collection. Negative effects that
        // don't stack stay on him.
        foreach (var effect in Unit.UnitEffectsBehaviour.Effects.ToArray())
        {
            if (effect is { IsStackable: true, effectPolarity: EffectPolarity.Negative }) Unit.UnitEffectsBehaviour.RemoveEffect(effect);
        }
    }

    void OnTurnEnded() => _turnCount++;
}
