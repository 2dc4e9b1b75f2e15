/*
 * Has the first bear roar and, at the clip's callback, puts a percentage bonus on Rexx for some
 * turns as a status effect. CanUse decides by a roll, a listed bear and the absence of that
 * effect; OnPassiveActionCoroutine then plays it out. The bear is read from RexxSummonBear at each
 * access, so the two methods may see different bears.
 */
using System.Collections;
using Brimvale.Common.Audio;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Rexx;

/// <summary>By chance the first bear calls, and Rexx grows fiercer for some turns; his bears follow, as their attack does his.</summary>
public sealed class RexxCallOfTheBeast : UnitPassiveActionBehaviour, ISpawnPassiveIconOnUse
{
    const float PauseBefore = 0.3f;

    int _attackSortOrder;
    string? _icon;
    UnitClip _bearCallAnimation;
    Template _callOfTheBeastEffect;
    string? _visualEffect;

    /// <summary>Seconds into the bear's clip.</summary>
    float _visualEffectDelay;

    string? _bearRoarSound;

    IAudioService _audio;

    public UnitBehaviour IconSpawnerUnit => FirstBear ?? Unit;
    public string? PassiveSpawnIcon => _icon;

    UnitBehaviour? FirstBear => GetComponent<RexxSummonBear>()!.SummonedUnitList is [var first, ..] ? first : null;

    void Construct(IAudioService audio) => _audio = audio;

    public override int GetSortOrder() => _attackSortOrder;

    /// <summary>
    /// While the effect is on him the call is refused, so this action does not pile up its own
    /// bonus. The roll comes first and is spent even when a later condition fails.
    /// </summary>
    public override bool CanUse() =>
        World.Random.RollPercent(Unit.GetStat(SA.RexxCallOfTheBeastChance)) && base.CanUse() && FirstBear != null
        && !Owner.HasStatusEffect(Owner.StatusEffects.GetEffectType(_callOfTheBeastEffect));

    public override IEnumerator OnPassiveActionCoroutine()
    {
        yield return Wait.Seconds(PauseBefore);
        // The bear may be gone after the pause. From here one local holds the same bear to the
        // end.
        if (FirstBear is not { } bear) yield break;

        _audio.PlaySfx(_bearRoarSound);
        Unit.FlashCards(SA.RexxCallOfTheBeastChance);
        Unit.FlashCards(SA.RexxCallOfTheBeastDamage);
        World.Tweens.Call(_visualEffectDelay, () => bear.GetAttackable().PlayEffect(_visualEffect)).BoundTo(bear);
        bear.Animation.PlayToIdleAnimation(_bearCallAnimation, isBonusAction: false, out var callbackTime, out var clipTime);
        yield return Wait.Seconds(callbackTime);

        var fury = new StatModifier(Unit.GetStat(SA.RexxCallOfTheBeastDamage), StatModType.PercentAdd);
        var turns = (int)Unit.GetStat(SA.RexxCallOfTheBeastDuration);
        Owner.StatusEffects.AddStatusEffect(_callOfTheBeastEffect, new StatChangeEffectParameters(turns, fury), Owner);
        // The two waits add up to the clip: a callback at 0.5 s in a clip of 1.2 s leaves 0.7 s
        // here.
        yield return Wait.Seconds(clipTime - callbackTime);
    }
}
