/*
 * Runs the series of blows that lands on one target after a blink. StrikeRepeatedly draws the
 * length of the series once, then raises the boosts before each strike, and Strike plays a clip up
 * to its action and resolves the damage there. The combo count and the pause share carry over from
 * one target to the next, so ResetCombo has to run before the first series of an attack. The
 * boosts, in contrast, last for one series and are taken off at its end.
 */
using System.Collections;
using Brimvale.Common.Localization;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Yasuhiro;

// The strikes on one enemy: each is stronger than the one before, and a long combo speeds up.
public sealed partial class SamuraiAutoAttack
{
    const int MostStrikes = 5;
    const int LongCombo = 5;
    const float DefaultAttackAnimationSpeed = 2;
    const float FastestAttackAnimationSpeed = 4;
    const float LongComboPauseDivisor = 1.5f;

    string _attackAnimation1;
    string _attackAnimation2;
    string _attackAnimation3;

    /// <summary>Seconds between two strikes on one enemy.</summary>
    float _delayBetweenMultiAttacks = 0.2f;

    /// <summary>The speed that the clips of a long combo gain for each of its strikes.</summary>
    float _attackAnimationSpeedMultiplier = 0.33f;

    /// <summary>The impact of a fifth strike.</summary>
    string? _fifthStrikeEffect;

    StringWithTranslation _doubleAttackTemplate;
    StringWithTranslation _tripleAttackTemplate;
    StringWithTranslation _quadAttackTemplate;
    StringWithTranslation _pentAttackTemplate;

    DamageInstance.Factory _damage;
    int _comboCount;
    /// <summary>
    /// Factor on the waits made through Pause. It is 1 after ResetCombo and is divided by 1.5 at
    /// each strike that begins with a count of 5 or more: the sixth strike leaves 0.67 and the
    /// seventh 0.44, which turns a delay of 0.2 seconds into 0.13 and then 0.09.
    /// </summary>
    float _pauseShare;
    string? _lastAnimation;

    void Construct(DamageInstance.Factory damage) => _damage = damage;

    void ResetCombo() => (_comboCount, _pauseShare) = (0, 1);

    Wait Pause(float seconds) => Wait.Seconds(seconds * _pauseShare);

    IEnumerator StrikeRepeatedly(AttackableBehaviour target)
    {
        var strikes = GetAmountOfAttacksToSingleUnit();
        // The target is checked again before each strike, as it can die from the last one or
        // during the pause.
        for (var strike = 1; strike <= strikes && AttackableBehaviour.IsAlive(target); strike++)
        {
            AddSuccessiveAttackBuff(strike);
            yield return Strike(target, strike == MostStrikes ? _fifthStrikeEffect : null);
            if (strike < strikes && AttackableBehaviour.IsAlive(target)) yield return Pause(_delayBetweenMultiAttacks);
        }
        RemoveSuccessiveAttackBuff();
    }

    /// <summary>
    /// Asks for the longest series first, so the chances have to rise from five strikes down to two
    /// for each to matter. With 10, 20, 30 and 40, a draw of 25 fails the first two and gives three
    /// strikes, and a draw of 40 or more gives one.
    /// </summary>
    int GetAmountOfAttacksToSingleUnit()
    {
        // The four chances are thresholds on one draw, not shares that add up.
        var draw = World.Random.Value() * 100;
        if (Rolls(SA.SamuraiChanceToPerformPentAttack, _pentAttackTemplate)) return 5;
        if (Rolls(SA.SamuraiChanceToPerformQuadAttack, _quadAttackTemplate)) return 4;
        if (Rolls(SA.SamuraiChanceToPerformTripleAttack, _tripleAttackTemplate)) return 3;
        return Rolls(SA.SamuraiChanceToPerformDoubleAttack, _doubleAttackTemplate) ? 2 : 1;

        bool Rolls(StatAttribute chance, StringWithTranslation announcement)
        {
            // A draw equal to the chance fails, so that a chance of 0 stays off even on a draw of
            // 0.
            if (draw >= Unit.GetStat(chance)) return false;

            Unit.ShowUnitEventText(announcement);
            Unit.FlashCards(chance);
            return true;
        }
    }

    IEnumerator Strike(AttackableBehaviour target, string? impactEffect)
    {
        // Raised before the clip starts, which gives a listener the length of the swing to prepare
        // a parry.
        Unit.OnPerformAttackStart(this);
        if (_comboCount >= LongCombo) _pauseShare /= LongComboPauseDivisor;
        yield return Unit.Animation.PlayUntilAction(new UnitClip(PickAttackAnimation(), GetAttackAnimationSpeed()));

        var hit = _damage.Create(Unit.GetAttackable(), target, Unit.GetAttack(), DamageTags.NormalDamageTag);
        hit.ImpactEffect = impactEffect;
        hit.ResolveDamage();
        _comboCount++;
        Unit.OnPerformedAttackEnd(target);
        yield return null;
    }

    /// <summary>
    /// The first clip may repeat. A draw of 0.5 gives the second clip, or the third if the second
    /// was recorded last.
    /// </summary>
    string PickAttackAnimation()
    {
        var draw = World.Random.Value();
        if (draw < 0.4f) return _lastAnimation = _attackAnimation1;
        if (draw < 0.7f && _lastAnimation != _attackAnimation2) return _lastAnimation = _attackAnimation2;
        return _lastAnimation != _attackAnimation3 ? _lastAnimation = _attackAnimation3 : _attackAnimation2;
    }

    /// <summary>
    /// With a gain of 0.33, a count of 5 gives 2 + 1.65 = 3.65 and a count of 6 gives 3.98; from 7
    /// on the cap of 4 holds.
    /// </summary>
    float GetAttackAnimationSpeed() => _comboCount < LongCombo
        ? DefaultAttackAnimationSpeed
        : MathF.Min(DefaultAttackAnimationSpeed + _attackAnimationSpeedMultiplier * _comboCount, FastestAttackAnimationSpeed);

    /// <summary>
    /// Adds to the boosts of the earlier strikes without removing them, so a series of three makes
    /// two calls for attack and two for life steal.
    /// </summary>
    void AddSuccessiveAttackBuff(int strike)
    {
        if (strike == 1) return;

        Unit.FlashCards(SA.SamuraiSuccessiveAttackDamageIncrease);
        Unit.AddBoost(SA.Attack, SA.SamuraiSuccessiveAttackDamageIncrease, StatModType.PercentAdd);
        Unit.AddBoost(SA.LifeSteal, SA.SamuraiSuccessiveAttackLifestealIncrease);
        if (strike < MostStrikes) return;

        Unit.AddBoost(SA.CritChance, SA.SamuraiPentaAttackCritChance);
        Unit.AddBoost(SA.CritDamage, SA.SamuraiPentaAttackCritDamage);
    }

    /// <summary>
    /// Also called from OnAttackCleanup, so that a series cut short leaves no boost behind. It may
    /// therefore run when there is nothing to remove.
    /// </summary>
    void RemoveSuccessiveAttackBuff()
    {
        Unit.RemoveBoosts(SA.Attack, SA.SamuraiSuccessiveAttackDamageIncrease);
        Unit.RemoveBoosts(SA.LifeSteal, SA.SamuraiSuccessiveAttackLifestealIncrease);
        Unit.RemoveBoosts(SA.CritChance, SA.SamuraiPentaAttackCritChance);
        Unit.RemoveBoosts(SA.CritDamage, SA.SamuraiPentaAttackCritDamage);
    }
}
