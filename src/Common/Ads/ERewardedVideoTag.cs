namespace Brimvale.Common.Ads;

/// <summary>What a video is watched for. The numbers are stored and reported, so they never change.</summary>
public enum ERewardedVideoTag
{
    FreeDiamonds = 0,
    FreeCoins = 1,
    RareCrate = 2,
    EpicCrate = 3,
    SkillCardReroll = 4,
    SkillCardPurchase = 5,
    DoubleWinReward = 6,
    DoubleLoseReward = 7,
    Revive = 8,
    PickAllSkillsMainChapter = 12,
    SeasonPassQuestReroll = 13,
    TolvatRaceDoubleBalls = 14,
    DungeonsTicket = 15,
    MiningTools = 23,
    PetsSummon = 24,
    PickAllSkillsPantheon = 25,
}
