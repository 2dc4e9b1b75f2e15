/*
 * Runs a hit's steps in a fixed order, ending early on a miss; a subclass can switch off instant
 * kills.
 */
namespace Brimvale.Features.Battle.Units;

/// <summary>The standard order of a hit's steps.</summary>
public class MainDamageInstanceStrategy : IDamageInstanceStrategy
{
    protected virtual bool AllowsInstaKill => true;

    public void ResolveDamageInstance(IDamageInstanceStrategyOperations operationsContext)
    {
        if (AllowsInstaKill) operationsContext.ResolveInstaKill();
        operationsContext.ResolveCrit();
        if (operationsContext.ResolveMiss()) return;

        operationsContext.ResolveDamageBoost();
        // Before the reduction, so the share sent back is taken from the boosted damage, not from
        // what the defence lets through.
        operationsContext.ResolveReturnDamage();
        operationsContext.ResolveDamageReduction();
        operationsContext.ResolveApplyDamage();
        operationsContext.ResolveLifesteal();
        operationsContext.ResolveTargetDeath();
    }
}
