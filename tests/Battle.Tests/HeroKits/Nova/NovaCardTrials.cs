/*
 * Lists the trials of Nova's cards, which the CardTrials base class gets through the two
 * overrides. Three constants switch off parts of her kit, so that the skill hits and damage read
 * from the table come from the part that a card changes.
 */
namespace Brimvale.Battle.Tests;

public sealed class NovaCardTrials : CardTrials
{
    /// <summary>
    /// Leaves the shards as her skill by ruling out deep freeze, blizzard and frost armour.
    /// </summary>
    const string OnlyShards = "NovaDeepFreezeChance 0, NovaBlizzardChance 0, NovaFrostArmorChance 0";
    const string NoShards = "NovaIceShardsMaxAmount 0, NovaBlizzardChance 0, NovaChillDamageMultiplier 0";
    /// <summary>
    /// With both lists together neither her shards nor her own spells take part, so skill hits must
    /// come from the card on trial.
    /// </summary>
    const string OnlyCards = OnlyShards + "," + NoShards;

    public override string Hero => "Nova";

    /// <summary>
    /// In no_aura the smaller of two readings counts, so both must be enough: the division of whole
    /// numbers gives 0 up to 359 skill hits and 1 from 360, and there must be a stun as well. In
    /// no_house stuns are divided by skill hits, which gives stuns for each hit however many casts
    /// were made.
    /// </summary>
    public override Dictionary<string, Trial> Trials { get; } = new()
    {
        ["no_nip"] = new(Dealt, 1.15, 1.35, Stats: OnlyShards),
        ["no_winter"] = new(Dealt, 1.3, 1.6, Stats: OnlyShards),
        ["no_icicle"] = new(table => Damage(Skills(table)), 1.17, 1.27, Stats: OnlyShards),
        ["no_coat"] = new(table => Damage(Suffered(table)), 0.5, 0.95, Stats: OnlyShards + ", NovaFrostArmorArmor 1000"),
        ["no_still"] = new(Said("battle.stunned"), 2, 6, Rounds: 300),
        ["no_crown"] = new(table => Skills(table).Count(), 1.5, 1.5, Stats: OnlyShards),
        ["no_rime"] = new(table => table.Arena.Units.EnemyUnits.Sum(Chills), 4, 4, Stats: OnlyShards, Rounds: 1),
        ["no_flake"] = new(table => Strikes(table).Count(), 2, 2),
        ["no_snow"] = new(table => Skills(table).Count(), 1, Stats: OnlyCards),
        ["no_aura"] = new(table => Math.Min(Skills(table).Count() / 360, Said("battle.stunned")(table)), 1, Stats: OnlyCards),
        ["no_house"] = new(table => Said("battle.stunned")(table) / Skills(table).Count(), 1.8, 2, After: "no_still", Stats: NoShards),
        ["no_hush"] = new(table => Damage(Skills(table)), 1.59, 1.61, After: "no_aura", Stats: OnlyCards),
        ["no_white"] = new(table => Damage(Skills(table)), 1.9, 4, After: "no_snow", Stats: OnlyCards),
        ["no_echo"] = new(table => Skills(table).Count(), 1.99, 2.01, Stats: NoShards + ", NovaDeepFreezeChance 100"),
        ["no_star"] = new(table => Skills(table).Count(), 2, 2, Stats: OnlyShards),
    };

    /// <summary>
    /// An enemy without the effect has no stacks, so the null becomes 0 and the sum in no_rime
    /// still works.
    /// </summary>
    static int Chills(UnitBehaviour enemy) => enemy.UnitEffectsBehaviour.GetEffect("chill")?.StackCount ?? 0;
}
