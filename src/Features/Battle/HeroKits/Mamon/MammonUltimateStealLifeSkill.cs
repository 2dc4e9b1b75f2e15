namespace Brimvale.Features.Battle.HeroKits.Mamon;

/// <summary>The great drain of his ultimate card.</summary>
public sealed class MammonUltimateStealLifeSkill : MammonDrainAction
{
    float _percentOfHealthTaken = 50;

    protected override StatAttribute Chance => SA.MammonUltimateStealLifeChance;
    protected override BigFloat PercentTaken => _percentOfHealthTaken;
}
