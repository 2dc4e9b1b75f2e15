/*
 * Measures juggling, coin, illusion and self-hit stats. Overrides fix the attack index and the
 * turn counter so that juggling comes at a known point, and chances are read per wave through
 * Groups or per catch through Caught.
 */
using Brimvale.Features.Battle.Board;
using static Brimvale.Battle.Tests.CardTrials;

namespace Brimvale.Battle.Tests.Promises;

static partial class PromiseStages
{
    /// <summary>
    /// Dividing by at least 1 keeps a run without catches at a finite value: 3 experience balls
    /// over 12 catches read as 0.25.
    /// </summary>
    static Dictionary<string, PromiseStage> Jester => new()
    {
        ["JesterJugglingFirstBounceChance"] = new(Bounced, "JesterJugglingAttackIndex 1,JesterJugglingBounceChanceDecay -10",
            Certain: 110, Rounds: 0),
        ["JesterJugglingBounceDamageIncrease"] = new(table => (double)Strikes(table).First(hit => hit.Damage > 0).Damage / 1000,
            "JesterJugglingAttackIndex 1,JesterTurnCounter 1", Rounds: 1),
        ["JesterBounceOfMercyChance"] = new(table => PromiseStage.Flashes(table) / (double)Math.Max(1, Caught(table)),
            "JesterJugglingAttackIndex 1,JesterTurnCounter 1", IsChance: true, Health: 0.1f),
        ["JesterBounceOfMercyHealAmount"] = new(table => table.Arena.Services.Numbers.Last(number => number.IsHeal).Value / 1000000,
            "JesterJugglingAttackIndex 1,JesterTurnCounter 1,JesterBounceOfMercyChance 100", Health: 0.1f, Rounds: 9),
        ["JesterAttackStunChance"] = new(Stats: "JesterJugglingAttackIndex 99"),
        ["JesterTossACoinChance"] = new(table => Groups(table, () => table.Hero.GetAttack() > 1000), Rounds: 0),
        ["JesterTossACoinBoostAmount"] = new(table => AttackAfter(table, () => { }), "JesterTossACoinChance 100", Rounds: 0),
        ["JesterIllusionChance"] = new(table => Groups(table, () =>
        {
            // The hero's turn must pass before accuracy is read, since the wave start alone is not
            // what is measured here.
            table.Arena.Turn(table.Hero);
            // Only a cut below 50 counts as an illusion for this wave.
            return Foe(table).GetStat(SA.Accuracy) < 50;
        }), Rounds: 0),
        ["XPOnSelfHitChance"] = new(table => table.Arena.Get<IExperienceBallsOnFloorTracker>().Count / (double)Math.Max(1, Caught(table)),
            "JesterJugglingAttackIndex 1,JesterTurnCounter 1,AvailableSelfDropXP 9999"),
    };
}
