namespace Brimvale.Common.Rewards;

/// <summary>A level's reward that the level-up screen grants, so that the level's chest leaves it out.</summary>
public interface IPlayerLevelAutoClaimRewardDefinition;

/// <summary>Lets the league add up the charm keys of the levels reached.</summary>
public interface ICharmKeysRewardDefinition
{
    long Amount { get; }
}

/// <summary>Lets a locked hero say which level's chest brings him.</summary>
public interface ISpecificHeroRewardDefinition
{
    string HeroId { get; }
}

/// <summary>Lets the league find the level that brings a troop.</summary>
public interface IPantheonUnitRewardDefinition
{
    string PantheonUnitDefinitionId { get; }
}
