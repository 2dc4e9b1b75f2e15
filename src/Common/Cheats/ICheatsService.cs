using Brimvale.Common.Gear;

namespace Brimvale.Common.Cheats;

/// <summary>
/// The back end of the cheat panels. Only a development build binds it, so take it as an optional parameter.
/// Whatever changes the player's progress does nothing, silently, unless <see cref="CheatsAllowed"/> holds.
/// </summary>
public interface ICheatsService
{
    event Action? OnCheatsEnabledChanged;
    event Action<float>? OnPSDropProbaChanged;

    /// <summary>The switch on the debugger's Game Progress page.</summary>
    bool CheatsAllowed { get; }

    /// <summary>Whether the hub brings its cheat overlay back whenever it is shown.</summary>
    bool MenuOverlayCheatPanelOpened { get; }

    /// <summary>Whether ordinary screens show their cheat buttons.</summary>
    bool CheatButtonsEnabled { get; }

    void SetMenuOverlayCheatPanelOpened(bool opened);
    void SetCheatButtonsEnabled(bool enabled);
    void SetShortDateFireNotication(bool enabled);

    // Guild effort
    void ForceGuildEffortContribution(Action? onSuccess);
    void GuildEffortNextDay();
    string GetCurrentEffortProgressText();

    // Currencies: each sets the balance.
    void UpdateCoins(int coins);
    void UpdateDiamonds(int diamonds);
    void UpdateHeroTokens(int heroTokens);
    void UpdateGuildTokens(long guildTokens);
    void UpdateSGearTokens(long sGearTokens);
    void UpdateYellowStars(int yellowStars);
    void UpdateCharmKeys(int charmKeys);
    int GetYellowStarsAmount();
    long GetCharmKeysAmount();

    // Gear
    void DuplicateGearItem(IGearServiceItem item);

    /// <summary>Adds a new piece of S-grade gear for the item's slot.</summary>
    void AddGearSGrade(IGearServiceItem currentItem);

    void MaxGearLevels();
    void SetGearLevel(int level);

    /// <summary>Adds so many designs to every slot.</summary>
    void UpdateGearDesign(int amount);

    // Heroes
    void UnlockAllHeroes();
    void SetAllHeroesMaxLevel();
    void MaxHeroesCards();
    void UnlockAllPerks();
    void LockAllPerks();

    // Progress and saves: each loading replaces the whole save and restarts the game.
    Task ResetProgressAndRestart();
    IEnumerable<int> GetGotoChapters();
    void GotoChapter(int chapter);
    void CopyCurrentSaveJson();
    void LoadJsonFromBuffer();

    /// <summary>Loads a text that <c>IDataHandler.SerializeDataToJson</c> has made; any other is logged and changes nothing.</summary>
    void LoadSaveDocument(string json);

    IEnumerable<string> GetSaveFileNames();
    void LoadSaveFile(int saveFileIndex);
    void DeleteSaveFile(int saveFileIndex);
    void CreateSaveFile(string name);

    // The server and its events; durations are minutes.
    bool IsDevServer();
    void ToggleServer();
    void CreateDebugHighscoreEvent(float duration);
    void EndDebugHighscoreEvent();

    /// <param name="league">-1 keeps the player's.</param>
    void Debug_CreateInfiniteWavesEvent(float duration, int league);

    void Debug_EndInfiniteWavesEvent();

    // Pets
    void ResetPetsSummonLevel();
    void LevelUpToMaxPetsSummonLevel();
    void UnlockAllPets();
    void LevelUpToMaxAllPets();
    void LevelUpToMaxPetsBuildLevel();
    void LevelUpToMaxAllPetBuilds();

    /// <summary>A negative amount is taken from the battle's wallet; any other becomes what waits for the daily packs.</summary>
    void UpdatePurpleStars(int amount);

    /// <summary>The battle reports how likely a purple star is, for the cheat panel to show.</summary>
    void SetNewPSDropProba(float newProba);

    float GetPSDropProba();

    // Test purchases
    IEnumerable<string> GetIapProductIds();
    void StartPurchase(int productIdIndex);
}
