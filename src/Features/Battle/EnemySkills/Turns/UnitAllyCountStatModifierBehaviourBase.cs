using System.Collections;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.EnemySkills;

/// <summary>Its unit is the stronger the more allies stand with it. Parameter: the stat with its amount for each ally.</summary>
public abstract class UnitAllyCountStatModifierBehaviourBase : UnitPassiveActionBehaviour
{
    const int StatModifierParamIndex = 0;

    protected AttackablesContainer _attackablesContainer;

    bool _includeSelf = true;

    /// <summary>An ally counts only while all of these stats are above zero.</summary>
    List<StatAttribute> _requiredStatMarkers = [];

    InGameEventsContainer _events;
    int _count;

    void Construct(AttackablesContainer attackables, InGameEventsContainer events)
    {
        _attackablesContainer = attackables;
        _events = events;
    }

    public override void Initialize(UnitBehaviour unit)
    {
        base.Initialize(unit);
        _events.OnWaveOrSubWaveStart += UpdateModifier;
    }

    public override IEnumerator OnPassiveActionCoroutine()
    {
        if (_count > (_includeSelf ? 1 : 0)) NotifyActed(Owner);
        yield break;
    }

    protected override void OnDisabled()
    {
        _events.OnWaveOrSubWaveStart -= UpdateModifier;
        SetCount(0);
    }

    protected void UpdateModifier() => SetCount(CanUse() ? _attackablesContainer.GetAttackablesByType(Unit.UnitType).Count(Counts) : 0);

    bool Counts(AttackableBehaviour ally) =>
        !ally.isDead && (_includeSelf || ally != Owner) && _requiredStatMarkers.TrueForAll(marker => ally.GetStat(marker) > 0);

    void SetCount(int count)
    {
        if (count == _count || !TryGetModifierByIndex(StatModifierParamIndex, out var step)) return;

        _count = count;
        Unit.Stats.SetModifier(step, (BigFloat)step.Value * count, SourceId);
        NotifyLevel(Owner, count);
    }
}

/// <summary>Counts its allies when a subwave starts, and at no other time.</summary>
public sealed class UnitWaveStartAllyCountStatModifierBehaviour : UnitAllyCountStatModifierBehaviourBase;

/// <summary>Counts its allies again whenever a unit comes or goes.</summary>
public sealed class UnitDynamicAllyCountStatModifierBehaviour : UnitAllyCountStatModifierBehaviourBase
{
    public override void Initialize(UnitBehaviour unit)
    {
        base.Initialize(unit);
        _attackablesContainer.OnAttackablesChanged += UpdateModifier;
        UpdateModifier();
    }

    protected override void OnDisabled()
    {
        _attackablesContainer.OnAttackablesChanged -= UpdateModifier;
        base.OnDisabled();
    }
}
