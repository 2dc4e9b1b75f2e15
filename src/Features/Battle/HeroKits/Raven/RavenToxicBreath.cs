/*
 * Poisons the opponents within a radius as a passive action, which CanUse allows only while at
 * least one is in range. The coroutine fixes its targets, starts the animation and a delayed
 * effect, and gives out the poison at the clip's action point. It then waits out the rest of the
 * clip, so that it lasts as long as the animation.
 */
using System.Collections;
using Brimvale.Common.Audio;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Raven;

/// <summary>In every turn Raven's breath poisons the enemies who have come near.</summary>
public sealed class RavenToxicBreath : UnitPassiveActionBehaviour, ISpawnPassiveIconOnUse
{
    const float DrawnRadius = 4;
    const float LargestScale = 1.4f;

    Template _poisonedEffect;
    string? _icon;
    UnitClip _castToxicBreathAnimation;
    string _toxicBreathParticle;
    float _particleDelay;
    string? _breathSound;

    AttackablesContainer _attackables;
    IAudioService _audio;

    public UnitBehaviour IconSpawnerUnit => Unit;
    public string? PassiveSpawnIcon => _icon;

    float Radius => (float)Unit.GetStat(SA.RavenToxicBreathRadius);

    void Construct(AttackablesContainer attackables, IAudioService audio) => (_attackables, _audio) = (attackables, audio);

    public override bool CanUse() => base.CanUse() && _attackables.GetOpposingUnitsAround(Owner, Radius).Length > 0;

    public override IEnumerator OnPassiveActionCoroutine()
    {
        // Taken before the animation, so an enemy who enters or leaves the radius during it does
        // not change who is poisoned.
        var targets = _attackables.GetOpposingUnitsAround(Owner, Radius);
        Unit.Animation.PlayToIdleAnimation(_castToxicBreathAnimation, isBonusAction: false, out var untilBreath, out var length);
        Unit.FlashCards(SA.RavenToxicBreathPoisonStacksCount);
        World.Tweens.Call(_particleDelay, ShowBreath).BoundTo(this);
        yield return Wait.Seconds(untilBreath);

        var stacks = Unit.GetRoundedStat(SA.RavenToxicBreathPoisonStacksCount);
        // No dose is passed, so Poison works it out from her attack at this moment, after the
        // wait.
        foreach (var target in targets) target.Poison(_poisonedEffect, stacks, Unit, DamageTags.PoisonDotDamageTag);
        yield return Wait.Seconds(length - untilBreath);
    }

    void ShowBreath()
    {
        _audio.PlaySfx(_breathSound);
        // A radius of 5 is drawn at 1.25. From 5.6 on the picture stays at 1.4, while the poison
        // still reaches the full radius.
        Owner.PlayEffect(_toxicBreathParticle)?.Scaled(MathF.Min(Radius / DrawnRadius, LargestScale));
    }
}
