/*
 * Strengthens the living soldiers of the opposing lane when a watched soldier of this lane dies.
 * Wave start puts this lane's soldiers into a DeathWatch, whose callback adds the health and
 * attack modifiers; wave end and destruction clear it.
 */
using Brimvale.Features.Battle.Pantheon;

namespace Brimvale.Features.Battle.HexCards;

/// <summary>Whenever a soldier falls in its lane, those of its owner in the other lane get health and attack.</summary>
public sealed class ChaosDollHexBehaviour : HexToolBehaviour
{
    readonly DeathWatch _deaths;
    IPantheonBattleLevelBehaviour _match;

    /// <summary>
    /// Built in the constructor because a field initialiser cannot refer to an instance method.
    /// </summary>
    public ChaosDollHexBehaviour() => _deaths = new DeathWatch(HandleEnemyDeath);

    protected override StatAttribute ActivationAttribute => SA.PantheonStats.ChaosDollHealthPercentage;

    void Construct(IPantheonBattleLevelBehaviour match) => _match = match;

    protected override void OnWaveStarted()
    {
        if (Read(ActivationAttribute) > 0) _deaths.Add(Soldiers);
    }

    protected override void OnWaveEnded()
    {
        _deaths.Clear();
        base.OnWaveEnded();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _deaths.Clear();
    }

    void HandleEnemyDeath()
    {
        // The bonus wave is tested at each death, and with nobody alive across the effect does not
        // play.
        if (_match.IsBonusWave || SoldiersOf(Lane.OpponentLaneLevelBehaviour) is not { Count: > 0 } soldiers) return;

        Tool.PlayEffect();
        foreach (var unit in soldiers)
        {
            // Both percentages are read at the time of the death, and each modifier carries the id
            // of its own stat.
            Add(SA.Health, SA.PantheonStats.ChaosDollHealthPercentage);
            Add(SA.Attack, SA.PantheonStats.ChaosDollAtkPercentage);

            void Add(StatAttribute stat, StatAttribute by) =>
                unit.Stats.AddModifier(stat, Read(by), StatModType.PercentAdd, by.GetDefinitionId());
        }
    }
}
