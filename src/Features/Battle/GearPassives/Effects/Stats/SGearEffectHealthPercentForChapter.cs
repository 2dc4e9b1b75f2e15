namespace Brimvale.Features.Battle.GearPassives;

/// <summary>Raises maximum health by a percentage for the rest of the battle, again with every firing.</summary>
public sealed class SGearEffectHealthPercentForChapter : SGearPassiveEffectBase
{
    protected override void Execute()
    {
        if (Value(SA.HealthPercent) <= 0) return;

        Stats.AddModifier(SA.Health, Value(SA.HealthPercent), StatModType.PercentAdd, SourceId);
        ShowCue();
    }
}
