/*
 * Plain carriers of values, without logic, that GameFinishedReport gathers into one report. The
 * card record is the shared element: purchases and take-all choices each pair a wave index with a
 * list of it.
 */
using Brimvale.Common.Gear;

namespace Brimvale.Common.Analytics;

// What a finished wave reports about the player; the sender fills them.

public sealed record AnalyticsCardsData(string ID, int UpgradeLevel);

/// <summary>
/// Record equality compares the list by reference, so two purchases with equal cards in separate
/// lists are not equal.
/// </summary>
public sealed record AnalyticsSkillCardPurchaseData(int WaveIndex, List<AnalyticsCardsData> CardsData);

public sealed record AnalyticsTakeAllData(string Type, int WaveIndex, List<AnalyticsCardsData> CardsData);

public sealed class AnalyticsCustomizationData
{
    public string EquippedSkin = "";
    public string EquippedAvatar = "";
    public string EquippedFrame = "";
}

public sealed class AnalyticsGearData
{
    public string Name = "";
    public GearSlotType Slot;
    public int Level;
    public string Rarity = "";
    public string GearCategory = "";
}

public sealed class AnalyticsHeroesData
{
    public string EquippedHeroName = "";
    public int EquippedHeroLevel;
    public int UnlockedHeroesCount;
    /// <summary>
    /// Text, like AverageLevelHero and HeroPower below, so whoever fills it settles the number
    /// format, and an unset value is empty where the numeric fields would show 0.
    /// </summary>
    public string BlueStarsCount = "";
    public int MaxLevelHero;
    public string AverageLevelHero = "";
    public string HeroPower = "";
    public int MaxedHeroCards;
    public int MaxedSharedCards;
    public float ChapterRatio;
    public float PowerIncreasePercent;
}

public sealed class AnalyticsReviveData
{
    public int RvRevives;
    public int DiamondsRevives;
}

public sealed class AnalyticsSoundData
{
    public float MusicVolume;
    public float SfxVolume;
}

/// <summary>The shares of the damage dealt.</summary>
public sealed class BattleStatisticData
{
    public float NormalDamagePercent;
    public float SkillDamagePercent;
    public float PetDamagePercent;
}
