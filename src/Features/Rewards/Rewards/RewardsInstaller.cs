/*
 * Registers the rewards feature with the injection container: the two services, then one
 * IRewardProvider for each pairing of a reward class, a data class and an ERewardType.
 * RewardsSerializationService receives the providers as a list and searches it whenever a reward
 * is created or its number or data class is asked for. RewardsService builds its rewards through
 * that search, so a kind that isn't registered here can't be made: its Create throws
 * InvalidOperationException.
 */
using Brimvale.Common.RewardPacks;
using Brimvale.Features.Rewards.Providers;

namespace Brimvale.Features.Rewards;

public sealed class RewardsInstaller : Installer
{
    public override void InstallBindings()
    {
        // Eager, so that the saves know how to read a reward before any is loaded.
        Container.Bind<RewardsSerializationService>().Eager();
        Container.Bind<IRewardsService>().To<RewardsService>();

        // The number given here has to be the one that the data reports as its RewardType, because
        // Create searches by that value and by the class of the data. The names are no guide:
        // RandomHeroUnlockCardsReward goes under HeroUnlockCards, and FrameReward under
        // SpecificFrame.
        Kind<DiamondsReward, DiamondsRewardData>(ERewardType.Diamonds);
        Kind<CoinsReward, CoinsRewardData>(ERewardType.Coins);
        Kind<SpecificPantheonUnitReward, SpecificPantheonUnitRewardData>(ERewardType.SpecificPantheonUnit);
        Kind<SpecificHeroReward, SpecificHeroRewardData>(ERewardType.SpecificHero);
        // This kind and the next share the number RandomHero, and only their data classes tell
        // them apart. A search by number alone, as in GetRewardDataType or GetRewardByType,
        // returns whichever of the two comes first in the provider list, so their order matters.
        Kind<RandomHeroCompoundReward, RandomHeroRewardData>(ERewardType.RandomHero);
        Kind<RandomHeroInListCompoundReward, RandomHeroInListRewardData>(ERewardType.RandomHero);
        Kind<SpecificHeroCardsReward, SpecificHeroCardsRewardData>(ERewardType.SpecificHeroCards);
        Kind<RandomHeroCardsReward, RandomHeroCardsRewardData>(ERewardType.RandomHeroCards);
        Kind<SpecificHeroUnlockCardsReward, SpecificHeroUnlockCardsRewardData>(ERewardType.SpecificHeroUnlockCards);
        Kind<RandomHeroUnlockCardsReward, RandomHeroUnlockCardsRewardData>(ERewardType.HeroUnlockCards);
        Kind<SpecificPerkTypeRandomPerkReward, SpecificPerkTypeRandomPerkRewardData>(ERewardType.SpecificPerkTypeRandomPerk);
        Kind<HeroTokensReward, HeroTokensRewardData>(ERewardType.HeroTokens);
        Kind<SeasonPassExperienceReward, SeasonPassExperienceRewardData>(ERewardType.SeasonPassExperience);
        Kind<SeasonPassPremiumReward, SeasonPassPremiumRewardData>(ERewardType.SeasonPassPremium);
        Kind<HeroPerkReward, HeroPerkRewardData>(ERewardType.HeroPerk);
        Kind<HeroTreePerkReward, HeroTreePerkRewardData>(ERewardType.HeroTreePerk);
        Kind<DiamondPassReward, DiamondPassRewardData>(ERewardType.DiamondPass);
        Kind<NoAdsReward, NoAdsRewardData>(ERewardType.NoAds);
        Kind<SpeedBoostReward, SpeedBoostRewardData>(ERewardType.SpeedBoost);
        Kind<FrameReward, FrameRewardData>(ERewardType.SpecificFrame);
        Kind<AvatarReward, AvatarRewardData>(ERewardType.Avatar);
        Kind<GuildTokensReward, GuildTokensRewardData>(ERewardType.GuildToken);
        Kind<BlueStarsReward, BlueStarsRewardData>(ERewardType.BlueStar);
        Kind<PurpleStarsReward, PurpleStarsRewardData>(ERewardType.PurpleStar);
        Kind<YellowStarsReward, YellowStarsRewardData>(ERewardType.YellowStar);
        Kind<CharmKeysReward, CharmKeysRewardData>(ERewardType.CharmKey);
        Kind<SGearTokensReward, SGearTokensRewardData>(ERewardType.SGearTokens);
        Kind<SpecificPetCopyReward, SpecificPetCopyRewardData>(ERewardType.SpecificPetCopy);
        Kind<PetEggsReward, PetEggsRewardData>(ERewardType.PetEggs);
        Kind<PetFoodReward, PetFoodRewardData>(ERewardType.PetFood);
        Kind<SpiritStonesReward, SpiritStonesRewardData>(ERewardType.SpiritStones);
        Kind<EverStonesReward, EverStonesRewardData>(ERewardType.EverStones);
        // Here it is the other way round: three kinds share ChestKeysRewardData, and the number
        // decides between them. The data therefore has to carry its own number; with EpicChestKeys
        // in it, the search passes over the rare kind and stops at EpicChestKeysReward.
        Kind<RareChestKeysReward, ChestKeysRewardData>(ERewardType.RareChestKeys);
        Kind<EpicChestKeysReward, ChestKeysRewardData>(ERewardType.EpicChestKeys);
        Kind<SChestKeysReward, ChestKeysRewardData>(ERewardType.SChestKeys);
        Kind<RandomChestKeysReward, RandomChestKeysRewardData>(ERewardType.RandomChestKeys);
        Kind<SpecificGearReward, SpecificGearRewardData>(ERewardType.SpecificGear);
        Kind<SpecificGearSetReward, SpecificGearSetRewardData>(ERewardType.SpecificGearSet);
        Kind<RandomGearReward, RandomGearRewardData>(ERewardType.RandomGear);
        Kind<RandomGearSpecificSlotReward, RandomGearSpecificSlotRewardData>(ERewardType.RandomGearSpecificSlot);
        Kind<SpecificSGradeGearReward, SpecificSGradeGearRewardData>(ERewardType.SpecificSGradeGear);
        Kind<RandomSGradeGearReward, RandomSGradeGearRewardData>(ERewardType.RandomSGradeGear);
        Kind<EnhancedSGradeGearReward, EnhancedSGradeGearRewardData>(ERewardType.EnhancedSGear);
        Kind<SpecificDesignsReward, SpecificDesignsRewardData>(ERewardType.SpecificDesigns);
        // RandomDesignsRewardData also serves two kinds, so its number chooses between the
        // compound reward and the specific one.
        Kind<RandomDesignsCompoundReward, RandomDesignsRewardData>(ERewardType.RandomDesigns);
        Kind<RandomSpecificDesignsReward, RandomDesignsRewardData>(ERewardType.RandomSpecificDesigns);
        Kind<JokersReward, JokersRewardData>(ERewardType.SpecificJokerType);
        Kind<SpecificMiningToolReward, SpecificMiningToolRewardData>(ERewardType.MiningTool);
        Kind<PackCardReward, PackCardRewardData>(ERewardType.RewardPackCards);
        Kind<SpecificCardUpgradeReward, SpecificCardUpgradeRewardData>(ERewardType.SpecificCardUpgradeShard);
        Kind<SpecificRarityRandomCardUpgradeReward, SpecificRarityRandomCardUpgradeRewardData>(
            ERewardType.SpecificRarityRandomCardUpgradeShard);
        Kind<CardUpgradePackReward, CardUpgradePackRewardData>(ERewardType.CardUpgradePack);
    }

    /// <summary>
    /// Binds one more provider to the same interface, and hands it the number as an argument, since
    /// the type parameters can't express it. The constraints let the compiler refuse a reward
    /// paired with data that it doesn't take. Nothing checks the number, though: a new kind must
    /// differ from the others in its number or its data class, or the search finds only the first.
    /// </summary>
    void Kind<TReward, TData>(ERewardType type) where TReward : Reward<TData> where TData : RewardData =>
        Container.Bind<IRewardProvider>().To<RewardProvider<TReward, TData>>().WithArguments(type);
}
