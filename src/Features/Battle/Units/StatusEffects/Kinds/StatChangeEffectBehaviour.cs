namespace Brimvale.Features.Battle.Units;

/// <summary>The modifier of one stack, and optionally another stat than the template's.</summary>
public class StatChangeEffectParameters(int stackCount, StatModifier statModifier, StatAttribute? attribute = null)
    : StatusEffectParameters(stackCount)
{
    public StatModifier StatModifier = statModifier;
    public StatAttribute? Attribute = attribute;
}

/// <summary>Changes one stat of its carrier: a buff, a stun, blindness. Takes <see cref="StatChangeEffectParameters"/>.</summary>
public class StatChangeEffectBehaviour : StatusEffectBehaviour
{
    /// <summary>The stat to change, unless the parameters name one.</summary>
    public StatAttribute? Attribute;

    /// <summary>Multiplies the modifier by the stacks.</summary>
    public bool IsFactoredByStackCount = true;

    StatChangeEffectParameters Parameters => (StatChangeEffectParameters)effectParameters;

    public override void Initialize(UnitEffectsBehaviour unitEffects, StatusEffectParameters parameters, AttackableBehaviour? sourceUnit)
    {
        base.Initialize(unitEffects, parameters, sourceUnit);
        Attribute = Parameters.Attribute ?? Attribute;
    }

    public override void OnApplied()
    {
        ApplyStatModifiers();
        base.OnApplied();
    }

    public void ApplyStatModifiers()
    {
        if (Attribute == null) return;

        var modifier = Parameters.StatModifier;
        var value = IsFactoredByStackCount ? modifier.Value * StackCount : modifier.Value;
        Target.StatsContainer.AddModifier(Attribute, value, modifier.Type, modifierSourceID);
    }

    protected override void OnReapplied()
    {
        base.OnReapplied();
        OnStacksChanged();
    }

    protected override void OnStacksChanged()
    {
        RemoveStatModifiers();
        if (!IsStopped) ApplyStatModifiers();
    }

    protected override void OnRemoved()
    {
        RemoveStatModifiers();
        base.OnRemoved();
    }

    void RemoveStatModifiers()
    {
        if (Attribute != null) Target.StatsContainer.RemoveAllModifiersFromSource(Attribute, modifierSourceID);
    }
}
