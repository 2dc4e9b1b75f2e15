/*
 * Checks the wording of bonuses across the whole definition library instead of playing a fight.
 * Two of the tests group the rows of ToldNumbers by stat and look for texts that disagree, while
 * the first asks for stars whose gain leaves the text unchanged. Complaints are gathered as
 * strings and handed to AssertNone, so one failure lists them together.
 */
using System.Text.RegularExpressions;
using Brimvale.Engine.Definitions;

namespace Brimvale.Battle.Tests.Promises;

/// <summary>The texts of cards, perks, talents and gear speak of the same thing in the same way, and tell what each level adds.</summary>
public sealed class WordingTests
{
    /// <summary>
    /// Long enough to tell words apart, short enough to join their forms: "poison" and "poisoned"
    /// both become "poiso".
    /// </summary>
    const int LettersOfAStem = 5;

    /// <summary>Words that name no skill.</summary>
    static readonly HashSet<string> Common =
    [
        .. ("all and another attack chance damage deal each enemies enemy every for from have health hero less more one that the turn when "
            + "with your").Split(' ').Select(Stem),
    ];

    [Fact]
    public void EveryStarOfACardChangesANumberInItsText()
    {
        using var arena = new Arena();
        var silent = PromisedNumber.FindSilentStars(arena.Get<DefinitionLibrary>())
            .Select(star => $"\"{star.Text}\" says nothing when {PromiseStage.Name(star.Gain.StatAttribute)} grows");
        AssertNone(silent);
    }

    [Fact]
    public void ASkillHasOneName()
    {
        // Attack is called just that.
        var skills = ToldNumbers().Where(told => told.Stat != "Attack").GroupBy(told => (told.Hero, told.Stat), told => told.Text);
        // The ordinal comparison takes a pair of differing texts once and skips a text paired with
        // itself. A shared word found in either direction is enough to clear the pair.
        var strangers = from texts in skills
                        from one in texts
                        from other in texts
                        where string.CompareOrdinal(one, other) < 0 && !NamesPartOf(one, other) && !NamesPartOf(other, one)
                        select $"{texts.Key.Stat}: \"{one}\", but \"{other}\"";
        AssertNone(strangers.Distinct());
    }

    /// <summary>A hero's own card may begin a skill with "6%", and the next one add "+4%".</summary>
    [Fact]
    public void WhatEveryHeroCanHaveHasASignEverywhereOrNowhere()
    {
        // A stat is looked at when at least one of its texts is open to any hero; stats told by
        // single heroes alone may mix formats.
        var mixed = ToldNumbers().GroupBy(told => told.Stat)
            .Where(texts => texts.Any(told => told.Hero == PromisedNumber.AnyHero) && texts.DistinctBy(told => told.Format).Count() > 1)
            .Select(texts => $"{texts.Key}: {string.Join(", ", texts.Select(told => $"\"{told.Text}\" as {told.Format}").Distinct())}");
        AssertNone(mixed);
    }

    static void AssertNone(IEnumerable<string> complaints) => Assert.False(complaints.Any(), string.Join('\n', complaints.Prepend("")));

    /// <summary>
    /// A modifier counts as told when its placeholder, such as {0} for the first, stands in the
    /// text; the others are dropped. The list is complete before the arena is disposed.
    /// </summary>
    static List<(string Hero, string Stat, string Text, StatValueFormatType Format)> ToldNumbers()
    {
        using var arena = new Arena();
        return
        [
            .. from each in PromisedNumber.FindBonuses(arena.Get<DefinitionLibrary>())
               where each.Bonus.DescriptionTemplate.Key != ""
               let text = PromisedNumber.Read(each.Bonus)
               from modifier in each.Bonus.Modifiers.Index()
               where text.Contains($"{{{modifier.Index}}}")
               select (each.Hero, PromiseStage.Name(modifier.Item.StatAttribute), text, modifier.Item.ValueFormatType),
        ];
    }

    /// <summary>
    /// The result depends on the direction: "bow" is found inside "rainbow", but the stem "rainb"
    /// is not found in "bow". Lowercase is needed by both the pattern and the lookup in Common.
    /// </summary>
    static bool NamesPartOf(string text, string other) => Regex.Matches(text.ToLowerInvariant(), "[a-z]{3,}")
        .Select(word => Stem(word.Value)).Any(stem => !Common.Contains(stem) && other.Contains(stem, StringComparison.OrdinalIgnoreCase));

    static string Stem(string word) => word[..Math.Min(LettersOfAStem, word.Length)];
}
