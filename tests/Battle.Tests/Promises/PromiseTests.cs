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

    /// <summary>Percentages that a text may give in words instead of a number, and the words.</summary>
    static readonly Dictionary<string, string> InWords = new()
    {
        ["ArcherExtraAttackOnCritChance"] = "[Ee]very crit",
        ["CardsStats.WoodieCards.CrowdShotReboundChance"] = "may bounce",
        ["CardsStats.WoodieCards.GatlingBowAdditionalCrit"] = "keen",
        ["CardsStats.WoodieCards.HawkShotAdditionalCrit"] = "keen",
        ["CardsStats.WoodieCards.StrongBowReboundChance"] = "may bounce",
        ["CritEveryXAttacks"] = "Every 3rd attack crits",
        ["JesterEncoreChance"] = "each throw",
        ["JesterJugglingBounceChanceDecay"] = "lasts longer",
        ["SamuraiDeathMarkUltraCritMultiplier"] = "doubled",
        ["SamuraiPentaAttackCritChance"] = "the last cuts deepest",
        ["SamuraiPentaAttackCritDamage"] = "the last cuts deepest",
    };

    [Fact]
    public void EveryNumberInATextIsWhatAFightMeasures()
    {
        using var arena = new Arena();
        var numbers = PromisedNumber.FindAll(arena.Get<DefinitionLibrary>())
            .Where(number => !Elsewhere.ContainsKey(PromiseStage.Name(number.Stat))).ToList();
        Assert.True(numbers.Count > 400);

        var wrong = numbers.AsParallel().Select(Complain).Where(complaint => complaint != "").Order().ToList();
        Assert.True(wrong.Count == 0, string.Join('\n', wrong.Prepend("These texts promise something else than a fight measures:")));
    }

    [Fact]
    public void NoPercentageIsKeptFromThePlayer()
    {
        using var arena = new Arena();
        Assert.Empty(PromisedNumber.FindHidden(arena.Get<DefinitionLibrary>())
            .Where(gain => !Regex.IsMatch(gain.Text, InWords.GetValueOrDefault(gain.Stat, "^$")))
            .Select(gain => $"{gain.Key} \"{gain.Text}\" says nothing of {gain.Stat}"));
    }

    static string Complain(PromisedNumber number)
    {
        var stage = PromiseStages.Of(number);
        try
        {
            var measured = stage.Measure(number);
            return Math.Abs(measured - number.Shown) <= Math.Abs(number.Shown) * Tolerance + stage.Noise ? "" : string.Create(
                CultureInfo.InvariantCulture, $"{number.Id} \"{number.Said}\" with {number.Shown:0.###} for #, measured {measured:0.###}");
        }
        catch (Exception failure) when (failure is InvalidOperationException or ArgumentException or TimeoutException)
        {
            return $"{number.Id} \"{number.Said}\" can't be measured: {failure.Message}";
        }
    }
}
