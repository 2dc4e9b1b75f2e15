using Brimvale.Common.Costs;
using Brimvale.Common.Definitions;
using Brimvale.Common.Gear;
using Brimvale.Common.Heroes;
using Brimvale.Common.Localization;
using Brimvale.Common.Pantheon;

namespace Brimvale.Common.Customization;

/// <summary>A cosmetic and the way to win it. Of the other values only the one that belongs to the condition counts.</summary>
public interface ICustomizationDefinition : IDefinitionIdProvider
{
    StringWithTranslation Name { get; }

    /// <summary>What a new player wears; true for one of each kind.</summary>
    bool IsDefaultEquipped { get; }

    CustomizationUnlockCondition UnlockCondition { get; }
    int UnlockDiamondsCost { get; }
    IIAPProductDefinition? UnlockIAPProduct { get; }
    int UnlockCompletedChapter { get; }
    IHeroDefinition? UnlockHeroDefinition { get; }
    int UnlockHeroesUnlockedCount { get; }
    int UnlockHeroesWithMaxLevelCount { get; }
    int UnlockHeroesWithAllPerksCount { get; }
    int UnlockTolvatRaceMaxRank { get; }
    int UnlockChapterRaceMaxRank { get; }
    IGearRarityDefinition? UnlockGearSetRarity { get; }
    int UnlockCollectEmAllMaxRank { get; }
    int UnlockInfiniteWavesMaxRank { get; }
    int UnlockGuildBossRaidMaxRank { get; }
    EPantheonLeagueType UnlockPantheonLeagueType { get; }
}

public interface IPlayerAvatarDefinition : ICustomizationDefinition
{
    /// <summary>A character, which is cropped to its face, or a picture without parts, which is shown whole.</summary>
    string Icon { get; }

    /// <summary>The id of the same face among the profile's icons, where the two differ.</summary>
    string OldDefinitionId { get; }

    string RemoteEquivalentId { get; }
    bool HideIfLocked { get; }
}

public interface IPlayerFrameDefinition : ICustomizationDefinition
{
    /// <summary>The drawing over the face.</summary>
    string Frame { get; }

    /// <summary>The drawing behind the face.</summary>
    string Background { get; }

    bool HideIfLocked { get; }
}
