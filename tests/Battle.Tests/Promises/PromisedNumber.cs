using System.Globalization;
using System.Text.RegularExpressions;
using Brimvale.Common.Gear;
using Brimvale.Common.Heroes;
using Brimvale.Common.Localization;
using Brimvale.Common.Pets;
using Brimvale.Common.SkillCards;
using Brimvale.Engine.Definitions;
using Brimvale.Features.HeroDecks;
using Brimvale.Features.Localization;

namespace Brimvale.Battle.Tests.Promises;

/// <summary>One number in a text about a card, a perk or gear, as the English player reads it.</summary>
/// <param name="Key">Of the text.</param>
/// <param name="Place">The placeholder's.</param>
/// <param name="Said">The words, with the placeholder marked as "#".</param>
/// <param name="Shown">What the text shows, a percentage as a share of 1.</param>
/// <param name="IsBonus">It has a sign.</param>
/// <param name="Hero">Who can have it.</param>
public sealed record PromisedNumber(string Key, int Place, string Said, double Shown, bool IsBonus, string Hero,
    IReadOnlyList<SerializableMetaStatModifier> Modifiers, IReadOnlyList<Template> Passives)
{
    public const string AnyHero = "Yasuhiro";
    const int MaxStars = 3;
    static readonly IReadOnlyList<Template> NoPassives = [];

    static readonly Dictionary<string, string> English =
        TextTable.LoadAll(ContentFolder.Locate()).ToDictionary(row => row.Key, row => row.Translations[0]);

    static readonly ILocalizationService Texts =
        Answering.As<ILocalizationService>((_, arguments) => English[((StringWithTranslation)arguments[0]!).Key]);

    public StatAttribute Stat => Modifiers[Place].StatAttribute;

    public string Id => $"{Key} {{{Place}}}";

    /// <summary>Those of every card, perk and gear line whose text has one; each text once.</summary>
    public static List<PromisedNumber> FindAll(DefinitionLibrary library) =>
        [.. FindBonuses(library).SelectMany(each => In(each.Bonus, each.Hero, each.Passives)).DistinctBy(number => number.Id)];

    public static string Read(MetaStatsBonus bonus) => English[bonus.DescriptionTemplate.Key];

    /// <summary>All numbers of a text in their order, also those of its words, a percentage as a share of 1.</summary>
    public static IEnumerable<float> Read(Func<ILocalizationService, int, string> write) =>
        Regex.Matches(Regex.Replace(write(Texts, 0), "<[^>]+>", " "), @"([+-]?[0-9.]*[0-9])(%?)").Select(number =>
            float.Parse(number.Groups[1].Value, CultureInfo.InvariantCulture) * (number.Groups[2].Value == "%" ? 0.01f : 1));

    /// <summary>What every card, perk and gear line gives, and to whom.</summary>
    public static IEnumerable<(MetaStatsBonus Bonus, string Hero, IReadOnlyList<Template> Passives)> FindBonuses(DefinitionLibrary library)
    {
        var decks = library.All<HeroDeckConfig>().SelectMany(deck => deck.Cards.Select(card => (card.Id, deck.HeroDefinitionId)))
            .Where(entry => !entry.Id.StartsWith("cm_", StringComparison.Ordinal)).DistinctBy(entry => entry.Id).ToDictionary();
        var ultimates = library.All<HeroDefinition>().SelectMany(hero => hero.GetUltimateSkills().Select(each =>
            (each.GetSkillCardDefinitionId(), hero.Id))).ToDictionary();
        var cards = library.All<AttributeSkillCard>().SelectMany(card => new[] { card.MetaStatsBonus, WithStars(card, MaxStars) }
            .DistinctBy(bonus => bonus.DescriptionTemplate.Key).Select(bonus => (MetaStatsBonus: bonus,
                decks.GetValueOrDefault(card.Id) ?? ultimates.GetValueOrDefault(card.Id, AnyHero), card.PassivePrefabs)));
        var perks = library.All<HeroDefinition>().SelectMany(hero =>
            hero.GetTalents().Concat<IHeroStatBonusPerkDefinition>(hero.GetSkills()).Select(perk => (perk.GetMetaStatBonus(), hero.Id)));
        var bonuses = library.All<HeroDefinition>().SelectMany(hero => hero.GetBonuses()).Select(perk => perk.GetMetaStatBonus());
        var gear = library.All<GearDefinition>().SelectMany(piece => piece.RarityBonuses).Select(bonus => bonus.GetMetaStatsBonus())
            .Concat(library.All<GearSetDefinition>().Select(set => set.GetSetBonus()));
        return cards.Select(card => (card.MetaStatsBonus, card.Item2, (IReadOnlyList<Template>)card.PassivePrefabs))
            .Concat(perks.Select(perk => (perk.Item1, perk.Id, NoPassives)))
            .Concat(bonuses.Concat(gear).Select(bonus => (bonus, AnyHero, NoPassives)));
    }

    /// <summary>A card with the stars up to one: all that it gives, by stat, and its text then.</summary>
    static MetaStatsBonus WithStars(AttributeSkillCard card, int stars)
    {
        var earned = card.GetCardUpgrades().GetStarsLevelMetaStats().Take(stars).ToList();
        var modifiers = card.MetaStatsBonus.Modifiers.Concat(earned.SelectMany(star => star.Modifiers));
        var text = earned.Select(star => star.DescriptionTemplate).LastOrDefault(text => text.Key != "");
        return new MetaStatsBonus([.. modifiers.DistinctBy(modifier => modifier.StatAttribute)],
            text ?? card.MetaStatsBonus.DescriptionTemplate);
    }

    /// <summary>The stars of cards that change a stat whose number isn't in the card's text.</summary>
    public static IEnumerable<(string Text, SerializableMetaStatModifier Gain)> FindSilentStars(DefinitionLibrary library) =>
        from card in library.All<AttributeSkillCard>()
        from star in card.GetCardUpgrades().GetStarsLevelMetaStats().Index()
        let grown = WithStars(card, star.Index + 1)
        from gain in star.Item.Modifiers
        let place = grown.Modifiers.ToList().FindIndex(modifier => modifier.StatAttribute == gain.StatAttribute)
        where !English[grown.DescriptionTemplate.Key].Contains($"{{{place}}}")
        select (English[grown.DescriptionTemplate.Key], gain);

    /// <summary>The passives of gear, each text once.</summary>
    public static IEnumerable<(GearTriggerEffectEntry Entry, MetaStatsBonus Bonus)> FindPassives(DefinitionLibrary library) =>
        library.All<GearDefinition>().SelectMany(piece => piece.RarityBonuses).Select(bonus => bonus.GetTriggerEffectEntry())
            .Concat(library.All<SGradeGearDefinition>()
                .SelectMany(piece => piece.EnhancementBonuses.Prepend(piece.ZeroLevelEnhancementBonus)))
            .OfType<GearTriggerEffectEntry>().Where(entry => entry.Effect != null && !entry.IsOneTimeOnChapterStartMetaStatBonus)
            .DistinctBy(entry => entry.DescriptionTemplate.Key)
            .Select(entry => (entry, new MetaStatsBonus([.. entry.TriggerParams, .. entry.EffectParams], entry.DescriptionTemplate)));

    /// <summary>What a card, hex card, perk, line of gear or pet's skill gives without showing its number.</summary>
    public static IEnumerable<(string Text, SerializableMetaStatModifier Gain)> FindHidden(DefinitionLibrary library)
    {
        var bonuses = FindBonuses(library).Select(each => each.Bonus).Concat(FindPassives(library).Select(passive => passive.Bonus))
            .Concat(library.All<PantheonAttributeSkillCard>().Select(card => card.PantheonMetaStatsBonus)
                .Select(bonus => new MetaStatsBonus([.. bonus.Modifiers], bonus.DescriptionTemplate)))
            .Where(bonus => bonus.DescriptionTemplate.Key != "").DistinctBy(bonus => bonus.DescriptionTemplate.Key)
            .Select(bonus => (English[bonus.DescriptionTemplate.Key], bonus.Modifiers));
        var pets = library.All<PetDefinition>().Where(pet => !pet.IsPetActor()).Select(pet => In(pet.GetSkill(), level: 100))
            .Select(skill => (string.Join(' ', skill.Texts.Select(text => English[text.Key])),
                (IReadOnlyList<SerializableMetaStatModifier>)skill.Numbers));
        return from bonus in bonuses.Concat(pets)
               from each in bonus.Item2.Index()
               where !bonus.Item1.Contains($"{{{each.Index}}}")
               select (bonus.Item1, each.Item);
    }

    /// <summary>A pet's skill at a level: all that its steps have added up to, and their texts.</summary>
    public static (List<SerializableMetaStatModifier> Numbers, IEnumerable<StringWithTranslation> Texts) In(IPetSkillDefinition skill,
        int level)
    {
        var steps = skill.GetReachedBonuses(level).ToList();
        var numbers = steps.Prepend(skill.GetFirstLevelMetaStatsBonus()).SelectMany(step => step.Modifiers)
            .GroupBy(step => step.StatAttribute)
            .Select(steps => new SerializableMetaStatModifier(steps.Key, steps.Sum(step => step.Value), StatModType.Flat,
                steps.First().ValueFormatType)).ToList();
        return (numbers, steps.Where(step => step.DescriptionTemplate.Key != "").Select(step => step.DescriptionTemplate)
            .Prepend(skill.GetFirstLevelMetaStatsBonus().DescriptionTemplate));
    }

    public static IEnumerable<PromisedNumber> In(MetaStatsBonus bonus, string hero = AnyHero, IReadOnlyList<Template>? passives = null)
    {
        if (bonus.DescriptionTemplate.Key == "") return [];

        var template = English[bonus.DescriptionTemplate.Key];
        var pattern = Regex.Replace(Regex.Escape(template), @"\\\{(\d)\}", "(?<n$1>[+-]?[0-9.,]+)(?<u$1>%?)");
        var shown = Regex.Match(Regex.Replace(bonus.GenerateDescription(Texts), "<[^>]+>", ""), $"^{pattern}$");
        return Regex.Matches(template, @"\{(\d)\}").Select(match => match.Groups[1].Value).Distinct().Select(place => new PromisedNumber(
            bonus.DescriptionTemplate.Key, int.Parse(place, CultureInfo.InvariantCulture), template.Replace($"{{{place}}}", "#"),
            double.Parse(shown.Groups[$"n{place}"].Value, CultureInfo.InvariantCulture)
                * (shown.Groups[$"u{place}"].Value == "%" ? 0.01 : 1),
            shown.Groups[$"n{place}"].Value[0] is '+' or '-', hero, bonus.Modifiers, passives ?? []));
    }
}
