using Brimvale.Common.Heroes;

namespace Brimvale.Common.Pantheon;

/// <summary>Who fights whom in the league. The player's ranked hero is the one of the chapters.</summary>
public interface IPantheonHeroSelectionService
{
    /// <summary>Raised after every load.</summary>
    event Action? OnAllSelectedHeroesChanged;

    event Action<EPantheonGameModeType>? OnPlayerSelectedHeroChanged;
    event Action<EPantheonGameModeType>? OnOpponentSelectedHeroChanged;

    /// <summary>Every hero, also those that the player doesn't have.</summary>
    List<IHeroDefinition> GetAllPantheonHeroDefinitions();

    IHeroDefinition? GetPlayerHeroDefinition(EPantheonGameModeType gameModeType);
    void SetPlayerHeroDefinition(IHeroDefinition heroDefinition, EPantheonGameModeType gameModeType);

    /// <summary>The ranked opponent is drawn at the first call, and stays until they are set to nobody.</summary>
    IHeroDefinition? GetOpponentHeroDefinition(EPantheonGameModeType gameModeType);

    /// <summary>Nobody, for a ranked match, has the next opponent drawn anew.</summary>
    void SetOpponentHeroDefinition(IHeroDefinition? heroDefinition, EPantheonGameModeType gameModeType);
}
