/*
 * Reads its side-effect strengths from the applier's stats, or the stats' defaults when there is
 * no applier, and flashes the applier's matching cards when one occurs. Tick damage doesn't follow
 * those stats: it comes with the parameters, and GetPoisonDamage works out a figure per stack from
 * attack and two percentages, so 200 attack at 50 and 120 percent gives 120.
 */
namespace Brimvale.Features.Battle.Units;

/// <summary>Raven's poison: its side effects follow the present stats of whoever applied it.</summary>
public class PoisonEffectBehaviour : APoisonEffectBehaviour
{
    protected override string MovementSpeedReduceSource => "Poison Movement Speed Reduce Source";
    protected override float MovementSpeedReduction => (float)SourceStat(SA.RavenMovementSpeedReduction);
    protected override float CritChance => (float)SourceStat(SA.RavenPoisonCritChance);
    protected override float CritDamage => (float)SourceStat(SA.RavenPoisonCritDamage);
    protected override float BlindChance => (float)SourceStat(SA.RavenPoisonBlindChance);
    protected override float DamageReduction => (float)SourceStat(SA.RavenPoisonDamageReduction);

    /// <summary>The damage of one stack when that unit applies it.</summary>
    public static BigFloat GetPoisonDamage(UnitBehaviour source) =>
        source.GetAttack() * (source.GetStat(SA.RavenPoisonDamageRatio) / 100) * (source.GetStat(SA.RavenPoisonDamage) / 100);

    protected override void OnSideEffect(SideEffect kind)
    {
        // Only the card flash is skipped without a source unit; the side effect itself stands.
        if (Source == null || !Source.TryGetUnitBehaviour(out var raven)) return;

        // A crit rests on two stats, so it flashes for its damage here and for its chance below.
        if (kind == SideEffect.Crit) raven.FlashCards(SA.RavenPoisonCritDamage);
        raven.FlashCards(kind switch
        {
            SideEffect.Slowness => SA.RavenMovementSpeedReduction,
            SideEffect.Crit => SA.RavenPoisonCritChance,
            SideEffect.Blindness => SA.RavenPoisonBlindChance,
            _ => SA.RavenPoisonDamageReduction,
        });
    }
}
