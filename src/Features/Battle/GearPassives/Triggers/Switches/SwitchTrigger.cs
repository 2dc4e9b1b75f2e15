namespace Brimvale.Features.Battle.GearPassives;

/// <summary>Fires with true when its condition begins to hold, and with false when it stops.</summary>
public abstract class SwitchTrigger : RuntimeTriggerBase
{
    bool _isOn;

    protected abstract bool Holds { get; }

    public override void Start() => Evaluate();

    protected void Evaluate()
    {
        if (Holds != _isOn) Fire(_isOn = !_isOn);
    }
}
