using Brimvale.Common.RewardPacks;
using Brimvale.Common.Rewards;

namespace Brimvale.Common.PurpleStars;

/// <summary>The card packs that purple stars open each day. A new player has a row of training packs first, which no day ends.</summary>
public interface IPurpleStarsDailyPacksService : IPurpleStarsDestination
{
    event Action? OnPackOpenedChanged;

    /// <summary>The row is another: a day has begun, or a save was loaded.</summary>
    event Action? OnNewDailyPacksCreated;

    /// <summary>A flying star has landed.</summary>
    event Action? OnPurpleStarCollected;

    /// <summary>A screen adds, while it shows, what names the place to which the next star flies, or from which stars start.</summary>
    event Func<Transform?>? ResolveTarget, ResolveOrigin;

    int GetPackStarsPrice { get; }
    int GetDailyPackAmount { get; }
    int GetTrainingPackAmount { get; }
    int PackUpgradeTapAmount { get; }

    /// <summary>Starts a new day at once.</summary>
    void CreateDailyPacks();

    /// <summary>On the server's clock.</summary>
    DateTime GetNextDailyResetDT();

    /// <summary>Today's stars, and those of earlier days whose packs are still to be opened.</summary>
    int GetStarsInRow();

    int GetCollectedPurpleStarsToday();
    void SetCollectedPurpleStarsToday(int value);

    /// <summary>Stars that the player has won and that no pack has been credited with yet.</summary>
    int GetPendingPurpleStars();

    void SetPendingPurpleStars(int amount);

    /// <summary>Moves the pending stars into those collected today.</summary>
    void CreditPendingPurpleStars();

    bool IsTrainingPack();

    /// <summary>Whether the next pack is one of the first, whose content is written down.</summary>
    bool IsFTUE();

    bool CanOpenTrainingPack();
    bool CanOpenPack();
    bool IsPackOpened(int i);
    bool AllPacksOpened();

    /// <summary>Grants the content of a pack; <see cref="OpenPack"/> must follow in the same frame.</summary>
    List<IRewardInfo> CreateAndClaimRandomRewards(int index, out List<string> packUpgradeHistoryIDs, out string packName);

    void OpenPack(int index);
    int GetDailyChestLevelAtIndex(int packIndex);

    /// <param name="index">A pack level.</param>
    PackCardRewardDefinition GetPackByIndex(int index);

    IRewardPackDefinition GetRewardPackDefinitionByIndex(int index) => GetPackByIndex(index).RewardPackDefinition;
    int GetTotalDailyPackOpened();
    void SetTotalDailyPackOpened(int packsCount);
    int GetGamesSinceTrainingPacks();
    void TryToIncrementGamesSinceTrainingPacks();

    /// <summary>Whether the player has lost early, and is helped with more stars and kinder packs.</summary>
    bool UseLooserBracket();

    Transform? GetOrigin();
}
