using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits;

/// <summary>What is left of a ward. It outlasts a wave and only stats are saved, so this is kept among its carrier's stats.</summary>
/// <param name="Strength">What one charge adds, for a ward that raises a stat.</param>
public sealed record WardRecord(int Charges, int MostCharges, BigFloat Strength)
{
    public static WardRecord? Read(RuntimeStatsContainer stats, string kind) => stats.GetStatDontCreate($"{kind}-charges")?.Value > 0
        ? new((int)stats.GetStat($"{kind}-charges").Value, (int)stats.GetStat($"{kind}-most").Value,
            stats.GetStat($"{kind}-strength").Value)
        : null;

    /// <summary>Notes the ward as it is now. One that only leaves the scene with its carrier is not spent.</summary>
    public static void Write(StatusEffectBehaviour ward, BigFloat strength = default)
    {
        if (!ward.Target.IsActiveAndEnabled) return;

        var (stats, kind) = (ward.Target.StatsContainer, ward.EffectType);
        stats.SetAttribute($"{kind}-charges", ward.IsStopped ? 0 : ward.StackCount);
        stats.SetAttribute($"{kind}-most", ward.MaxStackCount);
        stats.SetAttribute($"{kind}-strength", strength);
    }
}
