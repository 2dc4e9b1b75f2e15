using Brimvale.Common.DeckBuilding;
using Brimvale.Common.SkillCards;

namespace Brimvale.Features.Battle.Pantheon;

/// <summary>The hex cards of a match, one deck for both lanes, and what each lane has seen of it.</summary>
public sealed class PantheonHexDeck(IHeroDecksService decks, Func<int> getWaveNumber)
{
    readonly List<ISkillCardDefinition> _allHexCards = decks.GetPantheonHexCards();
    readonly List<ISkillCardDefinition> _pantheonHealCards = decks.GetPantheonHealCards();

    /// <summary>The copies that are left. A card that is not listed has left the deck.</summary>
    readonly Dictionary<ISkillCardDefinition, int> _currentHexCards = [];

    // The wave in which each card was last dealt to a lane, or left out because of one that was.
    readonly Dictionary<string, int> _playerLaneHexCardLastDealtWave = [];
    readonly Dictionary<string, int> _botLaneHexCardLastDealtWave = [];

    readonly HashSet<string> _playerOneWaveShownCardDefinitionIds = [];
    readonly HashSet<string> _playerOneWaveShownNotPickedCardDefinitionIds = [];

    /// <summary>Puts every card of the league into the deck.</summary>
    public void InitializePantheonCards() => Refill(_ => true);

    public List<ISkillCardDefinition> GetCurrentHexCards() => [.. _allHexCards.Where(_currentHexCards.ContainsKey)];

    public IReadOnlyList<ISkillCardDefinition> GetAllHexCards() => _allHexCards;

    public IReadOnlyList<ISkillCardDefinition> GetPantheonHealCards() => _pantheonHealCards;

    public HashSet<string> GetBlockedHexCardDefinitionIds(bool isBotLane)
    {
        var previousWave = getWaveNumber() - 1;
        return previousWave < 1 ? [] : [.. LastDealt(isBotLane).Where(card => card.Value == previousWave).Select(card => card.Key)];
    }

    public void RegisterDealtHexCards(IReadOnlyList<ISkillCardDefinition>? dealtCards, bool isBotLane)
    {
        var dealt = LastDealt(isBotLane);
        foreach (var card in dealtCards ?? [])
        {
            dealt[card.GetDefinitionId()] = getWaveNumber();
            foreach (var id in ExcludedBy(card)) dealt[id] = getWaveNumber();
        }
    }

    public void MoveDealtHexCardsOneWaveBehind(bool isBotLane)
    {
        var dealt = LastDealt(isBotLane);
        foreach (var id in dealt.Keys) dealt[id]--;
    }

    public void SetPlayerOneWaveShownCards(
        IReadOnlyList<ISkillCardDefinition>? shownCards, IReadOnlyList<ISkillCardDefinition>? pickedCards)
    {
        ClearWaveLaneSharingData();
        _playerOneWaveShownCardDefinitionIds.UnionWith(Ids(shownCards));
        _playerOneWaveShownNotPickedCardDefinitionIds.UnionWith(Ids(shownCards).Except(Ids(pickedCards)));
    }

    public HashSet<string> GetPlayerOneWaveShownCardDefinitionIds() => [.. _playerOneWaveShownCardDefinitionIds];

    public HashSet<string> GetPlayerOneWaveShownNotPickedCardDefinitionIds() => [.. _playerOneWaveShownNotPickedCardDefinitionIds];

    public void ClearWaveLaneSharingData()
    {
        _playerOneWaveShownCardDefinitionIds.Clear();
        _playerOneWaveShownNotPickedCardDefinitionIds.Clear();
    }

    /// <summary>Takes out a copy of each, and one of every card that it excludes.</summary>
    public void RemoveHexCardsFromDeck(IReadOnlyList<ISkillCardDefinition>? skillsToRemove)
    {
        foreach (var card in (skillsToRemove ?? []).OfType<PantheonAttributeSkillCard>())
        {
            TryDecreaseHexCardCount(card);
            foreach (var id in ExcludedBy(card))
                TryDecreaseHexCardCount(_currentHexCards.Keys.FirstOrDefault(other => other.GetDefinitionId() == id));
        }
    }

    /// <summary>Troops and tools do not come back: what was bought of them stands in the lanes.</summary>
    public void ResetCurrentHexCards() => Refill(card => card.GetSkillCategory() is
        SkillCategory.HexHeroBuff or SkillCategory.HexHeroDebuff or SkillCategory.HexSteal or SkillCategory.HexTroopBuff);

    static IEnumerable<string> Ids(IReadOnlyList<ISkillCardDefinition>? cards) => (cards ?? []).Select(card => card.GetDefinitionId());

    static IReadOnlyList<string> ExcludedBy(ISkillCardDefinition card) =>
        (card as PantheonAttributeSkillCard)?.HexCardDefinitionIdsToExcludeIfPicked ?? [];

    Dictionary<string, int> LastDealt(bool isBotLane) => isBotLane ? _botLaneHexCardLastDealtWave : _playerLaneHexCardLastDealtWave;

    void Refill(Func<ISkillCardDefinition, bool> isWanted)
    {
        _currentHexCards.Clear();
        foreach (var card in _allHexCards.Where(isWanted).OfType<PantheonAttributeSkillCard>())
            _currentHexCards[card] = card.CardAmountInHexDeck;
    }

    void TryDecreaseHexCardCount(ISkillCardDefinition? card)
    {
        if (card != null && _currentHexCards.TryGetValue(card, out var count) && (_currentHexCards[card] = count - 1) <= 0)
            _currentHexCards.Remove(card);
    }
}
