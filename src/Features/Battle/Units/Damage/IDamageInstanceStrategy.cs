namespace Brimvale.Features.Battle.Units;

/// <summary>Decides which steps a hit goes through and in which order; a game mode may bring its own.</summary>
public interface IDamageInstanceStrategy
{
    void ResolveDamageInstance(IDamageInstanceStrategyOperations operationsContext);
}

/// <summary>The steps of a hit.</summary>
public interface IDamageInstanceStrategyOperations
{
    void ResolveInstaKill();

    void ResolveCrit();

    /// <summary>True when the hit missed.</summary>
    bool ResolveMiss();

    void ResolveDamageBoost();

    void ResolveReturnDamage();

    void ResolveDamageReduction();

    void ResolveApplyDamage();

    void ResolveLifesteal();

    void ResolveTargetDeath();
}
