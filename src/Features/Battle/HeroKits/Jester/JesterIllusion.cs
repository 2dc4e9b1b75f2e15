/*
 * Tries to blind all opponents, at most once between two wave or sub-wave ends. CanUse closes as
 * soon as PerformAttack has begun, and OnEndWave opens it again. A successful roll plays the
 * effects and then lets BlindAllEnemies afflict each opponent, who may still resist.
 */
using System.Collections;
using Brimvale.Common.Audio;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Jester;

/// <summary>One try against each group of enemies to blind them all for a turn.</summary>
public sealed class JesterIllusion : UnitAttackAction
{
    const int BlindnessPenalty = -100;

    Template _blindEffectPrefab;
    string? _illusionParticle;
    string? _illusionSound;

    IAudioService _audio;
    InGameEventsContainer _events;
    bool _usedThisWave;

    void Construct(IAudioService audio, InGameEventsContainer events) => (_audio, _events) = (audio, events);

    public override void Initialize(UnitBehaviour unit)
    {
        base.Initialize(unit);
        _events.OnWaveOrSubWaveEnd += OnEndWave;
    }

    public override bool CanUse() => !_usedThisWave && base.CanUse();

    protected override void OnDestroyed() => _events.OnWaveOrSubWaveEnd -= OnEndWave;

    protected override IEnumerator PerformAttack()
    {
        // Set before the roll, so a failed try uses up the chance too.
        _usedThisWave = true;
        if (!World.Random.RollPercent(Unit.RoundedUp(SA.JesterIllusionChance))) yield break;

        Owner.PlayEffect(_illusionParticle);
        _audio.PlaySfx(_illusionSound);
        Unit.FlashCards(SA.JesterIllusionChance);
        BlindAllEnemies();
    }

    void BlindAllEnemies()
    {
        // Enumerable.Reverse walks a buffered copy, so the container may change while statuses are
        // applied.
        foreach (var enemy in Enumerable.Reverse(_attackablesContainer.GetOpposingAttackablesByType(Unit.UnitType)))
        {
            enemy.Afflict(_blindEffectPrefab, Owner, turns: 1, mostTurns: 1, BlindnessPenalty);
        }
    }

    void OnEndWave() => _usedThisWave = false;
}
