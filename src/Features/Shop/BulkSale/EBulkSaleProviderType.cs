namespace Brimvale.Features.BulkSale;

/// <summary>Saves hold the numbers: add only at the end. <see cref="BulkSaleGoods"/> says which of them can be sold.</summary>
public enum EBulkSaleProviderType
{
    Designs, Gear, Coins, EpicKey, RareKey, RandomHeroCards, SpecificHeroCards, RandomUnlockHeroCards, RandomHeroUnlock, HeroPerk,
    HeroTokens, Unused1, Unused2, CardUpgradeShards, CardUpgradePacks, SpiritStones, PetEggs, PetFood, Diamonds, BlueJoker, GoldJoker,
    UniqueJoker, CommonGear, UncommonGear, RareGear,
}
