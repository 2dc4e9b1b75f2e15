/*
 * Gives developers shortcuts on the pets' screen: filling and draining the four wallets, raising
 * pets and builds to the maximum, and mass summons. The summons share one method, which stacks the
 * rewards, reports them if asked and opens the reward panel. The cheats service is optional;
 * without it only the calls to it are skipped.
 */
using Brimvale.Common.Cheats;
using Brimvale.Common.PanelService;
using Brimvale.Common.Pets;
using Brimvale.Common.Rewards;

namespace Brimvale.UI.Pets;

/// <summary>The developers' buttons in the tree house.</summary>
public sealed class PetsScreenCheats : Component
{
    /// <summary>
    /// About 7 percent, rolled anew on each press of the daily button.
    /// </summary>
    const float EverStoneChance = 1f / 14;

    UIPetsPanel _screen;

    IPetEggsService _eggs;
    IPetFoodService _food;
    ISpiritStonesService _spiritStones;
    IEverStonesService _everStones;
    IPetsSummonService _summons;
    IRewardsService _rewards;
    IPetsService _pets;
    IPanelService _panels;
    IRandom _random;
    ICheatsService? _cheats;

    void Construct(IPetEggsService eggs, IPetFoodService food, ISpiritStonesService spiritStones, IEverStonesService everStones) =>
        (_eggs, _food, _spiritStones, _everStones) = (eggs, food, spiritStones, everStones);

    void Construct(IPetsSummonService summons, IRewardsService rewards, IPetsService pets, IPanelService panels, IRandom random,
        ICheatsService? cheats = null) =>
        (_summons, _rewards, _pets, _panels, _random, _cheats) = (summons, rewards, pets, panels, random, cheats);

    internal static void Empty(IPetCurrencyService wallet)
    {
        // An empty wallet is left alone, so no subtraction of zero is asked for.
        if (wallet.Amount > 0) wallet.SubtractAmount(wallet.Amount);
    }

    void CHEAT_BUTTON_MaxPetStateClicked()
    {
        _cheats?.LevelUpToMaxAllPets();
        _cheats?.LevelUpToMaxAllPetBuilds();
        // Comes after both level-ups, so that the displays count to the new power.
        _screen.UpdateAndAnimatePetsPowerDisplays();
    }

    void CHEAT_BUTTON_AddPetEggsClicked() => _eggs.AddAmount(100);

    void CHEAT_BUTTON_AddMillionPetEggsClicked() => _eggs.AddAmount(1_000_000);

    void CHEAT_BUTTON_RemoveAllPetEggsClicked() => Empty(_eggs);

    void CHEAT_BUTTON_RemoveAllPetResources() => Array.ForEach<IPetCurrencyService>([_eggs, _food, _spiritStones, _everStones], Empty);

    void CHEAT_BUTTON_SummonThousandPetsClicked() => Summon(EPetsSummonType.Cheat1000Copies);

    void CHEAT_BUTTON_SummonTenThousandPetsClicked() => Summon(EPetsSummonType.Cheat10000Copies);

    void CHEAT_BUTTON_SummonTenThousandPetsAndLogByRarityClicked()
    {
        // Starts the logged summon from a reset level, so that the counts of several runs can be
        // compared. Without a cheats service it goes ahead at the present level.
        _cheats?.ResetPetsSummonLevel();
        Summon(EPetsSummonType.Cheat10000Copies, LogByRarity);
    }

    void CHEAT_BUTTON_GetDailyPetsResourcesClicked()
    {
        _eggs.AddAmount(50);
        _food.AddAmount(500);
        _spiritStones.AddAmount(350);
        if (_random.Value() < EverStoneChance) _everStones.AddAmount(1);
    }

    void Summon(EPetsSummonType type, Action<List<IRewardInfo>>? report = null) => _summons.TrySummonPets(type, result =>
    {
        if (!result.HasSucceeded) return;
        // The same list goes through stacking, the report and the panel in turn, so a change made
        // to it at one stage shows in the next.
        _rewards.StackRewardInfos(result.Rewards);
        report?.Invoke(result.Rewards);
        _panels.Open<IRewardPanel>(new UIRewardPanelData(result.Rewards));
    });

    void LogByRarity(List<IRewardInfo> rewards)
    {
        // Leaves out rewards that aren't pet copies and adds the rest up by rarity: entries of 3
        // and 4 copies in one rarity log as 7. The cast to long gives the total room, since Sum
        // throws on overflow.
        var byRarity = rewards.OfType<ISpecificPetCopyRewardInfo>()
            .GroupBy(copies => _pets.GetPetServiceItem(copies.GetPetId())!.Rarity.GetDefinitionId(), copies => (long)copies.GetAmount());
        foreach (var rarity in byRarity) Log.Warning($"Rarity: {rarity.Key}, Amount: {rarity.Sum()}");
    }
}
