/*
 * Compares texts and effects in both directions. One test measures each number found in a text,
 * except those listed in Elsewhere, and gathers a complaint for each that is off. The other takes
 * the gains whose number the text leaves out and asks whether its words tell them. The tables are
 * keyed by stat name: Elsewhere needs the exact name, InWords only a part of it.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using Brimvale.Engine.Definitions;

namespace Brimvale.Battle.Tests.Promises;

/// <summary>
/// What the text of a card, a perk or a line of gear promises is what a fight measures. It finds the texts by itself; one whose number the
/// usual fight doesn't show needs a stage in <see cref="PromiseStages"/>. <c>PetPromiseTests</c> does the same for pets.
/// </summary>
public sealed class PromiseTests
{
    /// <summary>
    /// Relative to the number shown, with the stage's noise added on top: for 0.5 and a noise of
    /// 0.05 the measurement may be off by 0.015 + 0.05 = 0.065. For a shown 0 only the noise is
    /// left.
    /// </summary>
    const double Tolerance = 0.03;

    /// <summary>Numbers that no fight shows, and who tries them.</summary>
    static readonly Dictionary<string, string> Elsewhere = new()
    {
        ["XPOnStart"] = "balls of a board: CardsInBattleTests",
        ["XPOnStageStart"] = "the purse of a chapter: GearInBattleTests",
        ["BonusMultiplierChance"] = "a gate of a board: GearInBattleTests",
        ["SkillDiscount"] = "the price of cards: PlayerSkillsTests",
        ["FreeSkillReroll"] = "the choice of cards: PlayerSkillsTests",
        ["ExtraSkillSelectChance"] = "the choice of cards: ChapterTests",
        ["GetSkillCardForFreeChance"] = "the choice of cards: GearInBattleTests",
    };

    /// <summary>Gains that a text may tell without their number, by a part of the stat's name, and the words that tell them.</summary>
    static readonly Dictionary<string, string> InWords = new()
    {
        ["ArcherExtraAttackOnCritChance"] = "[Ee]very crit",
        ["ChainCount"] = "bounce|ricochet",
        ["DangerSense"] = "fiercest",
        ["EnemiesToSpawn"] = "soldier|elite|boss",
        ["ExplodeRadius"] = "bursts",
        ["ExtraAttacksConsumable"] = "comes twice",
        ["FindWeaknessM"] = "Up close",
        ["HawkShotAdditionalCrit"] = "keen",
        ["IceShardsSpawnAmount"] = "every volley|fly each turn",
        ["JugglingBounceChanceDecay"] = "lasts longer",
        ["KnockbackForce"] = "kicks",
        ["MammonStunAmount"] = "hard to shrug off",
        ["MeteorCount"] = "Meteors",
        ["NextWavesCount"] = "next fight|for the fight",
        ["ReboundChance"] = "may bounce",
        ["RavenPoisonRadius"] = "further",
        ["SamuraiDeathMarkUltraCritMultiplier"] = "doubled",
        ["SamuraiPentaAttackCrit"] = "the last cuts deepest",
        ["SplashRadius"] = "splash|nearby",
        ["ToxicBreathRadius"] = "every enemy",
        ["TriggerWaveIndex"] = "wave 1[02]",
    };

    /// <summary>
    /// The values are regex alternatives that IsSaid puts between word boundaries, so "one" isn't
    /// found within "none".
    /// </summary>
    static readonly Dictionary<float, string> NumberWords = new()
    {
        [1] = "an?|one|once|another|again",
        [2] = "two|twice|second",
        [3] = "three|third",
        [4] = "four|fourth",
    };

    [Fact]
    public void EveryNumberInATextIsWhatAFightMeasures()
    {
        using var arena = new Arena();
        var numbers = PromisedNumber.FindAll(arena.Get<DefinitionLibrary>())
            .Where(number => !Elsewhere.ContainsKey(PromiseStage.Name(number.Stat))).ToList();
        // Without this a search that finds too little would let the test pass with hardly anything
        // measured.
        Assert.True(numbers.Count > 400);

        // Numbers are measured in parallel, so stages must not change state that they share.
        // Sorting keeps the report in the same order whichever finishes first.
        var wrong = numbers.AsParallel().Select(Complain).Where(complaint => complaint != "").Order().ToList();
        Assert.True(wrong.Count == 0, string.Join('\n', wrong.Prepend("These texts promise something else than a fight measures:")));
    }

    [Fact]
    public void NoGainIsKeptFromThePlayer()
    {
        using var arena = new Arena();
        Assert.Empty(PromisedNumber.FindHidden(arena.Get<DefinitionLibrary>()).Where(hidden => !IsSaid(hidden.Text, hidden.Gain))
            .Select(hidden => $"\"{hidden.Text}\" says nothing of {PromiseStage.Name(hidden.Gain.StatAttribute)} {hidden.Gain.Value}"));
    }

    /// <summary>
    /// One reason is enough: the gain is a switch, it is certain, its amount is in the text as a
    /// figure or word, or a phrase of InWords tells it. An amount of 3 is found in "3", "3rd",
    /// "three" or "third", but not in "30".
    /// </summary>
    static bool IsSaid(string text, SerializableMetaStatModifier gain)
    {
        // The sign is dropped because a text may put a loss in words: -20 is told by "20% less".
        var (stat, amount) = (PromiseStage.Name(gain.StatAttribute), MathF.Abs(gain.Value));
        // Such a gain turns something on or names a counter, so it has no amount that a player
        // would miss.
        var isSwitch = gain is { Type: StatModType.ChangeBaseValue, Value: 1 } || Regex.IsMatch(stat, "(Counters?|Trigger)$");
        // What happens without fail needs no "100%" in the text.
        var isCertain = amount == 100 && stat.Contains("Chance");
        return isSwitch || isCertain || Regex.IsMatch(text, $@"\b({amount}(rd|th)?|{NumberWords.GetValueOrDefault(amount, "^$")})\b")
            || InWords.Any(words => stat.Contains(words.Key) && Regex.IsMatch(text, words.Value));
    }

    /// <summary>
    /// Returns an empty string when the number is right, which the test filters out.
    /// </summary>
    static string Complain(PromisedNumber number)
    {
        // Outside the try, so a failure in the lookup itself stops the test and isn't listed as a
        // complaint about one text.
        var stage = PromiseStages.Of(number);
        try
        {
            var measured = stage.Measure(number);
            return Math.Abs(measured - number.Shown) <= Math.Abs(number.Shown) * Tolerance + stage.Noise ? "" : string.Create(
                CultureInfo.InvariantCulture, $"{number.Id} \"{number.Said}\" with {number.Shown:0.###} for #, measured {measured:0.###}");
        }
        catch (Exception failure) when (failure is InvalidOperationException or ArgumentException or TimeoutException)
        {
            // A stage that finds nothing to measure, such as an average over no hits, throws
            // InvalidOperationException. It becomes one more line of the report, so the other
            // numbers are still tried; exceptions of other kinds pass through and fail the test at
            // once.
            return $"{number.Id} \"{number.Said}\" can't be measured: {failure.Message}";
        }
    }
}
