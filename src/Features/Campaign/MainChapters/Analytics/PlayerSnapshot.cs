/*
 * Builds the player's half of a finished-game report from many services. Nothing is cached: Take
 * reads each service when it is called, so the figures are those of that moment. The caller gets
 * the hero's name and level from Describe and passes them to Take, which is how a tried-out hero
 * can stand in for the equipped one. Gear, customization and pets are optional services, and
 * without them their parts of the report stay empty.
 */
using System.Globalization;
using Brimvale.Common.Analytics;
using Brimvale.Common.Audio;
using Brimvale.Common.Battle;
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Cheats;
using Brimvale.Common.Customization;
using Brimvale.Common.Economy;
using Brimvale.Common.Gear;
using Brimvale.Common.Heroes;
using Brimvale.Common.Pets;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.PurpleStars;

namespace Brimvale.Features.GameModes.MainChapters;

/// <summary>Gathers what a wave's report says of the player: what they own and wear, and how they have fought.</summary>
public sealed class PlayerSnapshot(IHeroesService heroes, IPlayerLevelService player, IBlueStarsService blueStars,
    IBlueStarsPowerService power, IPurpleStarsWalletService purpleStars, ICardUpgradeService cards, IEconomyService economy,
    IHeroRuntimeStatsAccessor fighter, IBattleStatisticsContainer statistics, IAudioService audio, IGearService? gear = null,
    ICustomizationService? looks = null, IPetsAnalyticsService? pets = null)
{
    /// <summary>As the player sees it, counted from 1.</summary>
    public int PlayerLevel => player.GetPlayerLevel() + 1;

    /// <summary>
    /// Does nothing when there is no pets service.
    /// </summary>
    public void TrackPetsPowerUpdate() => pets?.TrackPetsPowerUpdate();

    /// <summary>A hero who is only tried out counts as level 1.</summary>
    public (string Name, int Level) Describe(string? heroId, bool isTryMode) =>
        heroes.GetHeroServiceItem(heroId ?? "") is { } hero ? (hero.GetDefinition().GetName(), isTryMode ? 1 : hero.GetLevel()) : ("", 0);

    /// <param name="chapterIndex">The battle's, counted from 0.</param>
    public GameFinishedReport Take((string Name, int Level) hero, int chapterIndex) => new()
    {
        PlayerLevel = PlayerLevel,
        PurpleStars = purpleStars.CurrentBalance,
        HeroesData = GetHeroesData(hero, chapterIndex),
        EquippedGearData = [.. gear?.EquippedItems.Select(GetGearData) ?? []],
        CustomizationData = new AnalyticsCustomizationData
        {
            EquippedSkin = looks?.EquippedBallsSkin.Definition.GetDefinitionId() ?? "",
            EquippedAvatar = looks?.EquippedAvatar.Definition.GetDefinitionId() ?? "",
            EquippedFrame = looks?.EquippedFrame.Definition.GetDefinitionId() ?? "",
        },
        BattleStatisticData = GetDamageShares(statistics.GetDamageStatisticsData()),
        PetsData = pets?.GetAnalyticsPetsData() ?? new(),
        AnalyticsSoundData = audio.GetAnalyticsData(),
        ReviveData = statistics.GetReviveData(),
    };

    /// <summary>
    /// Gives a fraction, not a number out of 100: 30 of 120 is 0.25, and the fields named Percent
    /// get it in that form. A whole of zero or less gives 0, so there is no division by zero.
    /// </summary>
    static float Ratio(BigFloat part, BigFloat whole) => whole > BigFloat.Zero ? BigFloat.ClampToFloat(part / whole) : 0;

    /// <summary>
    /// The three shares are measured against the same total, and are 0 as long as no damage has
    /// been dealt.
    /// </summary>
    static BattleStatisticData GetDamageShares(DamageStatisticsData damage) => new()
    {
        NormalDamagePercent = Ratio(damage.NormalDamageDealt, damage.TotalDamageDealt),
        SkillDamagePercent = Ratio(damage.SkillDamageDealt, damage.TotalDamageDealt),
        PetDamagePercent = Ratio(damage.PetDamageDealt, damage.TotalDamageDealt),
    };

    static AnalyticsGearData GetGearData(IGearServiceItem item) => new()
    {
        Name = item.Definition.Name,
        Slot = item.Definition.SlotType,
        Level = item.Level,
        Rarity = item.RarityDefinition.Name.DefaultValue,
        GearCategory = IGearAnalyticsService.ResolveGearCategory(item),
    };

    /// <summary>
    /// The equipped hero's name and level come from the caller, while the counts and averages cover
    /// what the player has unlocked.
    /// </summary>
    AnalyticsHeroesData GetHeroesData((string Name, int Level) hero, int chapterIndex)
    {
        // Locked heroes are left out here, so they don't pull the average down. Unlocked heroes at
        // levels 3 and 6 give a count of 2, a maximum of 6 and an average of "4.50".
        var levels = heroes.GetHeroServiceItems().Where(item => item.IsUnlocked()).Select(item => item.GetLevel()).ToList();
        // The maxed cards are picked out once and then split below into hero cards and shared
        // ones.
        var maxed = cards.GetAllItems(ECardUpgradePoolScope.CoreOnly).FindAll(card => card.IsMaxLevel());
        // With no unlocked hero, DefaultIfEmpty supplies a single 0, without which Max and Average
        // would throw. The invariant culture keeps the decimal point the same on every device. The
        // hero's power loses its fraction and stops at the largest int instead of overflowing.
        // ChapterRatio is 0 while the fighter has no runtime stats.
        return new AnalyticsHeroesData
        {
            EquippedHeroName = hero.Name,
            EquippedHeroLevel = hero.Level,
            UnlockedHeroesCount = levels.Count,
            BlueStarsCount = $"{blueStars.GetAmount()}",
            MaxLevelHero = levels.DefaultIfEmpty().Max(),
            AverageLevelHero = levels.DefaultIfEmpty().Average().ToString("F2", CultureInfo.InvariantCulture),
            HeroPower = $"{int.CreateSaturating(BigFloat.ClampToDouble(power.GetCurrentPowerMultiply()))}",
            MaxedHeroCards = maxed.Count(card => card.IsHeroCard),
            MaxedSharedCards = maxed.Count(card => !card.IsHeroCard),
            ChapterRatio = fighter.CurrentHeroStats is { } stats
                ? Ratio(stats.GetStat(SA.Attack).BaseValue, economy.GetRequiredPower(chapterIndex - 1))
                : 0,
            PowerIncreasePercent = Ratio(PowerAsOf(daysBefore: 0), PowerAsOf(daysBefore: 1)),
        };
    }

    /// <summary>
    /// Turns the stars cumulated as of a day into power. The report divides the value for 0 days
    /// before by the value for 1, so 110 against 100 is reported as 1.1, and an unchanged power as
    /// 1.
    /// </summary>
    BigFloat PowerAsOf(int daysBefore) => power.GetPowerAtStars(blueStars.GetPreviousDayCumulatedStars(daysBefore));
}
