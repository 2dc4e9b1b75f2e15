using System.Collections;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits;

/// <summary>A skill that wraps its hero in a ward with charges. A new one replaces the old, unless that is still full.</summary>
public abstract class WardSkillAction : CastSkillAction
{
    const float PauseAfterCast = 0.2f;

    /// <summary>The status effect; its stacks are the charges, and it keeps a <see cref="WardRecord"/> of them.</summary>
    Template _wardPrefab;

    UnitClip _actionAnimation;
    string? _activateSound;

    protected abstract StatAttribute Chance { get; }

    protected StatusEffectBehaviour? Ward => Unit.UnitEffectsBehaviour.GetEffect(Kind);

    protected string Kind => Unit.UnitEffectsBehaviour.GetEffectType(_wardPrefab);

    public override void Initialize(UnitBehaviour unit)
    {
        base.Initialize(unit);
        unit.WhenInitialized(RestoreWard);
    }

    public override bool CanUse() =>
        (Ward is not { } ward || ward.StackCount < ward.MaxStackCount) && CanUseWithChance((float)Unit.GetStat(Chance));

    /// <summary>The charges of a new ward.</summary>
    protected abstract int CountCharges();

    /// <param name="record">Of the ward that a resumed battle brings back; null for a new one.</param>
    protected abstract StatusEffectParameters CreateEffect(int charges, int mostCharges, WardRecord? record);

    protected override IEnumerator PerformAttack()
    {
        Unit.FlashCards(Chance);
        yield return Wait.Seconds(PauseBeforeCast);
        yield return Unit.Animation.PlayUntilAction(_actionAnimation);

        _audioService.PlaySfx(_activateSound);
        var charges = CountCharges();
        Ward?.StopEffect();
        Unit.UnitEffectsBehaviour.AddStatusEffect(_wardPrefab, CreateEffect(charges, charges, null), Owner);
        yield return Wait.Seconds(PauseAfterCast);
        yield return base.PerformAttack();
    }

    void RestoreWard()
    {
        if (WardRecord.Read(Unit.Stats, Kind) is not { } record) return;

        var parameters = CreateEffect(record.Charges, record.MostCharges, record);
        Unit.UnitEffectsBehaviour.AddStatusEffect(_wardPrefab, parameters, Owner, notifyApplied: false);
    }
}
