/*
 * Moves soldiers from the normal spawn stats to the elite ones when the activation stat changes to
 * anything but zero. The number is split at random between melee and ranged, and the size of the
 * wave stays the same.
 */
namespace Brimvale.Features.Battle.HexCards;

/// <summary>Turns as many common soldiers of the coming waves into elites as were paid for.</summary>
public sealed class EliteEnergyHexBehaviour : HexBehaviour
{
    protected override StatAttribute ActivationAttribute => SA.PantheonStats.EliteEnergyTransformSoldiersTrigger;

    protected override void HandleActivationStatChange(BigFloat value)
    {
        if (value == 0) return;

        var stats = SA.PantheonStats;
        var (melees, shooters) = ((int)Read(stats.MeleeEnemiesToSpawn), (int)Read(stats.RangeEnemiesToSpawn));
        var total = Math.Min((int)Read(stats.EliteEnergyActionsToApply), melees + shooters);
        if (total < 1) return;

        // The bounds keep either kind from giving more than it has. With three melees, two
        // shooters and a total of four, at least two must be melees and at most three can be.
        var amongMelees = World.Random.Range(Math.Max(0, total - shooters), Math.Min(melees, total) + 1);
        TransformNormalsToElites(stats.MeleeEnemiesToSpawn, stats.MeleeEliteEnemiesToSpawn, amongMelees);
        TransformNormalsToElites(stats.RangeEnemiesToSpawn, stats.RangeEliteEnemiesToSpawn, total - amongMelees);
    }

    void TransformNormalsToElites(StatAttribute normalsToSpawn, StatAttribute elitesToSpawn, int amount)
    {
        if (amount < 1) return;

        // The two flat modifiers cancel out, so each elite replaces one normal soldier.
        Hero.Stats.AddModifier(normalsToSpawn, -amount, StatModType.Flat, normalsToSpawn.GetDefinitionId());
        Hero.Stats.AddModifier(elitesToSpawn, amount, StatModType.Flat, elitesToSpawn.GetDefinitionId());
    }
}
