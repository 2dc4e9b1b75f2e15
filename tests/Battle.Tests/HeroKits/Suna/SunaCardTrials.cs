/*
 * Ties Suna's card keys to trials that split her skill damage into spells and burns. Spells picks
 * the skill hits that carry the skill damage tag, and Burns takes the damage of the rest, so the
 * two never count the same hit. Swallowed counts the hits her shield absorbed.
 */
namespace Brimvale.Battle.Tests;

public sealed class SunaCardTrials : CardTrials
{
    /// <summary>
    /// Without the wave, the spell hits in a trial come from the card under test.
    /// </summary>
    const string NoWave = "SunnaFireWaveChance 0";

    public override string Hero => "Suna";

    public override Dictionary<string, Trial> Trials { get; } = new()
    {
        ["su_coals"] = new(Burns, 1.38, 1.48),
        ["su_pan"] = new(table => Damage(Strikes(table)), 1.1, 1.6),
        ["su_wave"] = new(table => Spells(table).Count(), 1.4, 3.2, Rounds: 400),
        ["su_noon"] = new(table => Spells(table).Count(), 1.2, 2.2, Rounds: 400),
        ["su_beam"] = new(table => Spells(table).Count(), 1, Stats: NoWave),
        ["su_lens"] = new(table => Damage(Spells(table)), 1.6, 1.75, After: "su_beam", Stats: NoWave),
        ["su_tide"] = new(table => Damage(Spells(table)) / Spells(table).Count(), 1.65, 1.75),
        ["su_parasol"] = new(Swallowed, 2, 6),
        ["su_pop"] = new(table => Spells(table).Count(), 1, After: "su_parasol", Stats: NoWave),
        ["su_baked"] = new(Swallowed, 1.4, 1.5, Stats: "SunnaFireShieldChance 100"),
        ["su_wild"] = new(Burns, 1.5, 3.1),
        ["su_twin"] = new(table => Damage(Strikes(table)), 2.05, 2.2),
        ["su_mirage"] = new(table => Spells(table).Count(), 1.9, 2.1, Stats: "SunnaFireWaveChance 100"),
        ["su_solstice"] = new(table => Spells(table).Count(), 2.8, 7),
    };

    /// <summary>
    /// Filters anew at each use, so an entry such as su_tide, which divides damage by count, walks
    /// the hits twice.
    /// </summary>
    static IEnumerable<DamageInstance> Spells(CardTable table) =>
        Skills(table).Where(hit => hit.ContainsDamageTag(table.Arena.Tags.SkillDamageTag));

    /// <summary>
    /// Whatever skill damage lacks the tag counts as burn, so a new spell without it would end up
    /// here.
    /// </summary>
    static double Burns(CardTable table) => Damage(Skills(table).Except(Spells(table)));

    static double Swallowed(CardTable table) => Suffered(table).Count(hit => hit.IsAbsorbed);
}
