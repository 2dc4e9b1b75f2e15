/*
 * Loads designer-written JSON into definition objects and checks both the values that come out and
 * the errors that broken files raise. Most tests go through DesignerData, which lays one JSON text
 * beside the game's own content, starts the program's container and hands back the loaded object.
 * The stage and milestone tests build their objects in memory instead. SampleSheet exists to try
 * out field types that need no particular game definition.
 */
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.Gear;
using Brimvale.Common.Heroes;
using Brimvale.Common.SkillCards;
using Brimvale.Common.Stages;
using Brimvale.Common.Units;
using Brimvale.Common.Utilities;
using Brimvale.Engine.Definitions;

namespace Brimvale.Common.Tests;

public sealed class DefinitionTests
{
    [Fact]
    public void TheLocalConfigurationKeepsTheDefaultsItLeavesOut()
    {
        // The JSON sets one field two levels down. MinLevel staying 7 and CardGridConfig staying
        // enabled show that loading fills in an object that already has its defaults, rather than
        // zeroing whatever the text omits.
        var config = DesignerData.Load<GameConfigReference>(""" "GameConfig": { "PetsConfig": { "IsEnabled": false } } """).GameConfig;
        Assert.Equal((false, 7, true), (config.PetsConfig.IsEnabled, config.PetsConfig.MinLevel, config.CardGridConfig.IsEnabled));
    }

    [Fact]
    public void TheGamesRaritiesAndSlotsNameDrawingsThatExist()
    {
        var data = new DesignerData();
        // Each enum member's name doubles as a library id, so renaming a member without renaming
        // its data breaks this lookup.
        var cards = Enum.GetNames<SkillRarityType>().Select(data.Library.Get<SkillRarityData>).ToList();
        var gear = data.Library.Get<GearRarityDefinitionsProvider>().GetDefinitions();
        // Order counts in both comparisons: the definitions must come back in the order of the
        // enum's values.
        Assert.Equal(Enum.GetValues<SkillRarityType>(), cards.Select(rarity => rarity.RarityType));
        Assert.Equal(Enum.GetValues<GearSlotType>(), data.Library.Get<GearSlotDefinitionsProvider>().GetDefinitions().Select(SlotOf));

        var drawings = cards.Select(rarity => rarity.CardBackground)
            .Concat(gear.Select(rarity => rarity.BackgroundIcon))
            .Concat(SA.GetAllStatAttributes().OfType<IStatWithIcon>().Select(stat => stat.GetIcon()));
        // There is no inner assertion, so this fails only when Art.Get throws for a drawing.
        Assert.All(drawings, drawing => data.World.Art.Get(drawing));

        static GearSlotType SlotOf(GearSlotDefinition slot) => slot.GetSlotType();
    }

    [Fact]
    public void AUnitNamesItsStatsInEitherForm()
    {
        // A stat may be one string of name and value, or an object with both as fields. Names
        // inside a group are dotted. Health has its own field and so must not turn up in the Stats
        // list.
        var unit = DesignerData.Load<UnitDefinition>("""
            "BaseStats": { "Health": 20, "Stats": ["XPOnDeath 0.4", { "Attribute": "BossStats.VanishTurns", "Value": 2 }] }
            """);
        var stats = unit.BaseStats.Stats.Select(stat => (stat.Attribute, stat.Value));
        Assert.Equal([(SA.XPOnDeath, 0.4f), (SA.BossStats.VanishTurns, 2)], stats);
    }

    [Fact]
    public void BigNumbersAndWeightedListsLoadFromFiles()
    {
        // The second power is quoted because 1e400 is beyond the range of a double. Rare weighs 0
        // and Epic leaves its weight out, so picking Epic shows that an omitted weight still
        // counts.
        var sample = DesignerData.Load<SampleSheet>("""
            "Powers": [12.5, "1e400"], "Rarities": { "Entries": [{ "Value": "Rare", "Weight": 0 }, { "Value": "Epic" }] }
            """);
        Assert.Equal([12.5f, new BigFloat(1, 400)], sample.Powers);
        Assert.Equal(SkillRarityType.Epic, sample.Rarities.Pick(new SeededRandom(1))!.RarityType);
    }

    [Fact]
    public void ADescriptionWithTooFewValuesStillReads()
    {
        // The template has three places but only two modifiers follow. The third place reads 0 and
        // one error is logged, so a slip in a text does not stop the game. The first modifier's
        // fourth word gives its format, +20%; the second names none and shows a bare 5.
        var data = new DesignerData("""
            { "type": "HeroTalentDefinition", "MetaStatsBonus": { "_descriptionTemplate": "{0} and {1} and {2}", "_modifiers": [
              "Attack PercentAdd 20 PlusPercent", { "_statAttribute": "Health", "_type": "PercentMult", "_value": 5 }] } }
            """);
        var bonus = data.Subject<HeroTalentDefinition>().MetaStatsBonus;
        Assert.Equal("<color=#A8E648>+20%</color> and <color=#A8E648>5</color> and 0", bonus.GenerateDescription(null));
        Assert.Equal(StatModType.PercentMult, bonus.Modifiers[1].Type);
        Assert.Single(((MemoryLog)data.World.Log).Errors);
    }

    /// <summary>
    /// Each case breaks one rule and expects a fragment of the reported cause. The rarity lists
    /// must cover every step from 0 without repeats: rare and common leave 1 missing, and common
    /// twice makes 0 a duplicate.
    /// </summary>
    [Theory]
    [InlineData("UnitDefinition", """ "BaseStats": { "Stats": ["Speed 3"] } """, "'Speed' is no stat")]
    [InlineData("HeroSkillDefinition", """ "MetaStatsBonus": { "_modifiers": ["Attack Double 2"] } """, "is no modifier")]
    [InlineData("SkillBase", """ "price": 5 """, "rarityData")]
    [InlineData("PermaCardDefinition", """ "_skillCardReference": "no_such_card" """, "no_such_card")]
    [InlineData("StagesContainer", """ "Stages": [] """, "LoopableStages")]
    [InlineData("GearRarityDefinitionsProvider", """ "_definitions": ["gear-rare", "gear-common"] """, "Missing rarity 1")]
    [InlineData("GearRarityDefinitionsProvider", """ "_definitions": ["gear-common", "gear-common"] """, "Duplicate rarity 0")]
    public void AWrongFileNamesItself(string type, string fields, string cause)
    {
        // Building the library has to succeed even with the broken file in it, as this line stands
        // outside the assertion. The error comes when the subject is asked for.
        var data = new DesignerData($$"""{ "type": "{{type}}", {{fields}} }""");
        var failure = Assert.Throws<ContentException>(data.Subject<Definition>);
        Assert.EndsWith(DesignerData.File, failure.File);
        Assert.Contains(cause, failure.Cause);
    }

    /// <summary>
    /// With three main stages, index 3 is the first loop stage, and index 6 gives (6 - 3) % 2 = 1,
    /// the second. One story stage takes the place of all three main ones, so index 1 already
    /// loops.
    /// </summary>
    [Theory]
    [InlineData(-1, false, null)]
    [InlineData(2, false, "main 2")]
    [InlineData(3, false, "loop 0")]
    [InlineData(6, false, "loop 1")]
    [InlineData(0, true, "story 0")]
    [InlineData(1, true, "loop 0")]
    public void ChaptersPastTheMainStagesRepeatTheLoopableOnes(int index, bool hasStory, string? expected)
    {
        // The stages are created blank, so this map is what tells them apart. Create fills it
        // while the container is being initialised.
        var names = new Dictionary<StageInfo, string>();
        var stages = new StagesContainer
        {
            Stages = Create("main", 3),
            LoopableStages = Create("loop", 2),
            NarrationStages = Create("story", hasStory ? 1 : 0),
        };
        // The new scenario is on in every case; where the story list is empty, the main stages
        // must still be used.
        stages.SetGameConfig(new GameConfig { NarrationConfig = { UseNewScenario = true } });
        Assert.Equal(expected, stages.GetStageForStageIndex(index) is { } stage ? names[stage] : null);

        List<StageInfo> Create(string kind, int count)
        {
            List<StageInfo> list = [.. Enumerable.Range(0, count).Select(_ => new StageInfo())];
            foreach (var (number, made) in list.Index()) names[made] = $"{kind} {number}";
            return list;
        }
    }

    [Fact]
    public void AHeroFallsBackOnItsDrawingAndItsClassicStats()
    {
        // No preview image is given, so the drawing's name serves. Deckbuilding stats are asked
        // for, yet Health is the 100 of _baseStatsRevamp and not the 1 beside it.
        var hero = DesignerData.Load<HeroDefinition>("""
            "_drawing": "yasuhiro", "_baseStatsRevamp": { "Health": 100 }, "_baseStatsDeckbuilding": { "Health": 1 },
            "_heroStatsPerPower": { "AttackPerPowerFraction": "1/3" }
            """);
        Assert.Equal(("yasuhiro", 100f), (hero.GetChibiPreviewImage(), hero.GetBaseStats(deckbuilding: true).Health));
        Assert.Equal(3, hero.GetHeroStatsPerPower().AttackPerPowerFraction.FractionDenominator);
    }

    /// <summary>
    /// Starting from Attack 10, Flat 5 makes 15 and ChangeBaseValue then replaces it with 20. The
    /// other way round, 20 plus 5 is 25: here a percent modifier adds its number to the parameter.
    /// Milestones for Health leave Attack alone.
    /// </summary>
    [Theory]
    [InlineData("Attack Flat 5", "Attack ChangeBaseValue 20", 20)]
    [InlineData("Attack ChangeBaseValue 20", "Attack PercentMult 5", 25)]
    [InlineData("Health Flat 5", "Health Flat 5", 10)]
    public void GearMilestonesApplyInOrder(string first, string second, float expected)
    {
        List<SerializableMetaStatModifier> parameters = [new(SA.Attack, 10)];
        MetaStatsBonus[] milestones = [new([SerializableMetaStatModifier.Parse(first)]), new([SerializableMetaStatModifier.Parse(second)])];
        Assert.Equal(expected, GearTriggerEffectEntry.ApplyMilestonesToParams(parameters, milestones)[0].Value);
        // The caller's list must stay as it was, because the milestones are applied to a copy.
        Assert.Equal(10, parameters[0].Value);
    }
}

/// <summary>
/// Load writes this class's name as the JSON type, so the library must also find definitions
/// declared outside the game's own code.
/// </summary>
public sealed class SampleSheet : Definition
{
    public List<BigFloat> Powers = [];
    public WeightedList<SkillRarityData> Rarities = new();
}
