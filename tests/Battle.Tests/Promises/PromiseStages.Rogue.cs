/*
 * Sets only the conditions for Rogue's numbers, forcing or removing chances and clones, and leaves
 * the measuring to the stage's default.
 */
namespace Brimvale.Battle.Tests.Promises;

static partial class PromiseStages
{
    static Dictionary<string, PromiseStage> Rogue => new()
    {
        ["RogueShadowSwapChance"] = new(Stats: "RogueShadowCloneAmount 25,Evasion 0", Kind: "melee-enemy", Count: 1),
        ["RogueFanOfKnivesDamage"] = new(Stats: "RogueFanOfKnivesChance 100,RogueShadowCloneAmount 0"),
        ["RogueBackstabDamage"] = new(Stats: "RogueBackstabChance 100"),
    };
}
