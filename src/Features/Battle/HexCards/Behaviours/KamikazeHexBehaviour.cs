/*
 * Strengthens the lane's living soldiers each time a watched one dies. Wave start hands the
 * soldiers to a DeathWatch, whose callback gives the boost; wave end and destruction empty it.
 */
namespace Brimvale.Features.Battle.HexCards;

/// <summary>Whenever a soldier falls, the others get health.</summary>
public sealed class KamikazeHexBehaviour : TroopHexBehaviour
{
    readonly DeathWatch _deaths;

    public KamikazeHexBehaviour() => _deaths = new DeathWatch(HandleEnemyDeath);

    protected override StatAttribute ActivationAttribute => SA.PantheonStats.KamikazeMaxHealthPercentage;

    protected override void OnWaveStarted()
    {
        if (Read(ActivationAttribute) > 0) _deaths.Add(Soldiers);
    }

    protected override void OnWaveEnded() => _deaths.Clear();

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _deaths.Clear();
    }

    void HandleEnemyDeath()
    {
        // Soldiers is queried anew at each death, so the boost goes to those alive at that moment.
        foreach (var unit in Soldiers)
        {
            Strengthen(unit, SA.Health, Read(ActivationAttribute), StatModType.PercentMult, ActivationAttribute);
            unit.GetAttackable().SpawnHealParticles();
        }
    }
}
