/*
 * Notes in the running level which cards were shown, bought or taken, and turns those notes into
 * analytics records. Writes go through Record, so a mode that overrides it can carry them into its
 * save as well. Some getters empty the list they read through TakeOut, so each entry is handed
 * over once.
 */
using Brimvale.Common.Analytics;

namespace Brimvale.Common.Battle;

// The records of what was offered and taken, which the reports of a wave read.
public abstract partial class ABattleService
{
    /// <summary>
    /// The copy is made inside the change, so a Record that applies it to two levels gives each its
    /// own object.
    /// </summary>
    public virtual void RegisterTakeAllShown(TakeAllData takeAllData) => Record(level => level.TakeAllDatas.Add(new(takeAllData)));

    public virtual void RegisterSkillSelectionCardsShown(IReadOnlyList<string> cardIds) =>
        Record(level => level.SkillSelectionCardsShown.AddRange(cardIds));

    public void RegisterTakenSkillCardPurchase(string cardId)
    {
        if (string.IsNullOrWhiteSpace(cardId))
            Log.Error("[Analytics] RegisterTakenSkillCardPurchase received an empty cardId; taken skill purchase entry skipped.");
        else
            Record(level => level.TakenSkillPurchaseDatas.Add(new() { CardIds = [cardId], WaveIndex = GetWaveIndex() }));
    }

    public virtual void RegisterTakenTakeAll()
    {
        // Only the last shown offer can be taken, and only in its own wave: one shown at wave 3 is
        // refused once the index is 4.
        if (Level.TakeAllDatas is not [.., var shown])
        {
            Log.Error("[Analytics] RegisterTakenTakeAll called but no shown take-all is recorded; taken take-all entry skipped.");
        }
        else if (shown.WaveIndex != GetWaveIndex())
        {
            Log.Error($"[Analytics] RegisterTakenTakeAll wave mismatch (shown wave={shown.WaveIndex}, current wave={GetWaveIndex()}); "
                + "taken take-all entry skipped.");
        }
        else
        {
            Record(level => level.TakenTakeAllDatas.Add(new(shown)));
        }
    }

    public List<AnalyticsCardsData> GetAnalyticsSkillSelectionCardsShown() => Cards(TakeOut(level => level.SkillSelectionCardsShown));

    /// <summary>
    /// Clears nothing, since RegisterTakenTakeAll still needs the last entry.
    /// </summary>
    public List<AnalyticsTakeAllData> GetAnalyticsTakeAllData() => Level.TakeAllDatas.ConvertAll(Offer);

    public List<AnalyticsTakeAllData> GetAndClearAnalyticsTakenTakeAllData() => TakeOut(level => level.TakenTakeAllDatas).ConvertAll(Offer);

    public List<AnalyticsSkillCardPurchaseData> GetAndClearAnalyticsTakenSkillPurchaseData() =>
        TakeOut(level => level.TakenSkillPurchaseDatas).ConvertAll(bought =>
            new AnalyticsSkillCardPurchaseData(bought.WaveIndex, Cards(bought.CardIds)));

    /// <summary>
    /// Gives one entry per pick, so a card picked twice appears twice; ids without an upgrade item
    /// drop out.
    /// </summary>
    public virtual List<AnalyticsCardsData> GetEquippedCardsData() =>
    [
        .. Level.AcquiredSkillIDCardsByWave
            .Select(id => _cardUpgrades.Value.GetServiceItem(id) is { } item ? new AnalyticsCardsData(id, item.Level) : null)
            .OfType<AnalyticsCardsData>(),
    ];

    static List<AnalyticsCardsData> Cards(List<string> ids) => ids.ConvertAll(id => new AnalyticsCardsData(id, UpgradeLevel: 0));

    static AnalyticsTakeAllData Offer(TakeAllData offer) => new(offer.TakeAllType, offer.WaveIndex, Cards(offer.CardIds));

    List<T> TakeOut<T>(Func<ABattleLevelData, List<T>> listOf)
    {
        // Copied before clearing, because listOf returns the live list and the result would be
        // emptied with it.
        List<T> entries = [.. listOf(Level)];
        Record(level => listOf(level).Clear());
        return entries;
    }
}
