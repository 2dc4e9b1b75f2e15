using Brimvale.Engine.Animation;

namespace Brimvale.Features.Battle.Units;

/// <summary>The puff in which a unit vanishes: when its death clip says so, or else when it is removed.</summary>
public sealed class UnitDeathFeedback : UnitFeedback
{
    string? _deathEffect = "death";
    string? _onDeathSound = "death-puff";

    /// <summary>An effect from the moment of death on, for one that builds up to the puff.</summary>
    string? _fallEffect;
    string? _fallSound = "explosion";

    bool _wasShown;

    protected override void Listen()
    {
        Character.ClipEventReached += OnClipEvent;
        if (!string.IsNullOrEmpty(_fallEffect)) Attackable.OnDeath += _ => Show(_fallEffect, _fallSound);
        Attackable.OnDeathShown += ShowDeath;
        Attackable.OnRevive += _ => _wasShown = false;
    }

    void OnClipEvent(string clipEvent)
    {
        if (clipEvent == ClipEvents.Puff && Character.ClipName == Unit.Animation.DieAnimation) ShowDeath();
    }

    void ShowDeath()
    {
        if (_wasShown) return;

        _wasShown = true;
        Show(_deathEffect, _onDeathSound);
    }
}
