/*
 * Gives the boss a growing number of attack stacks each time he performs this action. The size of
 * the last portion is kept between uses, raised by a stat and handed to a status effect whose
 * parameters lift the limit on stacks. The buff is applied before the base attack runs.
 */
using System.Collections;
using Brimvale.Common.Audio;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.GuildBossRaid;

/// <summary>Every turn the boss stokes himself more than in the last. Each stack gives him attack, and each hit takes one.</summary>
public sealed class BossRaidFireBuffAttack : UnitAttackAction
{
    const float PauseBefore = 0.5f;
    const float PauseAfter = 0.2f;

    UnitClip _actionAnimation;
    Template _fireBuffEffectPrefab;
    string? _fireShieldActivate;
    int _sortOrder;
    IAudioService _audioService;
    BigFloat _currentStacksToAdd = 0;

    void Construct(IAudioService audioService) => _audioService = audioService;

    public override int GetSortOrder() => _sortOrder;
    /// <summary>
    /// Doesn't ask the base, so none of its conditions hold this action back.
    /// </summary>
    public override bool CanUse() => true;

    protected override IEnumerator PerformAttack()
    {
        yield return Wait.Seconds(PauseBefore);
        yield return StartFireBuff();
        yield return base.PerformAttack();
    }

    IEnumerator StartFireBuff()
    {
        // Zero means that nothing has been added yet. With 5 initial stacks and 2 more per turn,
        // the portions are 5, 7 and 9, which makes 21 over three uses before hits take any away.
        _currentStacksToAdd = _currentStacksToAdd == 0
            ? Unit.GetStat(SA.BossStats.FireBuffInitialStacks)
            : _currentStacksToAdd + Unit.GetStat(SA.BossStats.FireBuffAddedStacksPerTurn);
        yield return Unit.Animation.PlayUntilAction(_actionAnimation);

        _audioService.PlaySfx(_fireShieldActivate);
        Unit.UnitEffectsBehaviour.AddStatusEffect(CreateEffect(), Owner);
        yield return Wait.Seconds(PauseAfter);
    }

    StatusEffectPrefabWithParameters CreateEffect() => new(_fireBuffEffectPrefab, new FireBuffEffectParameters(
        (int)_currentStacksToAdd, new StatModifier(Unit.GetStat(SA.BossStats.FireBuffAttackBoost), StatModType.PercentMult), SA.Attack));
}

public sealed class FireBuffEffectParameters : StatChangeEffectParameters
{
    const int NoLimit = 1_073_741_823;

    /// <summary>
    /// The base constructor runs first, so the limit set here is the one that stays.
    /// </summary>
    public FireBuffEffectParameters(int stackCount, StatModifier statModifier, StatAttribute attribute)
        : base(stackCount, statModifier, attribute) => MaxStacks = NoLimit;
}
