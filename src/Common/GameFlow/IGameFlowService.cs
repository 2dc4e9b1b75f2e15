namespace Brimvale.Common.GameFlow;

/// <summary>Moves the game between the main menu and its battle modes. Every change of gameplay scene goes through here.</summary>
public interface IGameFlowService
{
    /// <summary>Ends the start-up with this action instead of entering a mode; for test scenes.</summary>
    void SetTransitionAfterLoadingData(Action action);

    /// <summary>Starts the flow once the first gameplay scene is loaded.</summary>
    void GoToMigration();

    void GoToBattleSceneLoader();
    void GoToMainMenuFromBattle();
    void GoToDemoBattleSceneLoader();
    void GoToMainMenuFromDemoBattle();
    void GoToAutoBattleSceneLoader();
    void GoToMainMenuFromAutoBattle();
    void GoToGuildBossRaidBattleSceneLoader();
    void GoToMainMenuFromGuildBossRaidBattle();
    void GoToPantheonBattleSceneLoader();
    void GoToMainMenuFromPantheonBattle();
    void GoToBattleRushScenePreloader();
    void GoToBattleRushMainMenuScenePreloader();
    void GoToInfiniteWavesScenePreloader();
    void GoToInfiniteWavesMainMenuScenePreloader();

    /// <summary>Whether the player is at home or in a chapter's battle, which can be resumed from its save.</summary>
    bool CanReloadMainMenu { get; }

    /// <summary>Loads all saved data and the main menu anew. A chapter's battle waits there to be resumed, if the saves have it.</summary>
    void ReloadMainMenu();

    /// <summary>Takes down every service and starts again from the loading screen.</summary>
    void RebootGame();
}
