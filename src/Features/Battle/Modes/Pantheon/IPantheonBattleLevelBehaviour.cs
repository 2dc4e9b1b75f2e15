using Brimvale.Common.Pantheon;
using Brimvale.Common.SkillCards;

namespace Brimvale.Features.Battle.Pantheon;

/// <summary>A whole league match: its waves, its result, and the deck from which both lanes are dealt.</summary>
public interface IPantheonBattleLevelBehaviour
{
    event Action? OnWaveNumberChanged;
    event Action? OnWaveEnemiesPowerMultiplierChanged;
    event Action? OnPlayerLost;
    event Action? OnOpponentLost;
    event Action? OnPlayerWon;
    event Action<EBattleAreaVisibility>? OnBattleAreaVisibilityChanged;
    event Action? OnSkillsSelectionStarted;
    event Action? OnSkillsSelectionFinished;

    IPantheonLaneLevelBehaviour PlayerLaneLevelBehaviour { get; }
    IPantheonLaneLevelBehaviour OpponentLaneLevelBehaviour { get; }

    /// <summary>Counts from 1, and once more from 1 in victory waves.</summary>
    int WaveNumber { get; }

    /// <summary>Friendly matches and a player's first one move no glory.</summary>
    bool IsRanked { get; }

    /// <summary>A victory wave: one side has fallen, and the other plays on.</summary>
    bool IsBonusWave { get; }

    float WaveEnemiesPowerMultiplier { get; }
    float CumulatedEnemiesPowerMultiplier { get; }

    /// <summary>This wave offers hero cards in place of hex cards.</summary>
    bool IsHeroCardsSelection { get; }

    /// <summary>The cards that are left in the deck.</summary>
    List<ISkillCardDefinition> GetCurrentHexCards();

    IReadOnlyList<ISkillCardDefinition> GetAllHexCards();

    /// <summary>What the lane was dealt in the wave before.</summary>
    HashSet<string> GetBlockedHexCardDefinitionIds(bool isBotLane);

    void RegisterDealtHexCards(IReadOnlyList<ISkillCardDefinition>? dealtCards, bool isBotLane);

    /// <summary>Before a reroll: blocks the cards just dealt.</summary>
    void MoveDealtHexCardsOneWaveBehind(bool isBotLane);

    void SetPlayerOneWaveShownCards(IReadOnlyList<ISkillCardDefinition>? shownCards, IReadOnlyList<ISkillCardDefinition>? pickedCards);
    HashSet<string> GetPlayerOneWaveShownCardDefinitionIds();
    HashSet<string> GetPlayerOneWaveShownNotPickedCardDefinitionIds();
    void ClearWaveLaneSharingData();
    void RemoveHexCardsFromDeck(IReadOnlyList<ISkillCardDefinition>? skillsToRemove);

    /// <summary>Refills a deck that has run short, but for troops and tools.</summary>
    void ResetCurrentHexCards();

    IReadOnlyList<ISkillCardDefinition> GetPantheonHealCards();
    void UpdateBattleAreaVisibility(EBattleAreaVisibility visibility);
    void RaiseSkillsSelectionStarted();
    void RaiseSkillsSelectionFinished();
    float GetCurrentFightSpeed();

    /// <summary>The player leaves: ranks the match as it stands. The caller goes to the main menu.</summary>
    void ForfeitBattle();
}
