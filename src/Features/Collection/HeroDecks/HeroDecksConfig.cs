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
