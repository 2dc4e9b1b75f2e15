/*
 * Turns the items of a gift, each a text with an amount, into rewards. CreateRewards splits the
 * text into a type number and an optional name, and GenerateReward chooses the factory call for
 * the type, using a helper where a definition or an enum value must be found first. What can't be
 * resolved becomes null and is left out, so one bad item doesn't cost the player the others.
 */
using System.Globalization;
using Brimvale.Common.Customization;
using Brimvale.Common.Gear;
using Brimvale.Common.Heroes;
using Brimvale.Common.Jokers;
using Brimvale.Common.Mail;
using Brimvale.Common.Mining;
using Brimvale.Common.Pets;
using Brimvale.Common.Rewards;
using static Brimvale.Features.Gifts.EGiftRewardType;

namespace Brimvale.Features.Gifts;

/// <summary>An item is "1" for diamonds or "16_Pip" for a pet. What this game doesn't know is left out.</summary>
public sealed class GiftRewards(Lazy<IRewardsService> rewards, Lazy<IHeroesService> heroes, Lazy<IGearService> gear,
    Lazy<IPetsService> pets, Lazy<ICustomizationService> cosmetics, ILog log) : IGiftRewards
{
    IRewardsService Rewards => rewards.Value;

    public List<IReward> CreateRewards(IGiftContent gift)
    {
        List<IReward> made = [];
        foreach (var (item, amount) in gift.Items)
        {
            // Only the first underscore splits, so a name may contain more of them: "3_a_b" gives
            // "3" and "a_b". An item without one, such as "1", gets an empty name.
            var pieces = item.Split('_', 2);
            if (!TryParseEnum(pieces[0], out EGiftRewardType type)) log.Warning($"[MailService] Unknown gift identifier : {item}");
            else if (GenerateReward(type, amount, pieces.ElementAtOrDefault(1) ?? "") is { } reward) made.Add(reward);
        }
        return made;
    }

    /// <summary>
    /// Takes only the numbers of defined members: "1" passes, "Diamonds" is no number, and "99" is
    /// not defined. After a failed parse the value is still that of number 0, so the result must be
    /// checked before it is used.
    /// </summary>
    static bool TryParseEnum<T>(string text, out T value) where T : struct, Enum
    {
        var isNumber = int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number);
        value = (T)Enum.ToObject(typeof(T), number);
        return isNumber && Enum.IsDefined(value);
    }

    /// <summary>
    /// The names are compared first because Enum.TryParse alone would also accept undefined numbers
    /// and lists with commas.
    /// </summary>
    static bool TryParseEnumFlexible<T>(string text, out T value) where T : struct, Enum => TryParseEnum(text, out value)
        || (Enum.GetNames<T>().Contains(text, StringComparer.OrdinalIgnoreCase) && Enum.TryParse(text, ignoreCase: true, out value));

    /// <summary>
    /// An amount below 1 gives nothing and logs nothing. NoAds, SeasonPassPremium, DiamondPass and
    /// SpecificFrame ignore the amount otherwise, so 5 of them still make one reward.
    /// </summary>
    IReward? GenerateReward(EGiftRewardType type, int amount, string name) => amount < 1 ? null : type switch
    {
        Coins => Rewards.CreateCoinsReward(amount),
        Diamonds => Rewards.CreateDiamondsReward(amount),
        HeroTokens => Rewards.CreateHeroTokensReward(amount),
        SpecificHero => CreateSpecificHeroReward(name, amount),
        SpecificDesign => CreateSpecificDesignReward(name, amount),
        SpecificGearSet => CreateSpecificGearSetReward(name, amount),
        NoAds => Rewards.CreateNoAdsReward(),
        VoidStars => Rewards.CreatePurpleStarsReward(amount),
        SeasonPassPremium => Rewards.CreateSeasonPassPremiumReward(),
        DiamondPass => Rewards.CreateDiamondPassReward(),
        SpecificFrame => CreateSpecificFrameReward(name),
        GuildToken => Rewards.CreateGuildTokensReward(amount),
        PetEggs => Rewards.CreatePetEggsReward(amount),
        PetFood => Rewards.CreatePetFoodReward(amount),
        SpiritStones => Rewards.CreateSpiritStonesReward(amount),
        EverStones => Rewards.CreateEverStonesReward(amount),
        SpecificPetCopy => CreateSpecificPetCopyReward(name, amount),
        MiningTool => CreateSpecificMiningToolReward(name, amount),
        RareJoker => Rewards.CreateJokersReward(JokerType.Rare, amount),
        EpicJoker => Rewards.CreateJokersReward(JokerType.Epic, amount),
        HeroJoker => Rewards.CreateJokersReward(JokerType.Hero, amount),
        SStones => Rewards.CreateSGearTokensReward(amount),
        _ => null,
    };

    /// <summary>
    /// The amount is the hero's level here, not a count. With a maximum level of 50, an amount of
    /// 80 gives level 50.
    /// </summary>
    IReward? CreateSpecificHeroReward(string id, int level) => heroes.Value.GetHeroDefinition(id) is { } hero
        ? Rewards.CreateSpecificHeroReward(hero, Math.Min(level, heroes.Value.GetMaxHeroLevel()))
        : SkipUnknown(SpecificHero, "hero", id);

    /// <summary>
    /// The slot may be given by its number or by its name, in upper or lower case.
    /// </summary>
    IReward? CreateSpecificDesignReward(string id, int amount) => TryParseEnumFlexible(id, out GearSlotType slot)
        ? Rewards.CreateSpecificDesignsReward(amount, slot)
        : LogAndReturnNull(SpecificDesign, $"Invalid gear slot id: {id}");

    IReward? CreateSpecificGearSetReward(string name, int amount)
    {
        // Takes the first part that is not empty: "A:2" and "|A" both give "A". A name made only
        // of separators is reported as invalid, while an empty one goes on to the lookup and, if
        // no set matches, is reported as missing.
        var id = name.Split([':', '|'], StringSplitOptions.RemoveEmptyEntries).FirstOrDefault() ?? "";
        if (id == "" && name != "") return LogAndReturnNull(SpecificGearSet, $"Invalid set id: {name}");
        if (gear.Value.AllSetDefinitions.FirstOrDefault(set => set.GetDefinitionId() == id) is not { } found)
            return SkipUnknown(SpecificGearSet, "set", id);
        // The set is granted in the rarity numbered 0, found by that number and not by its place
        // in the list. Whatever followed the separator has no influence on it.
        return gear.Value.AllRarityDefinitions.FirstOrDefault(rarity => rarity.Rarity == 0) is { } common
            ? Rewards.CreateSpecificGearSetReward(found, common, amount)
            : LogAndReturnNull(SpecificGearSet, "Common rarity definition not found.");
    }

    // An unknown id is answered with the default frame.
    IReward? CreateSpecificFrameReward(string id) =>
        cosmetics.Value.GetFrameDefinitionById(id) is var frame && frame.GetDefinitionId() == id
        ? Rewards.CreateSpecificFrameReward(frame)
        : SkipUnknown(SpecificFrame, "frame", id);

    IReward? CreateSpecificPetCopyReward(string id, int amount) => pets.Value.GetPetServiceItem(id) is { } pet
        ? Rewards.CreateSpecificPetCopyReward(pet.PetDefinition, amount)
        : SkipUnknown(SpecificPetCopy, "pet", id);

    IReward? CreateSpecificMiningToolReward(string id, int amount) => TryParseEnumFlexible(id, out MiningToolType tool)
        ? Rewards.CreateSpecificMiningToolReward(amount, tool)
        : LogAndReturnNull(MiningTool, $"Invalid mining tool id: {id}");

    /// <summary>
    /// Tells an operator whether the id was left out or is not known to this game.
    /// </summary>
    IReward? SkipUnknown(EGiftRewardType type, string what, string id) =>
        LogAndReturnNull(type, id == "" ? $"Missing {what} id." : $"Unknown {what} id: {id}");

    /// <summary>
    /// Returns the null that CreateRewards leaves out, so that each helper can warn and give up in
    /// one expression.
    /// </summary>
    IReward? LogAndReturnNull(EGiftRewardType type, string reason)
    {
        log.Warning($"[MailService] Gift reward skipped ({type}): {reason}");
        return null;
    }
}
