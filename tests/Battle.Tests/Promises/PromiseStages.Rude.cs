/*
 * Measures Rude's evasion gain after a hit taken, his arrows' radius and his split shot, whose
 * weakest strike of 300 damage reads as 0.3.
 */
using static Brimvale.Battle.Tests.CardTrials;

namespace Brimvale.Battle.Tests.Promises;

static partial class PromiseStages
{
    static Dictionary<string, PromiseStage> Rude => new()
    {
        ["RudeEvasionReflexesGainValue"] = new(table => ChanceAfter(table, SA.Evasion, () => Hit(table, Foe(table), table.Hero)),
            IsChance: false, Rounds: 0),
        ["RudeProjectileSize"] = new(ArrowRadius, Rounds: 0),
        ["RudeSplitShotDamagePercent"] = new(table => Strikes(table).Min(hit => (double)hit.Damage) / 1000, IsWhole: true, Rounds: 1),
    };
}
