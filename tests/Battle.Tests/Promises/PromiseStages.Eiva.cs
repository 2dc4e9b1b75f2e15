/*
 * Pairs stat names with stages that tell harm from healing by the sign of a strike's damage.
 * Overrides set wisp amounts or chances to zero so that other effects stay out of the reading.
 */
using static Brimvale.Battle.Tests.CardTrials;

namespace Brimvale.Battle.Tests.Promises;

static partial class PromiseStages
{
    /// <summary>
    /// Healing strikes carry negative damage, so the multiplier negates them and drops the rest:
    /// -300, -200 and 1000 read as 500.
    /// </summary>
    static Dictionary<string, PromiseStage> Eiva => new()
    {
        ["WispDamageAmount"] = new(table => Strikes(table).Count(hit => hit.Damage > 0), "EivaMistyStepChance 0", Rounds: 1),
        ["WispHealAmount"] = new(table => Strikes(table).Count(hit => hit.Damage < 0), Rounds: 1, Health: 0.3f),
        ["WispHealMultiplier"] = new(table => -Strikes(table).Sum(hit => Math.Min(0, (double)hit.Damage)), Rounds: 1, Health: 0.3f),
        ["EivaDamageBonusPerWisp"] = new(Stats: "WispHealAmount 0,EivaMistyStepChance 0"),
        ["EivaSecondExtraTargetChance"] = new(Stats: "WispDamageAmount 1,EivaMistyStepChance 0"),
        ["EivaSecondExtraTargetAmount"] = new(table => Strikes(table).Count(),
            "WispDamageAmount 1,WispHealAmount 0,EivaMistyStepChance 0,EivaSecondExtraTargetChance 100", Count: 6, Rounds: 1),
        ["EivaSpiritBombDamage"] = new(Stats: "EivaSpiritBombChance 100,EivaMistyStepChance 0"),
        ["EivaMistyStepDamage"] = new(Stats: "EivaMistyStepChance 100"),
    };
}
