namespace Brimvale.Features.Battle.GearPassives;

/// <summary>An effect that holds while its switch is on. It shows itself on going on in a fight, and at the start of each.</summary>
public abstract class SwitchedEffect : SGearPassiveEffectBase
{
    protected bool IsOn { get; private set; }

    protected override bool OutlastsResume => false;

    /// <summary>The switch has gone on or off.</summary>
    protected abstract void Refresh();

    protected override void OnStarted() => Listen.FightStart(ShowIfOn);

    protected sealed override void Execute()
    {
        if (Argument<bool>() == IsOn) return;

        IsOn = !IsOn;
        Refresh();
        ShowIfOn();
    }

    // It listens only once it has started, so that the trigger has had its say about this fight.
    void ShowIfOn()
    {
        if (IsOn && Feedback.IsFighting && !Attackable.isDead) ShowCue();
    }
}
