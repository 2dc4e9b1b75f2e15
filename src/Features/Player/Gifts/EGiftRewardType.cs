namespace Brimvale.Features.Gifts;

/// <summary>The number with which an item of a gift begins. Operators type these and servers keep them: add only at the end.</summary>
public enum EGiftRewardType
{
    None = -1,
    Coins,
    Diamonds,
    HeroTokens,
    SpecificHero,
    SpecificDesign,
    SpecificGearSet,
    NoAds,
    VoidStars,
    SeasonPassPremium,
    DiamondPass,
    SpecificFrame,
    GuildToken,
    PetEggs,
    PetFood,
    SpiritStones,
    EverStones,
    SpecificPetCopy,
    MiningTool,
    RareJoker,
    EpicJoker,
    HeroJoker,
    SStones,
}
