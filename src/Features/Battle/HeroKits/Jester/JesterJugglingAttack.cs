/*
 * Runs a chain of thrown pins in which each landing may launch the next. PerformAttack resets the
 * state of the chain and listens for hits, and PlayAnimationAndFireProjectileOnCallback makes the
 * first throw. OnProjectileHit then records the place, raises _bounceIndex and rolls in
 * CheckBounce, after which GetSpawnPosition answers with _lastLanding. Damage and bounce chance
 * both depend on _bounceIndex, so the order of these steps matters. OnAttackCleanup drops the
 * listener and ends the show.
 */
using System.Collections;
using Brimvale.Common.Audio;
using Brimvale.Engine.Effects;
using Brimvale.Features.Battle.Projectiles;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Jester;

/// <summary>The act: a pin bounces from head to head, friend or foe, each bounce harder and less likely than the last.</summary>
public sealed class JesterJugglingAttack : UnitProjectileAutoAttack
{
    const float FirstThrowDelay = 0.2f;
    /// <summary>
    /// Used when the decay stat, rounded up, is zero or above, so that the chance still falls with
    /// each landing.
    /// </summary>
    const int DefaultDecay = -5;

    /// <summary>The loop that he plays throughout.</summary>
    string _jugglingAnimation;

    /// <summary>Shown for as long as the act lasts.</summary>
    string _jugglingEffect;

    /// <summary>Shown when the act begins and when it ends.</summary>
    string _showEffect;

    string? _showSound;

    /// <summary>Shown when a pin lands on his own side.</summary>
    string _catchEffect;

    string? _catchSound;

    JugglingPace _pace;
    IAudioService _audio;
    Effect? _bigTop;
    bool _isMyTurn;
    int _bounceIndex;
    Vector2? _lastLanding;

    void Construct(JugglingPace pace, IAudioService audio) => (_pace, _audio) = (pace, audio);

    public override void Initialize(UnitBehaviour unit)
    {
        base.Initialize(unit);

        // Decided before the pass, whose throw may fill the count: every pass has one of the two attacks.
        unit.OnBeforeAllUnitActionsActivate += () => _isMyTurn = unit.IsJugglingDue();
        unit.OnTurnEnded += () => unit.Stats.GetStat(SA.AvailableSelfDropXP).RemoveAllModifiers();
    }

    public override bool CanUse() => base.CanUse() && _isMyTurn;

    protected override IEnumerator PerformAttack()
    {
        Unit.OnProjectileHit += OnProjectileHit;
        _pace.ResetSpeedMultiplier();
        (_lastLanding, _bounceIndex) = (null, 0);
        // CanUse reads _isMyTurn, not this count, so clearing it here does not call off the act
        // that is starting.
        Unit.Stats.GetStat(SA.JesterTurnCounter).RemoveAllModifiers();
        Unit.FlashCards(SA.JesterJugglingFirstBounceChance);
        Unit.FlashCards(SA.JesterJugglingBounceChanceDecay);
        ShowAct(true);
        yield return base.PerformAttack();
    }

    protected override void OnAttackCleanup()
    {
        Unit.OnProjectileHit -= OnProjectileHit;
        ShowAct(false);
    }

    protected override IEnumerator PlayAnimationAndFireProjectileOnCallback(bool isBonusAction)
    {
        yield return Wait.Seconds(FirstThrowDelay);
        PerformAttackInstance();
    }

    protected override Vector2 GetSpawnPosition() => _lastLanding ?? base.GetSpawnPosition();

    protected override DamageInstance CreateDamageInstance(AttackableBehaviour? target)
    {
        // A null target counts as a foe, since null equals no unit type.
        var isFriend = target?.UnitType == Unit.UnitType;
        var damage = isFriend ? 0 : GetJugglingBounceDamage(_bounceIndex);
        var hit = _damageInstanceFactory.Create(Owner, target!, damage, DamageTags.NormalDamageTag);
        if (!isFriend) return hit;

        // Not even an instant kill or a critical hit's noise may come of a catch.
        hit.InitChangeHealthPreset();
        hit.IgnoreHitAnimation = true;
        return hit;
    }

    void ShowAct(bool isOn)
    {
        Unit.Animation.Stance = isOn ? _jugglingAnimation : null;
        Unit.Animation.Idle();
        _bigTop?.Stop();
        _bigTop = isOn ? Owner.PlayEffect(_jugglingEffect) : null;
        // A dead Jester still loses the stance and the running effect, but gets no closing effect.
        if (Owner.isDead) return;

        Owner.PlayEffect(_showEffect);
        _audio.PlaySfx(isOn ? _showSound : null);
    }

    void OnProjectileHit(AutoAttackProjectileBehaviour pin)
    {
        if (pin is not JesterProjectileBehaviour) return;

        _lastLanding = pin.Transform.Position;
        // Counts the landing before the roll, so the first bounce is rolled with index 1.
        _bounceIndex++;
        if (pin.Target is { } catcher && catcher.UnitType == Unit.UnitType) Catch(catcher);
        CheckBounce();
    }

    void Catch(AttackableBehaviour catcher)
    {
        catcher.PlayEffect(_catchEffect);
        _audio.PlaySfx(_catchSound);
        // Only a pin he catches himself can heal; one caught by an ally cannot.
        if (catcher == Owner) CheckBounceOfMercy();
    }

    void CheckBounceOfMercy()
    {
        if (!World.Random.RollPercent(Unit.RoundedUp(SA.JesterBounceOfMercyChance))) return;
        Owner.HealPercent(Unit.GetStat(SA.JesterBounceOfMercyHealAmount));
        Unit.FlashCards(SA.JesterBounceOfMercyChance);
    }

    void CheckBounce()
    {
        if (!World.Random.RollPercent(GetJugglingBounceChance(_bounceIndex))) return;

        Unit.FlashCards(SA.JesterJugglingBounceDamageIncrease);
        SendProjectileToRandomTarget();
        // One success sends two pins if ChainCount is above zero, however high it is; each landing
        // rolls for itself.
        if (Unit.GetStat(SA.ChainCount) <= 0) return;

        Unit.FlashCards(SA.ChainCount);
        SendProjectileToRandomTarget();
    }

    void SendProjectileToRandomTarget()
    {
        if (_attackablesContainer.AliveAttackables is { Count: > 0 } living)
            StartRoutine(CreateProjectileAndFire(World.Random.Pick(living), Vector2.Zero));
    }

    /// <summary>
    /// With a first chance of 80 and a decay of -5, the first landing rolls 80 + 1 * -5 = 75
    /// percent and the second 70. A decay of -0.5 rounds up to 0 and so falls back to -5.
    /// </summary>
    int GetJugglingBounceChance(int bounceIndex)
    {
        var decay = Unit.RoundedUp(SA.JesterJugglingBounceChanceDecay);
        return Math.Max(0, Unit.RoundedUp(SA.JesterJugglingFirstBounceChance) + bounceIndex * (decay < 0 ? decay : DefaultDecay));
    }

    /// <summary>
    /// With an increase of 20, index 0 gives 1.2 times the attack and index 1 gives 1.4, so even
    /// the first throw is raised.
    /// </summary>
    BigFloat GetJugglingBounceDamage(int bounceIndex) =>
        Unit.GetAttack() * (1 + Unit.GetStat(SA.JesterJugglingBounceDamageIncrease) * (bounceIndex + 1) / 100);
}
