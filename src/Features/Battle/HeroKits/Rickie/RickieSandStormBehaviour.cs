/*
 * Strikes all enemies present with blindness and damage, at most once until a wave or sub-wave
 * ends. CanUse checks the used flag, the stat that unlocks the skill and the number of enemies.
 * PerformAttack then waits for the jug to land, plays the cast, sends out the whirlwinds and hits
 * the enemies one by one. The wave end event clears the flag.
 */
using System.Collections;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Rickie;

/// <summary>Once against each group that is large enough, a storm hurts and blinds every enemy.</summary>
public sealed class RickieSandStormBehaviour : CastSkillAction
{
    const float SecondsBetweenEnemies = 0.15f;
    const float PauseAfter = 0.4f;

    RickieSandJugController _sandJugController;
    int _sortOrder;
    Template _blindnessEffectPrefab;
    UnitClip _castSandStormAnimation;

    /// <summary>One whirlwind; there is one for each enemy.</summary>
    string _sandStormParticle;

    /// <summary>Forward and up from his feet.</summary>
    Vector2 _particleSpawnPosition;

    /// <summary>The seconds that the first whirlwind takes to the enemies.</summary>
    float _travelSeconds;

    string? _hitEffect;
    string? _sandStormSfx;

    InGameEventsContainer _events;
    bool _wasUsed;

    void Construct(InGameEventsContainer events) => _events = events;

    public override void Initialize(UnitBehaviour unit)
    {
        base.Initialize(unit);
        _events.OnWaveOrSubWaveEnd += OnWaveOrSubWaveEnd;
    }

    public override int GetSortOrder() => _sortOrder;

    public override bool CanUse() => !_wasUsed && Unit.GetStat(SA.RickieSandStorm) > 0 && IsThereAreEnoughEnemyToTriggerSkill();

    protected override IEnumerator PerformAttack()
    {
        // Set before the first wait, so CanUse refuses a second cast while this one is still
        // running.
        _wasUsed = true;
        yield return base.PerformAttack();
        while (_sandJugController.IsRickiePlacingJugRightNow) yield return null;

        // A copy, taken once the jug stands: deaths and arrivals during the storm do not disturb
        // the loops, and latecomers get neither whirlwind nor hit.
        var enemies = Enemies.ToList();
        Unit.FlashCards(SA.RickieSandStormMaxDamageValue);
        Unit.FlashCards(SA.RickieSandStormBlindnessEffectTurnsAmount);
        yield return Unit.Animation.PlayUntilAction(_castSandStormAnimation);

        _audioService.PlaySfx(_sandStormSfx);
        // For three enemies the whirlwinds leave after 0, 0.15 and 0.3 seconds. The hits below
        // begin after the travel time and keep the same spacing, so each hit matches one
        // whirlwind's arrival.
        for (var i = 0; i < enemies.Count; i++) World.Tweens.Call(i * SecondsBetweenEnemies, SpawnVFX).BoundTo(this);
        yield return Wait.Seconds(_travelSeconds);

        // Called as a static method because the list's own Reverse would turn it round in place
        // and return nothing. The last enemy in the list is hit first.
        foreach (var enemy in Enumerable.Reverse(enemies))
        {
            // Comes before the damage, so the effect is applied to an enemy that is not yet felled
            // by this hit.
            ApplyBlindnessEffect(enemy);
            DealDamage(enemy);
            yield return Wait.Seconds(SecondsBetweenEnemies);
        }

        yield return Wait.Seconds(PauseAfter);
    }

    protected override void OnDestroyed() => _events.OnWaveOrSubWaveEnd -= OnWaveOrSubWaveEnd;

    /// <summary>
    /// Reaching the amount is enough: with a stat of 3, three enemies trigger the storm.
    /// </summary>
    bool IsThereAreEnoughEnemyToTriggerSkill() => Enemies.Count >= Unit.GetStat(SA.RickieSandStormEnemiesTriggerAmount);

    void SpawnVFX() => World.Effects.Play(_sandStormParticle, Unit.GetPointOnBody(_particleSpawnPosition), Unit.Forward());

    void ApplyBlindnessEffect(AttackableBehaviour target)
    {
        var turns = (int)Unit.GetStat(SA.RickieSandStormBlindnessEffectTurnsAmount);
        // The stat holds the size of the loss, so it is negated: 30 becomes -30.
        var accuracy = -(float)Unit.GetStat(SA.RickieSandStormBlindnessEffectAccuracyReducePercent);
        target.Afflict(_blindnessEffectPrefab, Owner, turns, mostTurns: turns, accuracy);
    }

    void DealDamage(AttackableBehaviour target)
    {
        var (least, most) = ((float)Unit.GetStat(SA.RickieSandStormMinDamageValue), (float)Unit.GetStat(SA.RickieSandStormMaxDamageValue));
        // The range is in percent of his attack and is rolled for each enemy. With an attack of
        // 200 and a roll of 120, the hit carries 240.
        var hit = CreateSkillHit(target, Unit.GetAttack() * World.Random.Range(least, most) / 100);
        hit.ImpactEffect = _hitEffect;
        hit.ResolveDamage();
    }

    void OnWaveOrSubWaveEnd() => _wasUsed = false;
}
