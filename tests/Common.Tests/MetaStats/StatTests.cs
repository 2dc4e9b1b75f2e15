/*
 * Checks how a stat combines its modifiers, how containers collect them from providers and drop
 * them by source, and how the stat sheet is read. StatWith builds a single stat from a short text
 * for the arithmetic tests. The container tests use default values from the sheet, and Provider
 * stands in for a hero or a piece of gear whose bonus changes.
 */
namespace Brimvale.Common.Tests;

public sealed class StatTests
{
    /// <summary>
    /// Starts at 100 and adds the listed modifiers in turn. A trailing exclamation mark sets
    /// IgnoreCollapsing. The word Attack is there only because the parser wants a stat's name.
    /// </summary>
    static Stat StatWith(string modifiers, bool merge = false)
    {
        var stat = new Stat(100);
        foreach (var text in modifiers.Split(", "))
        {
            var modifier = SerializableMetaStatModifier.Parse($"Attack {text.TrimEnd('!')}").CreateMetaStatModifier("").Modifier;
            modifier.IgnoreCollapsing = text.EndsWith('!');
            stat.AddModifier(modifier, merge);
        }

        return stat;
    }

    /// <summary>
    /// Flat values come first, added percents are summed, and multiplied percents apply one after
    /// another: (100 + 20) * 1.3 * 1.5 = 234. ChangeBaseValue replaces the 100 even when it is
    /// added last, so 10 + 5 = 15.
    /// </summary>
    [Theory]
    [InlineData("PercentMult 50, PercentAdd 10, Flat 20, PercentAdd 20", 234)]
    [InlineData("PercentAdd 33.3", 133.3)]
    [InlineData("PercentAdd -100", 0)]
    [InlineData("PercentMult 50, PercentMult 50", 225)]
    [InlineData("Flat 5, ChangeBaseValue 10", 15)]
    public void CombinesModifiersTheSameMergedOrNot(string modifiers, double expected)
    {
        Assert.Equal(expected, (double)StatWith(modifiers).Value, 1e-9);
        Assert.Equal(expected, (double)StatWith(modifiers, merge: true).Value, 1e-9);
    }

    [Fact]
    public void AModifierBetweenTwoAddedPercentsSplitsTheirRun()
    {
        // The flat 10 sorts between the two percents, so they are not summed: 100 * 2 = 200, plus
        // 10, times 2 is 420.
        var stat = StatWith("PercentAdd 100");
        stat.AddModifier(new StatModifier(10, StatModType.Flat, order: 210));
        stat.AddModifier(new StatModifier(100, StatModType.PercentAdd, order: 220));
        Assert.Equal(420, (int)stat.Value);
    }

    [Fact]
    public void FoldingKeepsWhatIgnoresIt()
    {
        // Folding takes in the unmarked modifiers, (100 + 20) * 1.5 = 180. The two marked ones
        // remain and act on the new base: (180 + 5) * 2 = 370.
        var stat = StatWith("Flat 20, Flat 5!, PercentAdd 50, PercentAdd 100!");
        stat.CollapseStatModifiersIntoBaseValue();
        Assert.Equal((180, 2, 370), ((int)stat.BaseValue, stat.StatModifiers.Count, (int)stat.Value));
    }

    [Fact]
    public void RemovingABonusThatWasNeverGivenKeepsTheDefault()
    {
        var stats = new RuntimeStatsContainer();
        // Nothing was added before, so the removal must not leave an entry that reads 0 in place
        // of the sheet's 100.
        stats.RemoveAllModifiersFromSource(SA.Accuracy, "blind");
        Assert.Equal(100, (int)stats[SA.Accuracy]);
    }

    [Fact]
    public void ASourceTakesOnlyItsOwnModifiersAway()
    {
        var stats = new RuntimeStatsContainer();
        // Both modifiers are flat and ask to be merged, but their sources differ. Merged into one,
        // they could not be taken away separately; the perk's 7 has to remain on top of 50.
        stats.AddModifier(SA.CritDamage, 10, StatModType.Flat, "card", shouldMerge: true);
        stats.AddModifier(SA.CritDamage, 7, StatModType.Flat, "perk", shouldMerge: true);
        stats.RemoveAllModifiersFromSource(SA.CritDamage, "card");
        Assert.Equal(57, (int)stats[SA.CritDamage]);
    }

    [Fact]
    public void GathersProvidersAndFollowsTheirChanges()
    {
        var (hero, gear) = (new Provider(10), new Provider(5));
        var container = new MetaStatsContainer();
        container.RegisterProvider(hero);
        container.RegisterProvider(gear);
        // This is a snapshot: it keeps 10 + 5 = 15 while the container itself follows the gear to
        // 40.
        var battle = container.CreateRuntimeStatsContainer();

        gear.Change(30);
        Assert.Equal((40, 15), ((int)container.GetStatValue("SA Attack"), (int)battle[SA.Attack]));
        Assert.Throws<InvalidOperationException>(() => container.RegisterProvider(hero));

        container.ClearProviders();
        // Subscribed after clearing, so that only the hero's later change could set it off.
        container.OnStatsChanged += () => Assert.Fail("A cleared container still listens.");
        hero.Change(1);
        Assert.Empty(container.GetRuntimeStatsContainer().Stats);
    }

    [Fact]
    public void ListsEveryStatInTheOrderOfItsDeclaration()
    {
        var all = SA.GetAllStatAttributes();
        // The first line holds the column names and is not counted.
        var rows = File.ReadAllLines(ContentFolder.Locate().PathOf(StatDefinitionsProvider.SheetPath)).Length - 1;
        Assert.Equal(rows, all.Distinct().Count());
        Assert.Equal([SA.Attack, SA.Health, SA.CurrentHealth], all.SkipWhile(stat => stat != SA.Attack).Take(3));
        // Parsing must return the declared object itself, not an equal one.
        Assert.Same(SA.PetSkillsStats.Dot.Damage, StatAttribute.Parse("PetSkillsStats.Dot.Damage"));
    }

    [Theory]
    [InlineData("Accuracy,Percent,100,", "Acuracy,Percent,100,", "'Acuracy' is no stat")]
    [InlineData("Accuracy,Percent,100,", "Accuracy,Percent,much,", "much")]
    [InlineData("Accuracy,Percent,100,", "Accuracy,Percent", "length")]
    [InlineData("Accuracy,Percent,100,", "", "'Accuracy' has no row")]
    public void AWrongStatSheetNamesItself(string row, string wrongRow, string cause)
    {
        var lines = File.ReadAllLines(ContentFolder.Locate().PathOf(StatDefinitionsProvider.SheetPath));
        // The row must match a line of the sheet exactly, or the index is -1 and the next line
        // throws.
        var index = Array.IndexOf(lines, row);
        lines[index] = wrongRow;
        using var folder = new TemporaryFolder();
        folder.Write("data/stats.csv", string.Join('\n', lines));

        var failure = Assert.Throws<ContentException>(() => new StatDefinitionsProvider(new ContentFolder(folder.Path)));
        // Lines count from 1. An emptied row leaves a stat without any row, so there is no line to
        // blame and 0 is reported.
        Assert.Equal(("content/data/stats.csv", wrongRow == "" ? 0 : index + 1), (failure.File, failure.Line));
        Assert.Contains(cause, failure.Cause);
    }

    sealed class Provider(int attack) : IMetaStatsProvider
    {
        public event Action? OnStatsChanged;

        /// <summary>
        /// Built from the current attack on each call, so a listener has to ask again after
        /// OnStatsChanged.
        /// </summary>
        public IEnumerable<MetaStatModifier> GetMetaStatAttributeModifiers() => [new(SA.Attack, new(attack, StatModType.Flat), "")];

        public void Change(int newAttack)
        {
            attack = newAttack;
            OnStatsChanged?.Invoke();
        }
    }
}
