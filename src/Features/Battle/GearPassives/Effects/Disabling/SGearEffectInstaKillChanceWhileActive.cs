using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.GearPassives;

/// <summary>While its switch is on, every hit of the hero may kill outright. Bosses are spared.</summary>
public sealed class SGearEffectInstaKillChanceWhileActive : OneHitStatEffect
{
    bool _active;

    protected override void OnCreated()
    {
        base.OnCreated();
        Listen.BeforeHit(Sharpen);
    }

    protected override void Execute() => _active = Argument<bool>();

    protected override void OnLentHitResolved(DamageInstance hit)
    {
        if (hit.IsInstaKill) Feedback.PlayOn(hit.Target, GearCues.Reap);
    }

    void Sharpen(DamageInstance hit)
    {
        if (_active && hit.IsDealtBy(_unit) && !hit.Target.IsBoss && Value(SA.InstaKillChance) is var chance and > 0)
            Lend(hit, SA.InstaKillChance, chance);
    }
}
