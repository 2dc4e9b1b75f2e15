/*
 * Holds what avatars, frames and ball skins have in common: a name, the default mark and the rule
 * by which the item is unlocked. UnlockCondition tells which of the many unlock values matters;
 * the others just keep their defaults. OnLoaded refuses a definition whose condition lacks a value
 * that it can't do without, so later code may count on that value.
 */
using Brimvale.Common.Costs;
using Brimvale.Common.Customization;
using Brimvale.Common.Definitions;
using Brimvale.Common.Gear;
using Brimvale.Common.Heroes;
using Brimvale.Common.Localization;
using Brimvale.Common.Pantheon;

namespace Brimvale.Features.Customization;

public abstract class BaseCustomizationDefinition : ScriptableObjectWithId, ICustomizationDefinition
{
    StringWithTranslation skinName = StringWithTranslation.Empty;
    /// <summary>
    /// CustomizationConfig demands exactly one definition with this mark for each kind.
    /// </summary>
    bool isDefaultEquipped;
    CustomizationUnlockCondition unlockCondition;
    /// <summary>
    /// The numbers from here on apply where a definition doesn't set its own.
    /// </summary>
    int unlockDiamondsCost = 100;
    /// <summary>
    /// May be null as long as the condition is not IAP. The hero and the gear rarity below follow
    /// the same rule for their own conditions.
    /// </summary>
    IAPProductDefinition? unlockIAPProduct;
    int unlockCompletedChapter = 10;
    HeroDefinition? unlockHeroDefinition;
    int unlockHeroesUnlockedCount = 10;
    int unlockHeroesWithMaxLevelCount = 1;
    int unlockHeroesWithAllPerksCount = 1;
    int unlockTolvatRaceMaxRank = 1;
    int unlockChapterRaceMaxRank = 1;
    GearRarityDefinition? unlockGearSetRarity;
    int unlockCollectEmAllRank = 50;
    int unlockInfiniteWavesRank = 50;
    int unlockGuildBossRaidRank = 50;
    EPantheonLeagueType unlockLeagueType;

    public StringWithTranslation Name => skinName;
    public bool IsDefaultEquipped => isDefaultEquipped;
    public CustomizationUnlockCondition UnlockCondition => unlockCondition;
    public int UnlockDiamondsCost => unlockDiamondsCost;
    public IIAPProductDefinition? UnlockIAPProduct => unlockIAPProduct;
    public int UnlockCompletedChapter => unlockCompletedChapter;
    public IHeroDefinition? UnlockHeroDefinition => unlockHeroDefinition;
    public int UnlockHeroesUnlockedCount => unlockHeroesUnlockedCount;
    public int UnlockHeroesWithMaxLevelCount => unlockHeroesWithMaxLevelCount;
    public int UnlockHeroesWithAllPerksCount => unlockHeroesWithAllPerksCount;
    public int UnlockTolvatRaceMaxRank => unlockTolvatRaceMaxRank;
    public int UnlockChapterRaceMaxRank => unlockChapterRaceMaxRank;
    public IGearRarityDefinition? UnlockGearSetRarity => unlockGearSetRarity;
    /// <summary>
    /// This property and the next two say MaxRank where their fields say Rank; the value is passed
    /// on unchanged.
    /// </summary>
    public int UnlockCollectEmAllMaxRank => unlockCollectEmAllRank;
    public int UnlockInfiniteWavesMaxRank => unlockInfiniteWavesRank;
    public int UnlockGuildBossRaidMaxRank => unlockGuildBossRaidRank;
    public EPantheonLeagueType UnlockPantheonLeagueType => unlockLeagueType;

    /// <summary>
    /// A derived definition that overrides this has to call the base method, or the check is lost.
    /// </summary>
    protected override void OnLoaded()
    {
        // Only the value of the chosen condition is looked at. Diamonds with a cost of 0 gives
        // "unlockDiamondsCost", while IAP with a product passes whatever the diamond cost is.
        // Conditions that rest on counts, chapters or ranks are not checked.
        var missing = unlockCondition switch
        {
            CustomizationUnlockCondition.Diamonds when unlockDiamondsCost <= 0 => nameof(unlockDiamondsCost),
            CustomizationUnlockCondition.IAP when unlockIAPProduct == null => nameof(unlockIAPProduct),
            CustomizationUnlockCondition.HeroUnlock when unlockHeroDefinition == null => nameof(unlockHeroDefinition),
            CustomizationUnlockCondition.GearSetRarity when unlockGearSetRarity == null => nameof(unlockGearSetRarity),
            _ => null,
        };
        // Stops at loading and names the field, rather than failing later where the value is used.
        if (missing != null) throw new InvalidDataException($"the condition {unlockCondition} needs '{missing}'");
    }
}
