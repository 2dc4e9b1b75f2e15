/*
 * Turns the unlock condition of a cosmetic into one translated sentence. A condition that can be
 * explained picks a translation key and, where the text needs a value, the field of the definition
 * that belongs to it, which Say paints and inserts. An empty result has a meaning: the equip or
 * unlock widget then hides both the text and the info button. A condition without an arm throws,
 * so a new enum value must be added here as well.
 */
using Brimvale.Common.Customization;
using Brimvale.Common.Localization;
using Brimvale.Common.Pantheon;
using Brimvale.UI.Widgets;
using static Brimvale.Common.Customization.CustomizationUnlockCondition;

namespace Brimvale.UI.Customization;

/// <summary>Says how a cosmetic is won.</summary>
public sealed class UnlockConditionTexts(ILocalizationService localization, IPantheonSeasonService? season = null)
{
    /// <returns>Nothing for what is free, for sale, or a gift.</returns>
    public string GenerateUnlockConditionText(ICustomizationDefinition item) => item.UnlockCondition switch
    {
        UnlockedInitially or Diamonds or IAP or VeteranUser => "",
        ChapterCompletion => Say("cosmetics.unlock.chapter", item.UnlockCompletedChapter),
        HeroUnlock => Say("cosmetics.unlock.hero", localization.GetTranslation(item.UnlockHeroDefinition!.GetNameKey())),
        HeroesUnlockedCount => Say("cosmetics.unlock.heroes", item.UnlockHeroesUnlockedCount),
        HeroesWithMaxLevelCount => Say("cosmetics.unlock.maxLevel", item.UnlockHeroesWithMaxLevelCount),
        HeroesWithAllPerksCount => Say("cosmetics.unlock.allPerks", item.UnlockHeroesWithAllPerksCount),
        TolvatRaceRank => Say("cosmetics.unlock.ballRace", item.UnlockTolvatRaceMaxRank),
        ChapterRaceRank => Say("cosmetics.unlock.chapterRace", item.UnlockChapterRaceMaxRank),
        SGradeGearSet => localization.GetTranslation("cosmetics.unlock.sSet"),
        SGradeGearAll => localization.GetTranslation("cosmetics.unlock.sAll"),
        GearSetRarity => Say("cosmetics.unlock.setRarity", localization.GetTranslation(item.UnlockGearSetRarity!.Name)),
        BattleRushCompletion => localization.GetTranslation("cosmetics.unlock.battleRush"),
        CollectEmAllRank => Say("cosmetics.unlock.collect", item.UnlockCollectEmAllMaxRank),
        GuildBossRaidRank => Say("cosmetics.unlock.raid", item.UnlockGuildBossRaidMaxRank),
        InfiniteWavesRank => Say("cosmetics.unlock.infiniteWaves", item.UnlockInfiniteWavesMaxRank),
        PantheonLeague => Say("cosmetics.unlock.league", GetPantheonLeagueName(item.UnlockPantheonLeagueType)),
        _ => throw new ArgumentOutOfRangeException(nameof(item), item.UnlockCondition, null),
    };

    /// <summary>
    /// Without a season service, or when it lists no such league, the enum's own name is shown,
    /// untranslated.
    /// </summary>
    string GetPantheonLeagueName(EPantheonLeagueType leagueType) =>
        season?.AllLeagueItems.FirstOrDefault(league => league.LeagueType == leagueType)?.Name ?? $"{leagueType}";

    /// <summary>
    /// Makes text of the value first, so that counts, ranks and translated names go the same way: a
    /// count of 5 becomes a gold 5 inside the sentence.
    /// </summary>
    string Say(string key, object value) => localization.GetTranslation(key, TextPainter.Paint($"{value}", Palette.Gold));
}
