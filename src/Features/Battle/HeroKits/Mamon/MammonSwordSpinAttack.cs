/*
 * Turns the arrived sword into a series of timed splash hits. StartSpinAttack must be called
 * first: it fixes unit, damage and scale and starts PerformSpinAttack. That slides into place and
 * then, turn by turn, shows the wheel, waits for the moment of the hit, deals the damage and waits
 * out the rest. At the end it raises OnSpinAttackFinished and destroys its object.
 */
using System.Collections;
using Brimvale.Common.Audio;
using Brimvale.Features.Battle.Projectiles;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Mamon;

/// <summary>The sword's turns around one point: each hits all within its reach, harder than the one before.</summary>
public sealed class MammonSwordSpinAttack : Component
{
    const float StraightenSeconds = 0.15f;

    /// <summary>The reach is measured between feet; the wheel is shown over the bodies.</summary>
    static readonly Vector2 BodyHeight = new(0, 0.6f);

    public Transform SwordTransform;
    public string DissapationFX;
    public string? MammonSwordSpinHitSound;

    /// <summary>One turn, drawn for a radius of one unit.</summary>
    string _spinEffect;

    string? _hitEffect;

    /// <summary>The sparks from the tip, which fly only while it turns.</summary>
    ParticleSystemRecursiveEmissionController _sparks;

    float _soundDelayPercent;
    float _allSpinsMaxDuration;
    float _oneSpinMinDuration;
    float _attackAtPercentOfSpinDuration;

    DamageTagsDefinitionsProvider _tags;
    IAudioService _audio;
    DamageInstance.Factory _damage;
    AttackablesContainer _attackables;
    UnitBehaviour _unit;
    /// <summary>
    /// Taken from the thrown sword and put on each splash hit, so they all carry the number of its
    /// attack.
    /// </summary>
    AttackNumber _attack;
    BigFloat _attackDamage;
    BigFloat _damageIncreasePerSpin;

    public event Action OnSpinAttackFinished = delegate { };

    void Construct(DamageTagsDefinitionsProvider tags, IAudioService audio, DamageInstance.Factory damage, AttackablesContainer attackables)
    {
        (_tags, _audio) = (tags, audio);
        (_damage, _attackables) = (damage, attackables);
    }

    /// <summary>Slides onto the point and turns there; a part of a turn counts as a whole one.</summary>
    public void StartSpinAttack(UnitBehaviour unit, Vector2 hitPosition, float spinAmount, float radius,
        AutoAttackProjectileBehaviour sword)
    {
        (_unit, _attack) = (unit, sword.DamageInstance.Attack);
        // Worked out once, so a change of attack during the spin has no effect on it.
        _attackDamage = unit.GetAttack() * unit.GetStat(SA.ProjectileAttackMultiplier);
        // An increase of 25 gives a factor of 1.25, so 100 damage grows to 125 and then 156.25.
        _damageIncreasePerSpin = (unit.GetStat(SA.MammonSuccessiveSpinDamageIncrease) + 100) / 100;
        Transform.LocalScale *= new Vector2(radius * unit.Forward(), radius);
        // The parent is mirrored for the enemy's side, so X is flipped here as well: an enemy's
        // sword flying left gets a local angle of 0.
        SwordTransform.LocalRotation = (sword.Direction with { X = sword.Direction.X * unit.Forward() }).Degrees();
        StartRoutine(PerformSpinAttack(hitPosition, spinAmount, radius));
    }

    IEnumerator PerformSpinAttack(Vector2 hitPosition, float spinAmount, float radius)
    {
        // Not awaited, so the sword straightens during the slide, which takes as long.
        SwordTransform.RotateLocalTo(0, StraightenSeconds);
        yield return Transform.MoveTo(hitPosition + BodyHeight, StraightenSeconds);

        _sparks.EmissonEnabled = true;
        // The shorter time wins, so _oneSpinMinDuration is in effect the longest a turn can take.
        // With 2 seconds for all and 0.5 for one, two turns last 0.5 each and eight last 0.25.
        var seconds = MathF.Min(_allSpinsMaxDuration / spinAmount, _oneSpinMinDuration);
        for (var turn = 0; turn < spinAmount; turn++)
        {
            ShowTurn(seconds, radius);
            // The count starts at 0, so this is the second turn, the first with raised damage.
            if (turn == 1) _unit.FlashCards(SA.MammonSuccessiveSpinDamageIncrease);
            if (turn == 2) _unit.FlashCards(SA.MammonSwordSpinAmount);
            yield return Wait.Seconds(seconds * _attackAtPercentOfSpinDuration);

            DealSplashDamage(hitPosition, radius);
            yield return Wait.Seconds(seconds * (1 - _attackAtPercentOfSpinDuration));
            _attackDamage *= _damageIncreasePerSpin;
        }

        OnSpinAttackFinished();
        World.Effects.Play(DissapationFX, SwordTransform.Position, _unit.Forward());
        Object.Destroy();
    }

    void ShowTurn(float seconds, float radius)
    {
        // Stops the straightening or the previous turn, which would otherwise set the same
        // rotation.
        SwordTransform.KillTweens();
        World.Tweens.Between(0, -360, seconds, degrees => SwordTransform.LocalRotation = degrees)
            .Eased(Ease.Linear)
            .BoundTo(SwordTransform);
        World.Effects.Play(_spinEffect, Transform.Position, _unit.Forward()).Scaled(radius);
        World.Tweens.Call(seconds * _soundDelayPercent, () => _audio.PlaySfx(MammonSwordSpinHitSound)).BoundTo(this);
    }

    void DealSplashDamage(Vector2 center, float radius)
    {
        foreach (var enemy in _attackables.GetUnitsInsideACircle(UnitBehaviour.GetOppositeUnitType(_unit.UnitType), center, radius))
        {
            var hit = _damage.Create(_unit.GetAttackable(), enemy, _attackDamage, _tags.NormalDamageTag);
            (hit.Attack, hit.ImpactEffect) = (_attack, _hitEffect);
            hit.ResolveDamage();
        }
    }
}
