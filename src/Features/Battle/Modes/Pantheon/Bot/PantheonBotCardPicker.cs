/*
 * Chooses what a lane buys from an offer. PickCard drops what cannot be paid for and then splits:
 * hero cards go by health and price, hex cards by score. Score rates each hex card by its
 * conditions and takes off penalties for repeating a kind, for price and for the rival's cards. If
 * no card scores above zero, TryReroll asks for one new offer and sends it back through
 * PickHexCard. The last kind bought is remembered between calls and feeds the next scoring, while
 * EvaluateCardsScore only adds scores up and buys nothing.
 */
using Brimvale.Common.Cheats;
using Brimvale.Common.Pantheon;
using Brimvale.Common.SkillCards;
using Brimvale.Common.Tutorial;

namespace Brimvale.Features.Battle.Pantheon;

/// <summary>Buys what its designers' conditions like best, in turns with other kinds of cards, and heals when it must.</summary>
public sealed class PantheonBotCardPicker(IPantheonBattleConfig config, IPantheonBattleLevelBehaviour battle,
    IPantheonLaneLevelBehaviour lane, ITutorialService tutorial, IPantheonCheatsService cheats, IRandom random,
    ILog log) : IPantheonBotCardPicker
{
    /// <summary>What an offer must be worth to be taken whole.</summary>
    const float TakeAllScore = 1.5f;

    static readonly PantheonBotCardPickResult Skip = new(new BuySkillsData([], BallsToPay: 0), PantheonBotHexCardGroup.None);

    /// <summary>
    /// Written by a hex purchase and by RegisterPickedHexCardGroup. Hero cards and skipped offers
    /// leave it alone, so the penalty looks back past them.
    /// </summary>
    PantheonBotHexCardGroup _lastPickedHexCardGroup;
    /// <summary>
    /// Limits each PickCard call to one reroll, which also ends the recursion between PickHexCard
    /// and TryReroll.
    /// </summary>
    bool _wasRerollUsed;

    public PantheonBotCardPickResult PickCard(SkillSelectionData skillSelectionData, bool isHeroCardsSelection, float heroHealthPercent,
        int waveNumber, int playerEnergy, int opponentEnergy, bool isBotLane, IReadOnlyCollection<string> acquiredSkillCardIds,
        Func<ISkillCardDefinition, bool> isSkillCardAffordable, Func<ISkillCardDefinition, int> getSkillCardPrice)
    {
        _wasRerollUsed = false;
        List<ISkillCardDefinition> affordable = [.. skillSelectionData.Skills.Where(isSkillCardAffordable)];
        // Ends here without a reroll; only an offer with something affordable can lead to one.
        if (affordable.Count == 0) return Skip;
        // Health comes in from 0 to 1 but the configured limits are percentages, so 0.35 is passed
        // on as 35.
        if (isHeroCardsSelection) return PickHeroCard(affordable, heroHealthPercent * 100, getSkillCardPrice);

        var view = new Situation(waveNumber, playerEnergy, opponentEnergy, isBotLane, acquiredSkillCardIds, getSkillCardPrice);
        return PickHexCard(affordable, skillSelectionData.IsSelectingAllSkillsForRv, view);
    }

    public float EvaluateCardsScore(IReadOnlyList<ISkillCardDefinition> cards, bool isBotLane,
        Func<ISkillCardDefinition, int> getSkillCardPrice)
    {
        var view = new Situation(battle.WaveNumber, lane.PantheonPlayerSkills.ExperienceBalls,
            lane.OpponentLaneLevelBehaviour.PantheonPlayerSkills.ExperienceBalls, isBotLane,
            lane.PantheonLaneBattleService.GetAcquiredSkillCardIds(), getSkillCardPrice);
        if (config.BotAiScoresLog) log.Error("------------- Player Conditions Scores ---------------");
        var total = Score(cards, view).Sum();
        LogTotal(total);
        return total;
    }

    /// <summary>
    /// A null card resets the memory to None, which no card is penalised for repeating.
    /// </summary>
    public void RegisterPickedHexCardGroup(ISkillCardDefinition? card) => _lastPickedHexCardGroup = GetGroup(card);

    static PantheonBotHexCardGroup GetGroup(ISkillCardDefinition? card) => card?.GetSkillCategory() switch
    {
        SkillCategory.HexTroopManipulation => PantheonBotHexCardGroup.TroopManipulation,
        SkillCategory.HexTroopBuff => PantheonBotHexCardGroup.TroopBuff,
        SkillCategory.HexTool or SkillCategory.HexHeroBuff or SkillCategory.HexHeroDebuff or SkillCategory.HexSteal =>
            PantheonBotHexCardGroup.Other,
        _ => PantheonBotHexCardGroup.None,
    };

    /// <summary>
    /// The price is passed in apart from the cards, so taking the whole offer still costs only what
    /// the chosen card does.
    /// </summary>
    static PantheonBotCardPickResult Buy(IReadOnlyList<ISkillCardDefinition> cards, ISkillCardDefinition chosen, int price) =>
        new(new BuySkillsData(cards, price), GetGroup(chosen));

    PantheonBotCardPickResult PickHeroCard(
        List<ISkillCardDefinition> cards, float health, Func<ISkillCardDefinition, int> getSkillCardPrice)
    {
        // Runs before the forced heal below, so until the tutorial match is completed no heal is
        // bought, however low the health.
        if (!tutorial.GetPantheonGameplayCompleted() || health > config.BotAiHealCardForbiddenAboveHpPercent)
            cards.RemoveAll(card => card is HealSkillCard);
        // An affordable heal wins here over dearer cards.
        if (health < config.BotAiHealCardForcedBelowHpPercent && cards.Find(card => card is HealSkillCard) is { } heal)
            return Buy([heal], heal, getSkillCardPrice(heal));
        if (cards.Count == 0) return Skip;

        var highestPrice = cards.Max(getSkillCardPrice);
        // The dearest card wins, and a tie is settled at random.
        var chosen = random.Pick(cards.FindAll(card => getSkillCardPrice(card) == highestPrice));
        return Buy([chosen], chosen, highestPrice);
    }

    PantheonBotCardPickResult PickHexCard(List<ISkillCardDefinition> cards, bool mayTakeAll, Situation view)
    {
        if (config.BotAiScoresLog) log.Error("------------- Bot Conditions Scores ---------------");
        var scores = Score(cards, view);
        // An empty list counts as a best score of 0 and so leads to TryReroll. This happens when
        // nothing in a rerolled offer can be paid for.
        var best = scores.DefaultIfEmpty().Max();
        if (best <= 0) return TryReroll(view);

        var total = scores.Sum();
        LogTotal(total);
        // Scores stand in the same order as the cards, so the index pairs them. The best score
        // always matches itself, so there is at least one card to pick from.
        var chosen = random.Pick([.. cards.Where((_, index) => IsSame(scores[index], best))]);
        _lastPickedHexCardGroup = GetGroup(chosen);
        // Taking all needs an offer that allows it, a sum of at least 1.5 and WantsTakeAll. Scores
        // of 1, 0.5 and 0 just reach that sum, and a negative score pulls it down.
        return Buy(mayTakeAll && total >= TakeAllScore && WantsTakeAll(view.WaveNumber) ? cards : [chosen], chosen, view.PriceOf(chosen));
    }

    PantheonBotCardPickResult TryReroll(Situation view)
    {
        var skills = lane.PantheonPlayerSkills;
        if (_wasRerollUsed || !skills.IsRerollAffordable()) return Skip;

        _wasRerollUsed = true;
        var offer = skills.RerollSkills(isRerollForRV: false);
        // Read after the reroll, so that its cost is already taken off. The new cards are checked
        // against this balance, and scoring sees it too.
        var energy = skills.ExperienceBalls;
        return PickHexCard([.. offer.Skills.Where(card => view.PriceOf(card) <= energy)], offer.IsSelectingAllSkillsForRv,
            view with { PlayerEnergy = energy });
    }

    bool WantsTakeAll(int waveNumber)
    {
        if (!cheats.CanBotTakeAllRv) return false;
        if (!config.BotRvInfluencedByPlayer) return waveNumber >= config.BotRvMinWaveNumberIfNotInfluencedByPlayer;

        var theirs = lane.OpponentLaneLevelBehaviour.PantheonPlayerSkills.TakeAllRvUsedCount;
        // The lane answers its rival: its first use waits until the rival has had at least one,
        // its second needs the rival to stand at exactly two, and there is no third.
        return lane.PantheonPlayerSkills.TakeAllRvUsedCount switch { 0 => theirs >= 1, 1 => theirs == 2, _ => false };
    }

    List<float> Score(IReadOnlyList<ISkillCardDefinition> cards, Situation view)
    {
        if (cards.Count == 0) return [];

        var theirCards = lane.OpponentLaneLevelBehaviour.PantheonLaneBattleService.GetAcquiredSkillCardIds();
        var context = new PantheonAiPickingContext(view.PlayerEnergy, view.OpponentEnergy, view.WaveNumber, view.IsBotLane,
            lane.PlayerBehavior.Stats, [.. view.AcquiredSkillCardIds], lane.OpponentBehavior.Stats, [.. theirCards]);

        var lowestPrice = cards.Min(view.PriceOf);
        // Counts the lane's own cards that are on the configured list; each one adds another share
        // of the penalty for cards above the lowest price.
        var savingPays = view.AcquiredSkillCardIds.Count(config.BotEnergyScalingCardDefinitionIds.Contains);
        // An empty id switches this rule off.
        var holdingHurts = config.BotAiViolentEnergyCardDefinitionId is { Length: > 0 } coals && theirCards.Contains(coals);
        return [.. cards.Select(card =>
        {
            var score = ScoreByConditions(card, context);
            LogCard("Base Condition Only", card, score);
            var isSameAgain = _lastPickedHexCardGroup != PantheonBotHexCardGroup.None && GetGroup(card) == _lastPickedHexCardGroup;
            // Applies from wave 2 on, and only to a card of the same known kind as the last one.
            if (view.WaveNumber >= 2 && isSameAgain) score -= config.BotAiSameCategoryAsPreviousWavePenalty;
            LogCard("Plus Last Picked Group", card, score);

            // A card gets one of these two penalties at most. With prices 2, 2 and 5, the 5 can
            // lose points for its price, and both 2s can lose points for the rival's card.
            if (view.PriceOf(card) > lowestPrice) score -= savingPays * config.BotAiNonCheapestEnergyScalingPenaltyPerCard;
            else if (holdingHurts) score -= Math.Max(0, config.BotAiCheapestCardPenaltyIfRivalHasViolentEnergy);
            LogCard("Final", card, score);
            return score;
        })];
    }

    /// <summary>
    /// All conditions must hold, and a null entry counts as met. A card of another type, or one
    /// without conditions, gets the true score.
    /// </summary>
    float ScoreByConditions(ISkillCardDefinition card, PantheonAiPickingContext context) =>
        card is not PantheonAttributeSkillCard hex || hex.AiPickingConditions.All(condition => condition?.IsMet(context) ?? true)
            ? config.BotAiConditionTrueScore
            : config.BotAiConditionFalseScore;

    /// <summary>
    /// The tolerance grows with the scores, about 0.0001 at 100. The tiny floor keeps it above
    /// zero, without which two scores of 0 would fail the strict comparison.
    /// </summary>
    static bool IsSame(float score, float best) =>
        MathF.Abs(best - score) < MathF.Max(1e-6f * MathF.Max(MathF.Abs(score), MathF.Abs(best)), 8 * float.Epsilon);

    void LogCard(string step, ISkillCardDefinition card, float score)
    {
        if (config.BotAiScoresLog) log.Error($"[AI Card Score] <color=green>Card Score ({step}) {card.GetDefinitionId()}: {score}</color>");
    }

    void LogTotal(float total)
    {
        if (config.BotAiScoresLog) log.Error($"[AI Card Score] <color=red>Total Score: {total}</color>");
    }

    /// <summary>
    /// Carries what stays the same through one decision, so that a reroll has to replace only the
    /// energy.
    /// </summary>
    readonly record struct Situation(int WaveNumber, int PlayerEnergy, int OpponentEnergy, bool IsBotLane,
        IReadOnlyCollection<string> AcquiredSkillCardIds, Func<ISkillCardDefinition, int> PriceOf);
}
