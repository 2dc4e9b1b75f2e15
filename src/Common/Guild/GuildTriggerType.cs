/*
 * Links quests and achievements to their texts, which are looked up by these values. The numbers
 * follow the order, so a value put in the middle shifts all after it.
 */
namespace Brimvale.Common.Guild;

/// <summary>What a guild quest or achievement counts.</summary>
public enum GuildTriggerType
{
    OpenPack,
    KillEnemy,
    UnlockChapter,
    KillRaidBossWaves,
    WinRankedBattle,
    UnlockHero,
    MakeCardUpgrade,
    BuyCharm,
    DiscoverPet,
    SpendSStone,
    MakePurchase,
    UseEverStone,
    SpendDiamonds,
    UnlockCharmSlot,
    MakeHeroUpgrade,
    MakePetUpgrade,
    MakeCrit,
    CollectBalls,
    CollectBattlePassReward,
    DiscoverAlly,
}
