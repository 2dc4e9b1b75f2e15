namespace Brimvale.Features.Battle.Units;

/// <summary>The standard order of a hit's steps.</summary>
public sealed class MainDamageInstanceStrategy : IDamageInstanceStrategy
{
    public void ResolveDamageInstance(IDamageInstanceStrategyOperations operationsContext)
    {
        operationsContext.ResolveInstaKill();
        operationsContext.ResolveCrit();
        if (operationsContext.ResolveMiss()) return;

        operationsContext.ResolveDamageBoost();
        operationsContext.ResolveReturnDamage();
        operationsContext.ResolveDamageReduction();
        operationsContext.ResolveApplyDamage();
        operationsContext.ResolveLifesteal();
        operationsContext.ResolveTargetDeath();
    }
}
