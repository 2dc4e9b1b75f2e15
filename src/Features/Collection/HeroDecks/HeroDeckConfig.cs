using Brimvale.Common.SkillCards;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.HeroDecks;

public sealed class HeroDeckConfig : Definition
{
    string _heroDefinitionId = "";

    /// <summary>The hero's own cards, without his ultimates.</summary>
    List<SkillBase> _heroSkillCardReferences = [];

    /// <summary>While deck building is on, these are in the deck only if they sit in a slot.</summary>
    List<SkillBase> _deckBuildingSkillCardReferences = [];

    /// <summary>What a league player may start with; when empty, any of the hero's own cards.</summary>
    List<SkillBase> _pantheonPreselectableSkillCardReferences = [];

    int _pantheonPreSelectedCardsCount = 3;

    public string HeroDefinitionId => _heroDefinitionId;

    public int PantheonPreSelectedCardsCount => _pantheonPreSelectedCardsCount;

    public IReadOnlyList<SkillBase> Cards => _heroSkillCardReferences;

    public IReadOnlyList<SkillBase> DeckBuildingCards => _deckBuildingSkillCardReferences;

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
