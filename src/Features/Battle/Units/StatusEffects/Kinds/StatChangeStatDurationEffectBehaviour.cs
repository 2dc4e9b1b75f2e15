namespace Brimvale.Features.Battle.Units;

/// <summary>A stat change whose stacks are a stat of its carrier: whatever changes that stat lengthens, shortens or ends it.</summary>
public class StatChangeStatDurationEffectBehaviour : StatChangeEffectBehaviour
{
    StatAttribute _durationAttribute;

    public override int StackCount
    {
        get => (int)DurationStat.Value;
        set => DurationStat.SetValue(value);
    }

    Stat DurationStat => Target.StatsContainer.GetStat(_durationAttribute);

    public override void OnApplied()
    {
        base.OnApplied();
        DurationStat.OnValueChanged += OnDurationChanged;
    }

    protected override void OnRemoved()
    {
        base.OnRemoved();
        DurationStat.OnValueChanged -= OnDurationChanged;
    }

    void OnDurationChanged(BigFloat duration)
    {
        if (StackCount <= 0)
        {
            StopEffect();
            return;
        }

        OnStacksChanged();
        UpdateHUDValue();
    }
}
