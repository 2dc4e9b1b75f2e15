/*
 * Tests which actions of a player are reported as guild contributions, and with what amounts.
 * AtHome prepares a returning player in a temporary folder and opens a second game on it with the
 * given guild setting. The tests then listen to OnContribution, act through the ordinary services
 * of the game and compare the reports. Since whole lists are compared in order, a missing, doubled
 * or unexpected report fails the test.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Campaign;
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Currencies;
using Brimvale.Common.Data;
using Brimvale.Common.Guild;
using Brimvale.Common.Heroes;
using Brimvale.Common.Pantheon;
using Brimvale.Common.Pets;
using Brimvale.Common.RewardPacks;
using Brimvale.Common.SeasonPass;
using Brimvale.Engine.Storage;

namespace Brimvale.Guilds.Tests;

/// <summary>What the player does anywhere counts for the guild, once, and what a save brings in doesn't.</summary>
public sealed class DeedTests : IDisposable
{
    readonly TemporaryFolder _folder = new();

    [Fact]
    public void EachDeedIsReportedOnceWithItsAmount()
    {
        using var game = AtHome("""{"ID":"oak"}""");
        List<(GuildTriggerType, long)> deeds = [];
        game.Get<IGuildContributionService>().OnContribution += (trigger, amount) => deeds.Add((trigger, amount));

        // Setting an amount only provides something to spend and must not be reported; the
        // subtraction is, with the 25 taken off.
        game.Get<IDiamondsService>().SetAmount(100);
        game.Get<IDiamondsService>().SubtractAmount(25);
        game.Get<ISGearTokensService>().SetAmount(9);
        game.Get<ISGearTokensService>().SubtractAmount(4);
        game.Get<IRewardPacksService>().IncrementTotalOpenedPacks();
        // AtHome has won twenty chapters, so this is one more and counts as 1, not as 21.
        game.Get<IMainChapterService>().SetTopCompletedChapter(21);
        game.Get<IHeroesService>().GetHeroServiceItems().First(hero => !hero.IsUnlocked()).Unlock();
        // Of the four calls on this pet just two reports may come, one discovery and one upgrade.
        // The levels gained through the debug call are not counted one by one.
        var pet = game.Get<IPetsService>().AllPets.First(pet => pet.State == EPetState.NotOwned);
        pet.AddCopies(1);
        pet.DEBUG_LevelUpToMax();
        pet.TryRefund();
        pet.TryLevelUp(null);
        game.Get<IPantheonUnitsService>().AllUnits.First(unit => !unit.IsUnlocked).TryUnlock();

        Assert.Equal(
        [
            (GuildTriggerType.SpendDiamonds, 25), (GuildTriggerType.SpendSStone, 4), (GuildTriggerType.OpenPack, 1),
            (GuildTriggerType.UnlockChapter, 1), (GuildTriggerType.UnlockHero, 1), (GuildTriggerType.DiscoverPet, 1),
            (GuildTriggerType.MakePetUpgrade, 1), (GuildTriggerType.DiscoverAlly, 1),
        ], deeds);

        // Starts a second list, so that the deeds below are compared on their own.
        deeds.Clear();
        game.Get<IEverStonesService>().SetAmount(7);
        game.Get<IEverStonesService>().SubtractAmount(3);
        game.Get<IGuildBossRaidBattleService>().RaiseWaveCleared();
        game.Get<ISeasonPassService>().MarkRewardClaimed(SeasonPassTier.Free, 1);
        game.Get<IPantheonSeasonService>().ProcessMatchResult(victoryWaves: 5, losingWave: 0, isWin: true);
        // These amounts, like the cards and tokens further down, are there so that the purchases
        // can succeed. The expected list has no entry for them, nor for the coins and tokens that
        // the upgrades use up.
        game.Get<ICharmKeysService>().SetAmount(9);
        game.Get<IYellowStarsService>().SetAmount(999);
        game.Get<ICoinsService>().SetAmount(99_999);
        var slot = game.Get<IPantheonUnitsService>().GetUnitServiceItem("en_gnawer")!.AllModifierSlots[1];
        slot.TryUnlock(_ => { });
        slot.GetModifierServiceItem("charm-fang")!.TryUnlock(_ => { });
        var hero = game.Get<IHeroesService>().GetHeroServiceItems().First(hero => hero.IsUnlocked());
        hero.SetHeroCards(99_999);
        game.Get<IHeroTokensService>().SetAmount(99_999);
        hero.TryPurchaseLevelUp(null, EAnalyticsPlacementType.card_upgrade_upgrade);
        var card = game.Get<ICardUpgradeService>().GetLootableItems()[0];
        // The shards come first, since the level-up needs them; only the level-up is a deed.
        card.AddShards(999);
        card.TryLevelUp(null, EAnalyticsPlacementType.card_upgrade_upgrade);

        Assert.Equal(
        [
            (GuildTriggerType.UseEverStone, 3), (GuildTriggerType.KillRaidBossWaves, 1), (GuildTriggerType.CollectBattlePassReward, 1),
            (GuildTriggerType.WinRankedBattle, 1), (GuildTriggerType.UnlockCharmSlot, 1), (GuildTriggerType.BuyCharm, 1),
            (GuildTriggerType.MakeHeroUpgrade, 1), (GuildTriggerType.MakeCardUpgrade, 1),
        ], deeds);
    }

    [Theory]
    [InlineData("", 0)]
    [InlineData("""{"ID":"oak"}""", 1)]
    public void NothingCountsOutsideAGuild(string guild, int reports)
    {
        using var game = AtHome(guild);
        var heard = 0;
        game.Get<IGuildContributionService>().OnContribution += (_, _) => heard++;

        // An amount of zero is dropped even for a member of a guild, which is why the second case
        // hears one report of the two.
        game.Get<IGuildContributionService>().ReportContribution(GuildTriggerType.OpenPack, 0);
        game.Get<IGuildContributionService>().ReportContribution(GuildTriggerType.OpenPack, 1);

        Assert.Equal(reports, heard);
        Assert.False(game.Get<IDataHandler>().IsFilling);
    }

    public void Dispose() => _folder.Dispose();

    /// <summary>A player who has been here before, since a new one belongs to no guild whatever the settings say.</summary>
    TestGame AtHome(string guild)
    {
        // The first game must be disposed before the next one opens the same folder, which then
        // finds a player with saved progress.
        using (var first = new TestGame(dataFolder: _folder.Path).AtHome(chaptersWon: 20))
            first.Get<IGuildService>().SetOnboardingSeen(true);

        // The guild is written through the bind callback given to the constructor, not after
        // AtHome, so that it belongs to the settings the game starts with.
        return new TestGame(dataFolder: _folder.Path, bind: services =>
            services.Resolve<IStoredSettings>().SetString(UserGuildInfo.GUILD_BACKUP_PREF, guild)).AtHome(chaptersWon: 20);
    }
}
