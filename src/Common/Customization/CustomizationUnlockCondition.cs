namespace Brimvale.Common.Customization;

/// <summary>How a cosmetic is won. Those from <see cref="CollectEmAllRank"/> on come only as rewards.</summary>
public enum CustomizationUnlockCondition
{
    UnlockedInitially,
    Diamonds,
    IAP,
    ChapterCompletion,
    HeroUnlock,
    HeroesUnlockedCount,
    HeroesWithMaxLevelCount,
    HeroesWithAllPerksCount,
    TolvatRaceRank,
    ChapterRaceRank,
    SGradeGearSet,
    SGradeGearAll,
    GearSetRarity,
    BattleRushCompletion = 15,
    CollectEmAllRank,
    GuildBossRaidRank,
    VeteranUser,
    InfiniteWavesRank,
    PantheonLeague,
}
