/*
 * Measures chill, frost armour, shards, freeze and aura stats by skill damage, stacks on the first
 * enemy or turns with a flash. The overrides silence the other frost effects, because Stacks and
 * Damage add up whatever they are given.
 */
using static Brimvale.Battle.Tests.CardTrials;

namespace Brimvale.Battle.Tests.Promises;

static partial class PromiseStages
{
    /// <summary>
    /// In NovaChillDamageMultiplier the blow lands before the stacks are counted, as operands run
    /// left to right: 1500 damage with 3 stacks reads as 0.5.
    /// </summary>
    static Dictionary<string, PromiseStage> Nova => new()
    {
        ["NovaChillDamageMultiplier"] = new(table => (double)Hit(table, table.Hero, Foe(table)).Damage / 1000 / Stacks(Foe(table)),
            OnlyBolts, Rounds: 3, Count: 1),
        ["NovaFrostArmorChance"] = new(table => EachTurn(table, table.Hero.UnitEffectsBehaviour.RemoveAllEffects), Rounds: 0),
        ["NovaChillMaxStackCount"] = new(table => Stacks(Foe(table)), OnlyBolts, Rounds: 12, Count: 1),
        ["NovaIceShardsDamage"] = new(Stats: "NovaDeepFreezeChance 0,NovaBlizzardChance 0,NovaChillDamageMultiplier 0"),
        ["NovaIceShardsMaxAmount"] = new(table => Skills(table).Count(), "NovaDeepFreezeChance 0,NovaBlizzardChance 0", Rounds: 1),
        ["NovaDeepFreezeDuration"] = new(StacksAfterTurn, "NovaDeepFreezeChance 100,NovaChillMaxStackCount 0,NovaBlizzardChance 0",
            Rounds: 0, Count: 1),
        ["NovaDeepFreezeDamage"] = new(Stats: "NovaDeepFreezeChance 100,NovaChillDamageMultiplier 0,NovaBlizzardChance 0"),
        ["NovaBlizzardDamage"] = new(table => Damage(Skills(table)) / 1000,
            "NovaBlizzardChance 100,NovaDeepFreezeChance 0,NovaChillDamageMultiplier 0,NovaIceShardsMaxAmount 0", Count: 1, Rounds: 1),
        ["NovaFreezeAuraBaseDamage"] = new(table => Damage(Skills(table)) / 1000, OnlyBolts + ",NovaChillDamageMultiplier 0", Count: 1,
            Rounds: 1),
        ["NovaFreezeAuraDamage"] = new(table => Damage(Skills(table)) / 1000,
            OnlyBolts + ",NovaChillDamageMultiplier 0,NovaFreezeAuraBaseDamage 25", Count: 1, Rounds: 1),
        ["NovaFreezeAuraChance"] = new(table => Groups(table, () =>
        {
            // The hero acts first, giving the aura its chance to freeze.
            table.Arena.Turn(table.Hero);
            // Noted between the two turns, because the enemy's own turn may end the stun.
            var isFrozen = Foe(table).IsUnitStunned();
            // Lets the enemy spend its turn, so that a freeze is less likely to carry into the
            // next wave's sample.
            table.Arena.Turn(Foe(table));
            // Returns the state noted earlier, not the present one.
            return isFrozen;
        }), OnlyBolts + ",NovaFreezeAuraBaseDamage 25", Count: 1, Rounds: 0, IsChance: true),
    };
}
