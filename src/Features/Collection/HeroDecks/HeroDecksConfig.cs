using Brimvale.Common.SkillCards;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.HeroDecks;

/// <summary>Which cards belong to which hero in which mode.</summary>
public sealed class HeroDecksConfig : Definition
{
    /// <summary>The decks of the campaign.</summary>
    GameModeHeroDeckConfig _revampHeroDecksConfig = new();

    /// <summary>Take their place under the new-deck rules; without them, the same decks serve.</summary>
    GameModeHeroDeckConfig? _deckbuildingDecksConfig;

    /// <summary>The decks of the league; without them, those of the campaign serve.</summary>
    GameModeHeroDeckConfig? _pantheonHeroDecksConfig;

    /// <summary>Join every hero's campaign deck.</summary>
    List<SkillBase> _commonSkillCardReferences = [];

    List<SkillBase>? _commonSkillCardReferencesDeckbuilding;
    List<SkillBase> _hexSkillCardReferences = [];
    List<SkillBase> _pantheonHealCardReferences = [];

    public GameModeHeroDeckConfig GetMainDeckConfig(bool newDecks) =>
        (newDecks ? _deckbuildingDecksConfig : null) ?? _revampHeroDecksConfig;

    public GameModeHeroDeckConfig GetHeroDeckConfigForPantheon() => _pantheonHeroDecksConfig ?? _revampHeroDecksConfig;

    public IReadOnlyList<SkillBase> GetCommonSkillCardReferences(bool newDecks) =>
        (newDecks ? _commonSkillCardReferencesDeckbuilding : null) ?? _commonSkillCardReferences;

    public IReadOnlyList<SkillBase> GetPantheonHexCardReferences() => _hexSkillCardReferences;

    public IReadOnlyList<SkillBase> GetPantheonHealCardReferences() => _pantheonHealCardReferences;
}

/// <summary>One deck a hero.</summary>
public sealed class GameModeHeroDeckConfig : Definition
{
    List<HeroDeckConfig> _heroDecksConfigs = [];

    public HeroDeckConfig? FindDeck(string heroDefinitionId) => _heroDecksConfigs.Find(deck => deck.HeroDefinitionId == heroDefinitionId);

    public HeroDeckConfig GetDeck(string heroDefinitionId) => string.IsNullOrEmpty(heroDefinitionId)
        ? throw new ArgumentException("HeroDefinitionId is null or empty")
        : FindDeck(heroDefinitionId) ?? throw new ArgumentException($"HeroDeckConfig not found for HeroDefinitionId: {heroDefinitionId}");

    protected override void OnLoaded()
    {
        if (_heroDecksConfigs.GroupBy(deck => deck.HeroDefinitionId).FirstOrDefault(decks => decks.Count() > 1) is { } twice)
            throw new InvalidDataException($"Duplicate HeroDefinitionId in HeroDecksConfig: {twice.Key}");
    }
}

public sealed class HeroDeckConfig : Definition
{
    string _heroDefinitionId = "";

    /// <summary>The hero's own cards, without his ultimates.</summary>
    List<SkillBase> _heroSkillCardReferences = [];

    /// <summary>What a league player may start with; when empty, any of the hero's own cards.</summary>
    List<SkillBase> _pantheonPreselectableSkillCardReferences = [];

    int _pantheonPreSelectedCardsCount = 3;

    public string HeroDefinitionId => _heroDefinitionId;

    public int PantheonPreSelectedCardsCount => _pantheonPreSelectedCardsCount;

    public IReadOnlyList<SkillBase> Cards => _heroSkillCardReferences;

    public IReadOnlyList<SkillBase> PantheonPreselectableCards =>
        _pantheonPreselectableSkillCardReferences.Count > 0 ? _pantheonPreselectableSkillCardReferences : Cards;

    protected override void OnLoaded()
    {
        if (_heroDefinitionId.Length == 0) throw new InvalidDataException("HeroDefinitionId is null or empty in HeroDeckConfig");
        if (PantheonPreselectableCards.Count == 0)
            throw new InvalidDataException(
                "HeroSkillCardReferences and PantheonPreselectableSkillCardReferences are both empty in HeroDeckConfig");
    }
}
