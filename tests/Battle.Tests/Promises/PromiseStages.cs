/*
 * Finds the stage in which a promised number is measured. Of looks for the exact text first, then
 * for the stat, and falls back on Usual. The stages by stat come from the dictionaries of the
 * class's other parts, merged once when the class is first used. The constants are lists of stat
 * names and values that stages share to keep other effects out of a measurement.
 */
using static Brimvale.Battle.Tests.CardTrials;

namespace Brimvale.Battle.Tests.Promises;

/// <summary>The stages of the numbers that the usual fight doesn't show, by stat or, where a text needs one of its own, by text.</summary>
static partial class PromiseStages
{
    /// <summary>
    /// Stages append their own pairs after a comma, so a shared list must not end with one.
    /// </summary>
    const string Calm = "SamuraiBlinkAmount 1,SamuraiChanceToPerformDoubleAttack 0,SamuraiChanceToPerformTripleAttack 0,"
        + "SamuraiChanceToBlockAttack 0,SamuraiChanceToCounterAttack 0,SamuraiChargeAttackPerHit 0";
    const string OnlyStrikes = "BarbarianDanceOfAxesChance 0,RickieSableRiteChance 0,RickieChargeSandStackChance 0,"
        + "RickieSandStacksCurrentAmount 0,RogueFanOfKnivesChance 0,RainOfArrowsChance 0,PowerShotChance 0,SunnaFireWaveChance 0,"
        + "NovaDeepFreezeChance 0,NovaBlizzardChance 0";
    const string Shooter = "VUZ Hero Archer OLD";
    const string Archer = "ProjectileCount 1,ArcherExtraAttackOnCritCount 0,PowerShotChance 0,RainOfArrowsChance 0";
    const string SameOrbs = "MunaraOrbsSpawnAmount 0,MunaraOrbsSpawnPerWave 0,MunaraVoidBloomChance 0";
    const string Sandless = "RickieSableRiteChance 0,RickieSandStacksCurrentAmount 0";
    const string Armoured = "Defense 54021608";
    const string OnlyBolts = "NovaDeepFreezeChance 0,NovaBlizzardChance 0,NovaFrostArmorChance 0,NovaIceShardsMaxAmount 0";

    /// <summary>
    /// Keys have the form of PromisedNumber.Id: the text's key, a space and the placeholder in
    /// braces. A key with a slip in it raises no error; the number is then measured by its stat or
    /// in the usual way.
    /// </summary>
    static readonly Dictionary<string, PromiseStage> ByText = new()
    {
        ["card.ya_flurry.text {0}"] = new(table => Combos(table, 4), Calm + ",SamuraiChanceToPerformPentAttack -8"),
        ["card.no_echo.text {1}"] = new(Stats: "NovaDeepFreezeChance 1,NovaBlizzardChance 0", Noise: 0.06),
        ["card.ri_storm.text {1}"] = new(table => Storms(table).Max(), Rounds: 0, IsWhole: true, Noise: 0.05),
        ["card.ru_hint.text {1}"] = new(table => 1 - Strikes(table).Min(hit => (double)hit.Damage) / 1000,
            "PenetratingProjectile 1,RudeHeartPierceValue 1,RudeProjectileDamageReductionPerEnemyHit 30"),
        ["card.ha_split.text {0}"] = new(Spread, Count: 2, Rounds: 1, Before: Crowd),
        ["card.je_pie.text {0}"] = new(Spread, Count: 2, Rounds: 1, Before: Crowd),
    };

    /// <summary>
    /// ToDictionary throws if two sets share a stat. As this runs in the static initializer, one
    /// duplicate makes the whole class unusable, not just that stat.
    /// </summary>
    static readonly Dictionary<string, PromiseStage> ByStat =
        new[]
        {
            Everyone, Gear, Cass, Eiva, Felorc, Fenna, Hald, Jester, Mamon, Munara, Nova, Raven, Rexx, Rickie, Rogue, Rude, Suna, Woodie,
            Yasuhiro, Zoriv,
        }.SelectMany(stages => stages).ToDictionary();

    /// <summary>
    /// Only what follows the last dot or space of the stat's id is looked up, so an id ending in
    /// ".CritChance" is sought as "CritChance". A miss gives null, which lets the next choice take
    /// over.
    /// </summary>
    public static PromiseStage Of(PromisedNumber number) => ByText.GetValueOrDefault(number.Id)
        ?? ByStat.GetValueOrDefault(number.Stat.GetDefinitionId().Split('.', ' ')[^1]) ?? Usual;
}
