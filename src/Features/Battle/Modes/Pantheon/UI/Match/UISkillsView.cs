/*
 * Lists one side's acquired cards in a row of slots. Construct picks the lane by _useOpponent,
 * OnCreated indexes the cards that may be displayed and creates the empty slots, and each change
 * event then refills all slots from the dictionary's keys. Slots are added when the cards
 * outnumber them and never removed, so spare ones turn empty.
 */
using Brimvale.Common.DeckBuilding;
using Brimvale.Common.Pantheon;
using Brimvale.Common.SkillCards;

namespace Brimvale.Features.Battle.Pantheon;

/// <summary>The hex cards that one side has played, the latest first.</summary>
public sealed class UISkillsView : Component
{
    bool _useOpponent;
    int _defaultSlotsAmount = 15;
    Template<UIActivatedHexCardSlot> _slotPrefab;
    SceneObject _slotsContainer;

    readonly List<UIActivatedHexCardSlot> _spawnedSlots = [];
    Dictionary<string, PantheonAttributeSkillCard> _cachedHexCardDefinitions = [];
    IPantheonLaneBattleService _laneBattle;
    IHeroDecksService _heroDecks;
    IInstantiator _instantiator;

    void Construct(IPantheonBattleLevelBehaviour battle, IHeroDecksService heroDecks, IInstantiator instantiator)
    {
        var lane = _useOpponent ? battle.OpponentLaneLevelBehaviour : battle.PlayerLaneLevelBehaviour;
        (_laneBattle, _heroDecks, _instantiator) = (lane.PantheonLaneBattleService, heroDecks, instantiator);
    }

    protected override void OnCreated()
    {
        foreach (var card in _heroDecks.GetPantheonHexCards().OfType<PantheonAttributeSkillCard>())
        {
            if (card.DisplayInBattleSkillsViewUI) _cachedHexCardDefinitions[card.GetDefinitionId()] = card;
        }

        for (var i = 0; i < _defaultSlotsAmount; i++) AddSlot();
        _laneBattle.OnAcquiredSkillCardsChanged += HandleAcquiredSkillCardsChanged;
    }

    protected override void OnDestroyed() => _laneBattle.OnAcquiredSkillCardsChanged -= HandleAcquiredSkillCardsChanged;

    void HandleAcquiredSkillCardsChanged(IReadOnlyDictionary<string, int> acquiredSkillCards)
    {
        // Ids missing from the index are dropped: cards of another kind, or not meant for this
        // view. The counts in the values aren't used, so a card acquired twice takes one slot.
        List<PantheonAttributeSkillCard> shown =
            [.. acquiredSkillCards.Keys.Where(_cachedHexCardDefinitions.ContainsKey).Select(id => _cachedHexCardDefinitions[id])];
        while (_spawnedSlots.Count < shown.Count) AddSlot();
        for (var i = 0; i < _spawnedSlots.Count; i++)
        {
            _spawnedSlots[i].UpdateSkillCard(i < shown.Count ? shown[i] : null);
            // Each filled slot moves to the front in turn, so the last one ends up first: cards A,
            // B, C stand as C, B, A, ahead of the empty slots.
            if (i < shown.Count) _spawnedSlots[i].Object.SiblingIndex = 0;
        }
    }

    void AddSlot() => _spawnedSlots.Add(_instantiator.Instantiate(_slotPrefab, _slotsContainer));
}
