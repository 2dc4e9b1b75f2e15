/*
 * Throws one stick of dynamite, leaves it lying across turns, and blows it up on the first of two
 * signals: the start of the hero's turn or the end of a wave or sub-wave. The field
 * _spawnedDynamite holds the state: while it is set no second stick is thrown and the fuse keeps
 * sounding. BlowUpDynamite clears it and strikes all opponents; OnAttackCleanup clears it when the
 * throw was cut short.
 */
using System.Collections;
using Brimvale.Features.Battle.Projectiles;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Cass;

/// <summary>By chance Cass lobs dynamite among the enemies. It hurts them all when his next turn begins or the fight ends.</summary>
public sealed class CowboyDynamiteAttackAction : CastSkillAction
{
    /// <summary>
    /// In seconds. The stick leaves the hand this long before the clip's callback time.
    /// </summary>
    const float ReleaseBeforeAction = 0.1f;
    const float FlightSeconds = 0.6f;
    const float ArcHeight = 1.5f;
    /// <summary>
    /// The angle reached at the end of the flight, not a speed: 450 degrees is a turn and a
    /// quarter.
    /// </summary>
    const float Tumble = 450;

    UnitClip _throwDynamiteAttackAnimation;
    Template _dynamitePrefab;

    /// <summary>Where he holds it: forward and up from the body's feet.</summary>
    Vector2 _dynamiteSpawnerPosition;

    string _blastEffect;
    string? _dynamiteBlowSound;
    string? _dynamiteThrowSound;
    string? _dynamiteFuseLoopSound;

    /// <summary>The length of that sound.</summary>
    float _fuseLoopSeconds = 0.6f;

    InGameEventsContainer _events;
    IInstantiator _instantiator;
    Transform? _spawnedDynamite;
    /// <summary>
    /// Tells OnAttackCleanup whether the stick still belongs to the throw. Once released, it
    /// outlives the attack and waits for BlowUpDynamite.
    /// </summary>
    bool _isInHisHand;

    void Construct(InGameEventsContainer events, IInstantiator instantiator) => (_events, _instantiator) = (events, instantiator);

    public override void Initialize(UnitBehaviour unit)
    {
        base.Initialize(unit);
        unit.OnTurnStarted += BlowUpDynamite;
    }

    public override bool CanUse() => base.CanUse() && World.Random.RollPercent(Unit.GetStat(SA.CowboyDynamiteChance));

    protected override void OnEnabled() => _events.OnWaveOrSubWaveEnd += BlowUpDynamite;

    protected override void OnDisabled() => _events.OnWaveOrSubWaveEnd -= BlowUpDynamite;

    protected override void OnDestroyed() => _spawnedDynamite?.Object.Destroy();

    protected override IEnumerator PerformAttack()
    {
        // The roll in CanUse does not look at the stick, so an attack may begin while one is still
        // out. Then only the base attack runs.
        if (_spawnedDynamite == null) yield return CreateAndThrowDynamite();
        yield return base.PerformAttack();
    }

    protected override void OnAttackCleanup()
    {
        // He has fallen before he could throw it.
        if (!_isInHisHand) return;

        _isInHisHand = false;
        _spawnedDynamite?.Object.Destroy();
        _spawnedDynamite = null;
    }

    IEnumerator CreateAndThrowDynamite()
    {
        Unit.FlashCards(SA.CowboyDynamiteChance);
        Unit.Animation.PlayToIdleAnimation(_throwDynamiteAttackAnimation, isBonusAction: false, out var callbackTime, out _);
        var stick = _spawnedDynamite = _instantiator.Instantiate(_dynamitePrefab, _projectilesContainer.Object).Transform;
        stick.Position = Unit.GetPointOnBody(_dynamiteSpawnerPosition);
        _isInHisHand = true;
        StartRoutine(PlayDynamiteFuseSFX(stick));
        yield return Wait.Seconds(callbackTime - ReleaseBeforeAction);

        _isInHisHand = false;
        _audioService.PlaySfx(_dynamiteThrowSound);
        // The aim is taken at release, after the wait, so it follows where the enemies are by
        // then.
        var path = FlightPath.Arc(stick.Position, _attackablesContainer.GetMiddleOfOpponents(Unit), ArcHeight);
        stick.RotateLocalTo(-Unit.Forward() * Tumble, FlightSeconds);
        yield return World.Tweens.Over(FlightSeconds, share => stick.Position = path.At(share)).Eased(Ease.Linear).BoundTo(stick);
    }

    IEnumerator PlayDynamiteFuseSFX(Transform stick)
    {
        // Each loop compares with its own stick, so it ends when that one is gone, even if another
        // has taken its place. The check comes once per sound.
        while (_spawnedDynamite == stick)
        {
            _audioService.PlaySfx(_dynamiteFuseLoopSound);
            yield return Wait.Seconds(_fuseLoopSeconds);
        }
    }

    void BlowUpDynamite()
    {
        if (_spawnedDynamite is not { } stick) return;

        // Cleared before the strike: if the blast itself ends the wave, the nested call finds no
        // stick and returns, so the damage is dealt once.
        _spawnedDynamite = null;
        World.Effects.Play(_blastEffect, stick.Position);
        _audioService.PlaySfx(_dynamiteBlowSound);
        Unit.FlashCards(SA.CowboyDynamiteDamage);
        stick.Object.Destroy();
        _attackablesContainer.StrikeAllOpponents(Unit, CreateDamageInstance);
    }

    DamageInstance CreateDamageInstance(AttackableBehaviour target) => CreateSkillHit(target, SA.CowboyDynamiteDamage);
}
