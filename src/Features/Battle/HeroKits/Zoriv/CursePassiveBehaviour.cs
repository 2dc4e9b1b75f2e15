/*
 * Puts a weakening effect on the enemies who lack it. CanUse and the cast both ask
 * GetAllUnitsWithNoCurseEffect, the cast only after its wait, so whoever was cursed or joined in
 * between is judged as they are then.
 */
using System.Collections;
using Brimvale.Common.Audio;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Zoriv;

/// <summary>By chance Zoriv weakens every enemy who is not cursed yet.</summary>
public sealed class CursePassiveBehaviour : UnitActionBehaviour
{
    const float CastSeconds = 0.2f;
    const float PauseAfter = 0.5f;

    Template _curseEffectBehaviour;
    UnitClip _castCurseAnimation;
    string? _curseSound;

    AttackablesContainer _attackables;
    IAudioService _audio;

    void Construct(AttackablesContainer attackables, IAudioService audio) => (_attackables, _audio) = (attackables, audio);

    public override bool CanUse() =>
        base.CanUse() && World.Random.RollChance(Unit.GetStat(SA.CurseChance)) && GetAllUnitsWithNoCurseEffect().Count > 0;

    public override IEnumerator OnAttackCoroutine()
    {
        Unit.FlashCards(SA.CurseChance);
        Unit.Animation.PlayUntilAction(_castCurseAnimation);
        yield return Wait.Seconds(CastSeconds);

        AddCurseStatusEffect();
        _audio.PlaySfx(_curseSound);
        yield return Wait.Seconds(PauseAfter);
    }

    List<AttackableBehaviour> GetAllUnitsWithNoCurseEffect()
    {
        // HasStatusEffect asks for a type, so the template is first translated into one.
        var curse = Unit.UnitEffectsBehaviour.GetEffectType(_curseEffectBehaviour);
        return _attackables.GetOpposingAttackablesByType(Unit.UnitType).FindAll(enemy => !enemy.HasStatusEffect(curse));
    }

    void AddCurseStatusEffect()
    {
        // The stat is a positive number and is negated here: 20 goes in as -20 and lowers the
        // enemy's value.
        var weakness = new StatChangeEffectParameters(1, new StatModifier(-Unit.GetStat(SA.CurseReduceDamage), StatModType.PercentMult));
        // FindAll has built a separate list, so adding effects doesn't disturb the loop.
        foreach (var enemy in GetAllUnitsWithNoCurseEffect()) enemy.StatusEffects.AddStatusEffect(_curseEffectBehaviour, weakness, Owner);
    }
}
