using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.GearPassives;

/// <summary>The hero's next normal attacks may kill outright. A boss is spared and uses no charge; another firing refills them.</summary>
public sealed class SGearEffectInstaKillChanceForNextAttacks : OneHitStatEffect
{
    protected override void OnCreated()
    {
        base.OnCreated();
        Listen.BeforeHit(Sharpen);
    }

    protected override void Execute()
    {
        if (Value(SA.InstaKillChance) <= 0 || Value(SA.AttackCounter) < 1) return;

        Stats.Note(SourceId, (int)Value(SA.AttackCounter));
        ShowCue();
    }

    protected override void OnLentHitResolved(DamageInstance hit)
    {
        if (hit.IsInstaKill) Feedback.PlayOn(hit.Target, GearCues.Reap);
    }

    void Sharpen(DamageInstance hit)
    {
        if (!hit.IsDealtBy(_unit) || !IsNormal(hit) || hit.Target.IsBoss || Stats.Recall(SourceId) is not (var charges and > 0)) return;

        Stats.Note(SourceId, charges - 1);
        Lend(hit, SA.InstaKillChance, Value(SA.InstaKillChance));
    }
}
