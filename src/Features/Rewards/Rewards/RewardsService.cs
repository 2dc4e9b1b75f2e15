/*
 * Creates rewards, grants them and shows what they gave. The factory methods wrap their arguments
 * in a data record, and Create turns it into a reward through RewardsSerializationService.
 * OpenRewards claims the rewards with GrantRewards and passes the result to ShowRewards, which
 * opens card packs one after another and then one panel for the rest. Granting comes first and
 * doesn't depend on a panel: when there is no scene to show them in, the contents go to the
 * pending rewards instead.
 */
using System.Numerics;
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Customization;
using Brimvale.Common.Heroes;
using Brimvale.Common.Jokers;
using Brimvale.Common.Mining;
using Brimvale.Common.PanelService;
using Brimvale.Common.Pantheon;
using Brimvale.Common.Pets;
using Brimvale.Common.Players;
using Brimvale.Common.RewardPacks;
using Brimvale.Common.SkillCards;
using Brimvale.Features.Rewards.Providers;
using Brimvale.UI.Panels;

namespace Brimvale.Features.Rewards;

public sealed partial class RewardsService(RewardsSerializationService kinds, ScenePanels panels, IPendingRewardsService pending,
    HomeWatch home, ILog log, Lazy<IHeroesService> heroes, IRandom random) : IRewardsService
{
    /// <summary>
    /// Shortens the list in place and merges into the data that the rewards return, with no copies
    /// taken first. Coins 10, pet eggs 2, coins 5 becomes coins 15, pet eggs 2, if the first coins
    /// accept the later ones.
    /// </summary>
    public void StackRewards(List<IReward> rewards) => RewardStacking.Stack(rewards, reward => reward.GetRewardData());

    /// <summary>
    /// Unlike StackRewards, this first replaces the RewardData entries in the list with copies, so
    /// the sums don't change the records that the caller's rewards still hold.
    /// </summary>
    public void StackRewardInfos(List<IRewardInfo> rewardInfos) => RewardStacking.Stack(rewardInfos);

    public IReward CreateCoinsReward(BigInteger amount) => Create(new CoinsRewardData(amount));
    public IReward CreateDiamondsReward(long amount) => Create(new DiamondsRewardData(amount));
    public IReward CreateBlueStarsReward(long amount) => Create(new BlueStarsRewardData(amount));
    public IReward CreatePurpleStarsReward(int amount) => Create(new PurpleStarsRewardData(amount));
    public IReward CreateYellowStarsReward(int amount) => Create(new YellowStarsRewardData(amount));
    public IReward CreateGuildTokensReward(int amount) => Create(new GuildTokensRewardData(amount));
    public IReward CreateCharmKeysReward(long amount) => Create(new CharmKeysRewardData(amount));
    public IReward CreateSGearTokensReward(long amount) => Create(new SGearTokensRewardData(amount));
    public IReward CreateSpecificMiningToolReward(int amount, MiningToolType toolType) =>
        Create(new SpecificMiningToolRewardData(amount, toolType));

    /// <summary>
    /// The record takes the amount first and the joker type second, the reverse of this method.
    /// </summary>
    public IReward CreateJokersReward(JokerType jokerType, int amount) => Create(new JokersRewardData(amount, jokerType));
    public IReward CreateEverStonesReward(long amount) => Create(new EverStonesRewardData(amount));
    public IReward CreateSpiritStonesReward(long amount) => Create(new SpiritStonesRewardData(amount));
    public IReward CreatePetEggsReward(long amount) => Create(new PetEggsRewardData(amount));
    public IReward CreatePetFoodReward(long amount) => Create(new PetFoodRewardData(amount));
    public IReward CreateRandomHeroCardsReward(int amount) => Create(new RandomHeroCardsRewardData(amount));
    /// <summary>
    /// Leaves the choice of hero open; CreateRandomSpecificHeroReward makes it at once.
    /// </summary>
    public IReward CreateRandomHeroReward(int level) => Create(new RandomHeroRewardData(level));
    public IReward CreateSeasonPassExperienceReward(int amount) => Create(new SeasonPassExperienceRewardData(amount));
    public IReward CreateSeasonPassPremiumReward() => Create(new SeasonPassPremiumRewardData());
    public IReward CreateDiamondPassReward() => Create(new DiamondPassRewardData());
    public IReward CreateNoAdsReward() => Create(new NoAdsRewardData());
    /// <summary>
    /// Only the definition's id goes into the record, as for avatars, pantheon units, pets and
    /// perks, so the definition must not be null here.
    /// </summary>
    public IReward CreateSpecificFrameReward(IPlayerFrameDefinition frame) => Create(new FrameRewardData(frame.GetDefinitionId()));
    public IReward CreateSpecificAvatarReward(IPlayerAvatarIconDefinition icon) => Create(new AvatarRewardData(icon.GetDefinitionId()));
    public IReward CreateSpeedBoostReward() => Create(new SpeedBoostRewardData());
    public IReward CreateSpecificPantheonUnitReward(IPantheonUnitDefinition unit) =>
        Create(new SpecificPantheonUnitRewardData(unit.GetDefinitionId()));

    public IReward CreateHeroTokensReward(int amount) => Create(new HeroTokensRewardData(amount));
    public IReward CreateSpecificHeroReward(string heroId, int level) => Create(new SpecificHeroRewardData(heroId, level));

    public IReward CreateSpecificHeroCardsReward(string heroId, int amount) => Create(new SpecificHeroCardsRewardData(heroId, amount));
    public IReward CreateRandomHeroUnlockCardsReward(int amount) => Create(new RandomHeroUnlockCardsRewardData(amount));

    /// <summary>
    /// The arguments change places on the way into the record, which takes the hero id first, as
    /// CreateSpecificHeroCardsReward does.
    /// </summary>
    public IReward CreateSpecificHeroUnlockCardsReward(int amount, string heroId) =>
        Create(new SpecificHeroUnlockCardsRewardData(heroId, amount));

    public IReward CreateSpecificPetCopyReward(IPetDefinition pet, int amount) =>
        Create(new SpecificPetCopyRewardData(pet.GetDefinitionId(), amount));

    /// <summary>
    /// Shares the number RandomHero with CreateRandomHeroReward; the class of the record leads
    /// Create to the kind that draws from a list.
    /// </summary>
    public IReward CreateRandomHeroInListReward(IReadOnlyList<IHeroDefinition> list, int level) =>
        Create(new RandomHeroInListRewardData(list, level));

    public IReward CreateSpecificPerkTypeRandomPerkReward(EHeroPerkType perkType) =>
        Create(new SpecificPerkTypeRandomPerkRewardData(perkType));

    /// <summary>
    /// The hero is drawn now, so the result is an ordinary specific hero reward and can be shown by
    /// name before it is claimed. CanBeGiven is checked only at this moment. The result is null
    /// when no hero passes, which callers must handle.
    /// </summary>
    public IReward? CreateRandomSpecificHeroReward(int level) =>
        PickHero(hero => hero.CanBeGiven()) is { } heroId ? CreateSpecificHeroReward(heroId, level) : null;

    /// <summary>
    /// Only unlocked heroes with room for the whole amount take part: for 50 cards, a hero whose
    /// GetMaxHeroCardsHeroCanHave is 40 is passed over, and one with exactly 50 is let in. The
    /// result is null when nobody is left.
    /// </summary>
    public IReward? CreateRandomSpecificHeroCardsReward(int amount) =>
        PickHero(hero => hero.IsUnlocked() && hero.GetMaxHeroCardsHeroCanHave() >= amount) is { } heroId
            ? CreateSpecificHeroCardsReward(heroId, amount)
            : null;

    public IReward CreateHeroPerkReward(IHeroDefinition hero, IHeroPerkDefinition perk) =>
        Create(new HeroPerkRewardData(hero.GetDefinitionId(), perk.GetDefinitionId()));

    public IReward CreateHeroTreePerkReward(IHeroDefinition hero, IHeroTreePerkDefinition perk) =>
        Create(new HeroTreePerkRewardData(hero.GetDefinitionId(), perk.GetDefinitionId()));

    public IReward CreateSpecificCardUpgradeReward(string skillCardId, int amount) =>
        Create(new SpecificCardUpgradeRewardData(skillCardId, amount));

    public IReward CreateRandomCardUpgradeRewards(int amount) => Create(new SpecificRarityRandomCardUpgradeRewardData(amount, "", ""));

    public IReward CreateSpecificRarityRandomCardUpgradeReward(ISkillRarityData rarity, string heroDefinitionId, int amount) =>
        Create(new SpecificRarityRandomCardUpgradeRewardData(amount, rarity.GetDefinitionId(), heroDefinitionId));

    public IReward CreateCardUpgradePackReward(string packDefinitionId) => Create(new CardUpgradePackRewardData(packDefinitionId));

    /// <summary>
    /// A null or empty originalPackId means that the pack was not exchanged for another, so the
    /// final id is stored in both places.
    /// </summary>
    public IReward CreateRewardPackCardReward(string finalPackId, string? originalPackId, List<string> upgradeHistoryIds, int price,
        List<CardRewardInfo> infos, CardDuplicateBoostData? boost, BonusItemData? bonus, PackContentSnapshot? maxUpgradeContent) =>
        Create(new PackCardRewardData
        {
            Id = finalPackId,
            OriginalPackId = string.IsNullOrEmpty(originalPackId) ? finalPackId : originalPackId,
            CardPackUpgradeHistoryIds = upgradeHistoryIds,
            Price = price,
            Infos = infos,
            CardDuplicateBoostData = boost,
            BonusItemData = bonus,
            MaxUpgradeContent = maxUpgradeContent,
        });

    /// <summary>
    /// Needs a kind that matches both the number and the class of the info, and gives NotSet when
    /// there is none; it doesn't fall back to the number alone as CreateReward does.
    /// </summary>
    public ERewardType GetRewardEType(IRewardInfo rewardInfo) => kinds.GetRewardEType(rewardInfo);

    /// <summary>
    /// A null reward is allowed: GrantRewards drops it, nothing is shown, and onClosed is still
    /// called.
    /// </summary>
    public void OpenReward(IReward? reward, EAnalyticsPlacementType placementType, Action? onClosed = null) =>
        OpenRewards([reward], placementType, onClosed);

    public void OpenRewards(IEnumerable<IReward?>? rewards, EAnalyticsPlacementType placementType, Action? onAllClosed = null) =>
        ShowRewards(GrantRewards(rewards, placementType), onAllClosed);

    /// <summary>
    /// Claims the rewards in order and collects what they gave. A null sequence counts as empty,
    /// and null entries are left out by OfType. Claim runs before Add, so a reward whose claim
    /// throws adds nothing to the result.
    /// </summary>
    public GrantedRewards GrantRewards(IEnumerable<IReward?>? rewards, EAnalyticsPlacementType placementType)
    {
        GrantedRewards all = new();
        foreach (var reward in (rewards ?? []).OfType<IReward>())
        {
            // Whoever gives them has noted them as taken, so one that fails must not hold back the others.
            log.Guard(() => all.Add(reward, reward.Claim(placementType, EAnalyticsRewardSourceType.gameplay)));
        }

        // Only the other rewards are merged; packs stay apart because they are opened one by one.
        // It works on copies, so the claimed rewards keep their own amounts.
        StackRewardInfos(all.Others);
        return all;
    }

    /// <summary>
    /// Shows rewards that have already been granted, and claims nothing itself. A pack needs at
    /// least one entry in its History, since the last one names the pack to open. The asker is the
    /// panel service to prefer, if it is still there.
    /// </summary>
    public void ShowRewards(GrantedRewards granted, Action? onAllClosed = null, IPanelService? asker = null)
    {
        // A queue of its own, so that taking packs out of it leaves the granted rewards as they
        // were.
        Queue<(List<string> History, List<IRewardInfo> Content)> packs = new(granted.Packs);
        var others = granted.Others;
        ShowNext();

        // Runs once per step, and is handed to the pack panel as its callback to bring up the next
        // step. Two packs and some other rewards give pack, pack, reward panel; onAllClosed then
        // comes from the last panel. With nothing to show it is called at once.
        void ShowNext()
        {
            // The scene is looked for anew at each step, because the player may have left while a
            // pack was open. The asker is dropped if it has gone or the player is on the way home;
            // the current panels take its place unless the player is away.
            var own = home.IsOnTheWay || asker is { HasGone: true } ? null : asker;
            // Packs that were already opened have left the queue, so only what hasn't been shown
            // is handed over.
            if ((own ?? (home.IsAway ? null : panels.Current)) is not { } scene)
            {
                // The answer of a server may come when the player has gone on to a battle, or is between two scenes.
                pending.AddPendingRewards([.. packs.SelectMany(pack => pack.Content), .. others]);
                // Called although no panel was opened, so that a caller waiting for the end can go
                // on.
                onAllClosed?.Invoke();
            }
            else if (packs.TryDequeue(out var pack))
                scene.Open<ICardPackOpenPanel>(new CardPackOpenPanelData(pack.History[^1], pack.History, pack.Content, ShowNext));
            else if (others.Count > 0) scene.Open<IRewardPanel>(new UIRewardPanelData(others, onAllClosed));
            else onAllClosed?.Invoke();
        }
    }

    /// <summary>
    /// Makes a reward without data, so only the number can choose the kind, and of two kinds with
    /// the same number the first is taken. Null means either that no kind has the number, or that
    /// creating it failed; only a failure is logged.
    /// </summary>
    public IReward? GetRewardByType(ERewardType rewardType)
    {
        try
        {
            return kinds.CreateReward(null, rewardType);
        }
        catch (Exception failure)
        {
            log.Warning(failure.ToString());
            return null;
        }
    }

    /// <summary>
    /// Returns the definition id of a random hero that fits, or null if none does. The heroes
    /// service is resolved at the first pick, not when this service is built.
    /// </summary>
    string? PickHero(Func<IHeroServiceItem, bool> fits) =>
        random.PickOrNone(heroes.Value.GetHeroServiceItems().Where(fits))?.GetDefinitionId();

    /// <summary>
    /// All the factory methods end here. The search goes by number and class together, then by
    /// number alone, and a kind that is missing from RewardsInstaller throws at creation rather
    /// than giving callers a null.
    /// </summary>
    IReward Create(RewardData data) =>
        kinds.CreateReward(data, data.RewardType) ?? throw new InvalidOperationException($"{data.RewardType} rewards are not installed.");
}
