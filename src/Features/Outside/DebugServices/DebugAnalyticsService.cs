/*
 * Turns reports of currency, games, offers and custom events into readable text, so that their
 * contents can be checked in the log. The tracking methods put one line together from static
 * helpers: Movement for currency, Game for what the start and the finish of a game have in common,
 * and Item, Cards and Group for lists. Say then adds the header and hands the line to the log. The
 * service keeps no state between calls, so they may come in any order.
 */
using System.Numerics;
using Brimvale.Common.Analytics;
using Brimvale.Common.Campaign;

namespace Brimvale.Features.Analytics;

/// <summary>Sends nothing: each report is one line in the log, unless it is muted.</summary>
public sealed class DebugAnalyticsService(bool isMuted, IAnalyticsCurrencyTypeProvider currencyTypeProvider, ILog log) : IAnalyticsService
{
    const string HEADER = "[DebugAnalyticsService]";

    public void TrackCurrencyEarned(BigInteger balance, BigInteger amount, string currencyType, string placement,
        EAnalyticsRewardSourceType rewardSource) =>
            Say("TrackCurrencyEarned: " + Movement(balance, amount, currencyType, placement, rewardSource));

    public void TrackCurrencySpent(BigInteger balance, BigInteger amount, string currencyType, string placement,
        EAnalyticsRewardSourceType rewardSource) =>
            Say("TrackCurrencySpent: " + Movement(balance, amount, currencyType, placement, rewardSource));

    public void TrackGameStarted(int selectedChapterAttemptsCount, string wave, bool isLastWave, int playerLevel, string equippedHeroName,
        int equippedHeroLevel, bool isTryMode) =>
        Say("TrackGameStarted: " + Game(selectedChapterAttemptsCount, wave, isLastWave, playerLevel, equippedHeroName, equippedHeroLevel));

    /// <summary>
    /// Gear, pets and takeAllData go through Group and are shown even when empty. The lists of
    /// shown cards, taken picks and skill purchases may be null; they go through GroupIfAny and
    /// leave no trace when null or empty. The take-all and purchase groups need no separator,
    /// because Cards closes each entry with a brace.
    /// </summary>
    public void TrackGameFinished(GameFinishedReport report)
    {
        var (heroes, looks, damage) = (report.HeroesData, report.CustomizationData, report.BattleStatisticData);
        var (revives, sound) = (report.ReviveData, report.AnalyticsSoundData);
        Say("TrackGameFinished: "
            + Game(report.SelectedChapterAttemptsCount, report.Wave, report.IsLastWave, report.PlayerLevel, heroes.EquippedHeroName,
                heroes.EquippedHeroLevel)
            + $", unlockedHeroesCount={heroes.UnlockedHeroesCount}, chapterDuration={report.ChapterDuration}, isWin={report.IsWin}, "
            + $"nbRefreshButtonClicked={report.NbRefreshButtonClicked}, equippedSkin={looks.EquippedSkin}, "
            + $"equippedAvatar={looks.EquippedAvatar}, equippedFrame={looks.EquippedFrame}, "
            + $"cardSelectionDurationSec={report.CardSelectionDurationSec}, ballBalanceBeforePurchase={report.BallBalanceBeforePurchase}, "
            + $"ballBalanceAfterPurchase={report.BallBalanceAfterPurchase}, heroHpStartPercent={report.HeroHpStartPercent}, "
            + $"heroHpEndPercent={report.HeroHpEndPercent}, heroDamageTakenPercent={report.HeroDamageTakenPercent}"
            + Group("equippedGearData", "; ", report.EquippedGearData.Select(gear => Item(gear.Name, gear.Slot, gear.Level, gear.Rarity)))
            + Group("equippedPetsData", "; ",
                report.PetsData.AnalyticsEquippedPetsData.Select(pet => Item(pet.Name, pet.Slot, pet.Level, pet.Rarity)))
            + $", battleStatisticData={{ NormalDamageDealt={damage.NormalDamagePercent}, SkillDamageDealt={damage.SkillDamagePercent}, "
            + $"PetDamageDealt={damage.PetDamagePercent} }}"
            + $", reviveData={{ RV_Revive={revives.RvRevives}, Diamonds_Revive={revives.DiamondsRevives} }}"
            + $", analyticsSoundData={{ MusicVolume={sound.MusicVolume}, SfxVolume={sound.SfxVolume} }}"
            + Group("takeAllData", "",
                report.TakeAllData.Select(pick => $"TakeAllType={pick.Type}, " + Cards(pick.WaveIndex, pick.CardsData)))
            + GroupIfAny("skillSelectionCardsShown", ", ", report.SkillSelectionCardsShown?.ConvertAll(card => card.ID))
            + GroupIfAny("takenTakeAllData", "",
                report.TakenTakeAllData?.ConvertAll(pick => $"TakenTakeAllType={pick.Type}, " + Cards(pick.WaveIndex, pick.CardsData)))
            + GroupIfAny("takenSkillPurchaseData", "",
                report.TakenSkillPurchaseData?.ConvertAll(pick => Cards(pick.WaveIndex, pick.CardsData))));
    }

    /// <summary>
    /// A null type or a null dictionary leaves its part out of the line, while an empty dictionary
    /// still appears as eventContextProperties={}.
    /// </summary>
    public void TrackCustomEvent(string eventName, string? type = null,
        EAnalyticaProviderType providerType = EAnalyticaProviderType.Default, Dictionary<string, object>? eventContextProperties = null) =>
        Say($"TrackCustomEvent: eventName={eventName}" + (type == null ? "" : $", type={type}")
            + Group("eventContextProperties", ", ", eventContextProperties?.Select(pair => $"{pair.Key}={pair.Value}")));

    public void TrackOfferPurchased(string name, float fallbackPrice, string productIdBody, float discountValue, string transactionId) =>
        Say($"TrackIAP: name={name}, fallbackPrice={fallbackPrice}, productIdBody={productIdBody}, discountValue={discountValue} "
            + $"transactionId={transactionId}");

    public void TrackGamePauseButtonClicked(bool pauseStatus) => Say($"TrackGamePauseButtonClicked: pauseStatus={pauseStatus}");
    public void TrackGameInteractable() => Say("TrackGameInteractable");
    public void AddZKASessionContextParameter(string key, string value) => Say($"AddZKASessionContextParameter: key={key}, value={value}");
    public string GetAdjustUserID() => "";
    public IAnalyticsCurrencyTypeProvider GetCurrencyTypeProvider() => currencyTypeProvider;

    public void SetMainChapterInfoProvider(IMainChapterInfoProvider provider) =>
        Say($"SetAnalyticsChapterNumberProvider: analyticsChapterNumberProvider={provider}");

    static string Movement(BigInteger balance, BigInteger amount, string currency, string placement, EAnalyticsRewardSourceType source) =>
        $"balance={balance}, amount={amount}, currencyType={currency}, placementType={placement}, currencyUsedType={source}";

    /// <summary>
    /// Used for both the start and the finish of a game, so that the two lines open with the same
    /// fields in the same order and can be compared.
    /// </summary>
    static string Game(int attempts, string wave, bool isLastWave, int playerLevel, string hero, int heroLevel) =>
        $"selectedChapterAttemptsCount={attempts}, wave={wave}, isLastWave={isLastWave}, playerLevel={playerLevel}, "
        + $"equippedHeroName={hero}, equippedHeroLevel={heroLevel}";

    /// <summary>
    /// The slot is taken as object so that gear and pets can share this helper whatever type their
    /// slots have.
    /// </summary>
    static string Item(string name, object slot, int level, string rarity) => $"Name={name}, Slot={slot}, Level={level}, Rarity={rarity}";

    /// <summary>
    /// Each card ID is followed by its own "; ", the last one too: wave 3 with the cards A and B
    /// gives "Wave=3, Cards={A; B; }", and no cards give "Cards={}".
    /// </summary>
    static string Cards(int wave, List<AnalyticsCardsData> cards) =>
        $"Wave={wave}, Cards={{{string.Concat(cards.Select(card => card.ID + "; "))}}}";

    /// <summary>
    /// Brings its own leading comma, so callers can append the result without checking whether it
    /// is there. Null gives an empty text, but an empty sequence gives empty braces. The items x
    /// and y under the name "pets" with the separator "; " become ", pets={x; y}".
    /// </summary>
    static string Group(string name, string separator, IEnumerable<string>? items) =>
        items == null ? "" : $", {name}={{{string.Join(separator, items)}}}";

    /// <summary>
    /// The pattern [] matches an empty list but not null. Null goes on to Group, which turns it
    /// into an empty text as well, so both cases end the same.
    /// </summary>
    static string GroupIfAny(string name, string separator, List<string>? items) => items is [] ? "" : Group(name, separator, items);

    /// <summary>
    /// The line is already built when isMuted is checked. Muting therefore saves the writing but
    /// not the formatting, and a report with a null part that is read on the way fails in a muted
    /// service too.
    /// </summary>
    void Say(string line)
    {
        if (!isMuted) log.Info($"{HEADER} {line}");
    }
}
