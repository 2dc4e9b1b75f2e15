/*
 * Translates events of the game's services into guild contributions, with one small class for each
 * kind of deed. A constructor subscribes to its service, and the handler calls Report in the base
 * class, which passes type and amount to the contribution service. Building a reporter is
 * therefore all it takes to start it. None of them unsubscribes, so a second instance on the same
 * service would count its deeds twice. Only the pet upgrade reporter keeps a state of its own, to
 * tell new levels from regained ones.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Costs;
using Brimvale.Common.Currencies;
using Brimvale.Common.Guild;
using Brimvale.Common.Heroes;
using Brimvale.Common.Pantheon;
using Brimvale.Common.Pets;
using Brimvale.Common.RewardPacks;
using Brimvale.Common.SeasonPass;

namespace Brimvale.Features.Guilds;

/// <summary>Turns one event of the game into a contribution. It lives as long as what it listens to.</summary>
public abstract class ContributionReporter(IGuildContributionService contributionService)
{
    /// <summary>
    /// The default of 1 suits events that stand for a single deed. Handlers whose event brings an
    /// amount pass it on unchanged, and leave it to the contribution service to drop what doesn't
    /// count.
    /// </summary>
    protected void Report(GuildTriggerType type, long amount = 1) => contributionService.ReportContribution(type, amount);
}

public sealed class ChapterUnlockReporter : ContributionReporter
{
    public ChapterUnlockReporter(IGuildContributionService contributionService, IMainChapterService chapters) : base(contributionService) =>
        chapters.OnTopCompletedChapterChanged += HandleChapterUnlocked;

    /// <summary>
    /// The event brings no number, so a change counts as one deed, however many chapters it spans.
    /// </summary>
    void HandleChapterUnlocked() => Report(GuildTriggerType.UnlockChapter);
}

public sealed class HeroUnlockReporter : ContributionReporter
{
    public HeroUnlockReporter(IGuildContributionService contributionService, IHeroesService heroes) : base(contributionService) =>
        heroes.OnHeroUnlocked += HandleHeroUnlocked;

    void HandleHeroUnlocked(IHeroServiceItem hero) => Report(GuildTriggerType.UnlockHero);
}

public sealed class HeroUpgradeReporter : ContributionReporter
{
    public HeroUpgradeReporter(IGuildContributionService contributionService, IHeroesService heroes) : base(contributionService) =>
        heroes.OnHeroLeveledUp += HandleHeroLeveledUp;

    /// <summary>
    /// Counts the event and not the hero's level: reaching level 10 is worth 1, like reaching level
    /// 2.
    /// </summary>
    void HandleHeroLeveledUp(IHeroServiceItem hero) => Report(GuildTriggerType.MakeHeroUpgrade);
}

public sealed class PetDiscoverReporter : ContributionReporter
{
    public PetDiscoverReporter(IGuildContributionService contributionService, IPetsService pets) : base(contributionService) =>
        pets.OnPetAcquired += HandlePetAcquired;

    void HandlePetAcquired(IPetServiceItem pet) => Report(GuildTriggerType.DiscoverPet);
}

/// <summary>Starting over returns all that a pet has eaten, so a level counts only the first time.</summary>
public sealed class PetUpgradeReporter : ContributionReporter
{
    readonly IPetsService _pets;
    /// <summary>
    /// Sum of the highest levels of all pets at the last count, against which the next level change
    /// is measured.
    /// </summary>
    int _levelsReached;

    public PetUpgradeReporter(IGuildContributionService contributionService, IPetsService pets) : base(contributionService)
    {
        _pets = pets;
        // A load or a new pet can raise the sum without an upgrade. Counting again without a
        // report moves the baseline, so that those levels aren't credited at the next level
        // change.
        pets.OnPetsListChanged += CountLevels;
        pets.OnAnyPetLevelChanged += HandleAnyPetLevelChanged;
        // Without this first count the baseline would be 0, and the first level change would count
        // even if it only lowered a level.
        CountLevels();
    }

    void CountLevels() => _levelsReached = _pets.AllPets.Sum(pet => pet.HighestLevel);

    /// <summary>
    /// Compares the sums before and after. Highest levels of 3 and 5 make 8; when the first pet
    /// reaches 4, the sum is 9 and one upgrade is reported. If that pet starts over and climbs back
    /// to 4, its highest level stays 4, 9 is not above 9, and nothing is reported. A jump of
    /// several levels in one event still counts as one upgrade.
    /// </summary>
    void HandleAnyPetLevelChanged()
    {
        var before = _levelsReached;
        CountLevels();
        if (_levelsReached > before) Report(GuildTriggerType.MakePetUpgrade);
    }
}

public sealed class RaidBossWaveKillReporter : ContributionReporter
{
    public RaidBossWaveKillReporter(IGuildContributionService contributionService, IGuildBossRaidBattleService raid)
        : base(contributionService) =>
        raid.OnWaveCleared += HandleWaveCleared;

    void HandleWaveCleared() => Report(GuildTriggerType.KillRaidBossWaves);
}

public sealed class CardUpgradeReporter : ContributionReporter
{
    public CardUpgradeReporter(IGuildContributionService contributionService, ICardUpgradeService cards) : base(contributionService) =>
        cards.OnCardUpgraded += HandleCardUpgraded;

    void HandleCardUpgraded() => Report(GuildTriggerType.MakeCardUpgrade);
}

public sealed class SStoneSpendReporter : ContributionReporter
{
    public SStoneSpendReporter(IGuildContributionService contributionService, ISGearTokensService tokens) : base(contributionService) =>
        tokens.OnStonesSpent += HandleStonesSpent;

    /// <summary>
    /// Counts stones and not purchases: spending 30 at once is worth as much as spending 10 three
    /// times.
    /// </summary>
    void HandleStonesSpent(long amount) => Report(GuildTriggerType.SpendSStone, amount);
}

public sealed class PackOpenReporter : ContributionReporter
{
    public PackOpenReporter(IGuildContributionService contributionService, IRewardPacksService packs) : base(contributionService) =>
        packs.OnPackOpened += HandlePackOpened;

    /// <summary>
    /// Opening ten packs together raises the event once with 10, and counts as ten deeds.
    /// </summary>
    void HandlePackOpened(int packCount) => Report(GuildTriggerType.OpenPack, packCount);
}

public sealed class PurchaseReporter : ContributionReporter
{
    public PurchaseReporter(IGuildContributionService contributionService, IIAPService store) : base(contributionService) =>
        store.OnPurchaseCompleted += HandlePurchaseCompleted;

    void HandlePurchaseCompleted(PurchaseResult result)
    {
        // The event comes for purchases that failed too, and those must not count.
        if (result.HasSucceeded) Report(GuildTriggerType.MakePurchase);
    }
}

public sealed class EverStoneReporter : ContributionReporter
{
    public EverStoneReporter(IGuildContributionService contributionService, IEverStonesService stones) : base(contributionService) =>
        stones.OnEverStonesUsed += HandleEverStonesUsed;

    void HandleEverStonesUsed(long amount) => Report(GuildTriggerType.UseEverStone, amount);
}

public sealed class DiamondSpendReporter : ContributionReporter
{
    public DiamondSpendReporter(IGuildContributionService contributionService, IDiamondsService diamonds) : base(contributionService) =>
        diamonds.OnDiamondsSpent += HandleDiamondsSpent;

    void HandleDiamondsSpent(long amount) => Report(GuildTriggerType.SpendDiamonds, amount);
}

public sealed class BattlePassRewardReporter : ContributionReporter
{
    public BattlePassRewardReporter(IGuildContributionService contributionService, ISeasonPassService pass) : base(contributionService) =>
        pass.OnRewardClaimed += HandleRewardClaimed;

    /// <summary>
    /// Tier and level make no difference: a claimed reward is one deed.
    /// </summary>
    void HandleRewardClaimed(SeasonPassTier tier, int level) => Report(GuildTriggerType.CollectBattlePassReward);
}

public sealed class WinRankedBattleReporter : ContributionReporter
{
    public WinRankedBattleReporter(IGuildContributionService contributionService, IPantheonSeasonService season)
        : base(contributionService) =>
        season.OnRankedBattleWon += HandleRankedBattleWon;

    void HandleRankedBattleWon() => Report(GuildTriggerType.WinRankedBattle);
}
