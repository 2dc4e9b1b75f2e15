namespace Brimvale.Common.Heroes;

public interface IHeroStatsService
{
    /// <summary>The hero's base stats, followed by what the level adds to attack, defence and health.</summary>
    List<MetaStatModifier> GetMetaStatModifiersForLevel(IHeroDefinition heroDefinition, int level);

    /// <summary>The factor that makes the hero's power read 100 at level 1.</summary>
    float GetHeroTruePowerMultiplier(IHeroDefinition heroDefinition);
}
