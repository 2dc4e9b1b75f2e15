namespace Brimvale.Common.Battle;

/// <summary>The damage that the player's side has dealt in one battle.</summary>
public sealed class DamageStatisticsData
{
    public BigFloat TotalDamageDealt { get; set; }
    public BigFloat NormalDamageDealt { get; set; }
    public BigFloat SkillDamageDealt { get; set; }
    public BigFloat PetDamageDealt { get; set; }
}
