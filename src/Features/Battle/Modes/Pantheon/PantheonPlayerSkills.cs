/*
 * Keeps the energy account of one lane and turns energy into cards. InitializeLevelComponent comes
 * first, since the energy is stored in the battle object it brings; InitializeUnitBehaviour
 * follows, and then InitializeSkillCardPicker, which passes on both the hero and the card handler.
 * From then on GetSkillSelectionData draws an offer, CacheSelectedSkillsForPurchaseData notes the
 * choice, and BuySkills takes the price and plays the cards through ApplyBoughtSkills. Collected
 * balls come in through OnBallCollected, and payments and income alike pass through the
 * ExperienceBalls setter.
 */
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.Pantheon;
using Brimvale.Common.SkillCards;
using Brimvale.Common.Tutorial;
using Brimvale.Features.Battle.Cards;
using Brimvale.Features.Battle.EnemySkills;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Pantheon;

/// <summary>The energy of one lane and what it buys: offers, rerolls and cards.</summary>
public sealed class PantheonPlayerSkills : Component, IExperienceBallsContainer
{
    const int BASE_REROLL_COST = 1;

    /// <summary>What an offer must be worth to be sold whole.</summary>
    const float TakeAllScore = 1.5f;

    bool _isBotLane;

    /// <summary>
    /// Refilled whenever GetSkillSelectionData draws, so IsRerollAffordable always asks about the
    /// latest offer.
    /// </summary>
    readonly List<ISkillCardDefinition> _lastShownSkillsSelection = [];

    IBattleStatisticsContainer _battleStatisticsContainer;
    IPantheonBattleConfig _pantheonBattleConfig;
    ITutorialService _tutorialService;
    Lazy<IPantheonBotCardPicker> _pantheonBotCardPicker;
    GameConfig _gameConfig;
    InGameEventsContainer? _inGameEventsContainer;
    /// <summary>
    /// Stores energy, rerolls made and whole offers used; the properties here read and write it
    /// directly, so there is no second copy to keep in step.
    /// </summary>
    IBattleWithSkillCards _battleWithSkillCards;
    SkillCardBehaviourHandler _skillCardBehaviourHandler;
    PantheonSkillCardSelectionGenerator _skillCardSelectionGenerator;
    UnitBehaviour? _unitBehaviour;
    Func<SkillSelectionData>? _rerollSkillsFromState;
    bool _isHexCardsSelection;
    /// <summary>
    /// The part of collected values that is not yet a whole point of energy; at least 0 and below 1
    /// between two balls.
    /// </summary>
    float _experienceBallsFraction;

    /// <summary>Cards taken from the other lane arrive.</summary>
    public event Action<BuySkillsData>? OnSkillsStolen;

    /// <summary>Carries the new energy.</summary>
    public event Action<int>? OnEnergyChanged;

    event Action<int>? IExperienceBallsContainer.OnExperienceBallsChanged
    {
        add => OnEnergyChanged += value;
        remove => OnEnergyChanged -= value;
    }

    /// <summary>The lane's energy, from 0 to the cap.</summary>
    public int ExperienceBalls
    {
        get => _battleWithSkillCards.GetExperienceBalls();
        set
        {
            var before = ExperienceBalls;
            // With a cap of 10 and 9 energy, setting 12 stores 10 and raises the event with 10.
            // Setting 12 once more writes the stat again but raises nothing, and a negative value
            // becomes 0.
            var energy = Math.Clamp(value, 0, _pantheonBattleConfig.EnergyCap);
            _battleWithSkillCards.SetExperienceBalls(energy);
            // There may be no hero yet; InitializeUnitBehaviour later copies the energy to him.
            _unitBehaviour?.SetStat(SA.PantheonStats.PantheonCurrentEnergy, energy);
            if (energy != before) OnEnergyChanged?.Invoke(energy);
        }
    }

    public int NumberOfRerollsMade
    {
        get => _battleWithSkillCards.GetNumberOfRerollsMade();
        set => _battleWithSkillCards.SetNumberOfRerollsMade(value);
    }

    public int TakeAllRvUsedCount
    {
        get => _battleWithSkillCards.GetAllSkillsForRVUsedCount();
        set => _battleWithSkillCards.SetAllSkillsForRVUsedCount(value);
    }

    public int SkillPickTwiceChargesCount
    {
        // The charges live as a stat on the hero, so they cannot be read before
        // InitializeUnitBehaviour; the cast drops a fraction.
        get => (int)_unitBehaviour!.GetStat(SA.SkillPickTwiceCharges);
        set => _unitBehaviour!.SetStat(SA.SkillPickTwiceCharges, value);
    }

    /// <summary>Every offer may be taken whole for a video.</summary>
    public bool ForceRVTakeAll { get; set; }

    /// <summary>The purchase chosen in the current selection.</summary>
    public BuySkillsData? SelectedForPurchaseSkillsData { get; private set; }

    public List<ISkillCardDefinition> LastShownSkillsSelection => [.. _lastShownSkillsSelection];

    /// <summary>
    /// With a limit of 2, counts of 0 and 1 still allow a whole offer, and a count of 2 does not.
    /// </summary>
    bool CanTakeAll => TakeAllRvUsedCount < _pantheonBattleConfig.MaxRvsToUsePerBattle;

    void Initialize(IBattleStatisticsContainer battleStatisticsContainer, IPantheonBattleConfig pantheonBattleConfig,
        ITutorialService tutorialService, Lazy<IPantheonBotCardPicker> pantheonBotCardPicker, GameConfig gameConfig)
    {
        _battleStatisticsContainer = battleStatisticsContainer;
        _pantheonBattleConfig = pantheonBattleConfig;
        _tutorialService = tutorialService;
        _pantheonBotCardPicker = pantheonBotCardPicker;
        _gameConfig = gameConfig;
    }

    public void SetLaneIsBot(bool isBotLane) => _isBotLane = isBotLane;

    public void InitializeLevelComponent(InGameEventsContainer inGameEventsContainer, IBattleWithSkillCards battleWithSkillCards,
        SkillCardBehaviourHandler skillCardBehaviourHandler)
    {
        _inGameEventsContainer = inGameEventsContainer;
        _battleWithSkillCards = battleWithSkillCards;
        _skillCardBehaviourHandler = skillCardBehaviourHandler;
        inGameEventsContainer.OnBallCollected += OnBallCollected;
    }

    public void InitializeUnitBehaviour(UnitBehaviour unitBehaviour)
    {
        _unitBehaviour = unitBehaviour;
        unitBehaviour.SetStat(SA.PantheonStats.PantheonCurrentEnergy, ExperienceBalls);
    }

    /// <summary>Gives the hero the cards with which he starts.</summary>
    public void ApplyPantheonPreselectedHeroSkillCards(IReadOnlyList<ISkillCardDefinition> cards) =>
        ApplyBoughtSkills(new BuySkillsData(cards, BallsToPay: 0), registerPickedCardsAnalytics: false);

    /// <summary>Sets what the next offer is drawn from.</summary>
    public void InitializeSkillCardPicker(bool isHexCardsSelection, IReadOnlyList<ISkillCardDefinition> skillCards,
        Func<SkillSelectionData>? rerollSkillsFromState = null, PantheonTutorialHexCardsWaveConfig? tutorialHexCardsWaveConfig = null,
        Func<HashSet<string>>? getBlockedHexCardDefinitionIds = null, Func<HashSet<string>>? getFallbackAllowedHexCardDefinitionIds = null,
        IReadOnlyList<ISkillCardDefinition>? sharedHeroSkillCards = null, IReadOnlyList<ISkillCardDefinition>? pantheonHealCards = null,
        HashSet<string>? previouslyShownHeroCardIds = null)
    {
        _isHexCardsSelection = isHexCardsSelection;
        _rerollSkillsFromState = rerollSkillsFromState;
        // Energy goes in as a function, so the generator can follow later payments; hero and card
        // handler go in as they are now and must be set before this call.
        _skillCardSelectionGenerator = new PantheonSkillCardSelectionGenerator(isHexCardsSelection, tutorialHexCardsWaveConfig,
            _skillCardBehaviourHandler, _unitBehaviour!, () => ExperienceBalls, skillCards, getBlockedHexCardDefinitionIds,
            getFallbackAllowedHexCardDefinitionIds, sharedHeroSkillCards, pantheonHealCards, previouslyShownHeroCardIds, World.Random);
    }

    public void InitializePantheonHealCard(ISkillCardDefinition? card) => _skillCardSelectionGenerator.InitializePantheonHealCard(card);

    public SkillSelectionData GetSkillSelectionData()
    {
        var selected = _skillCardSelectionGenerator.GetSelectingSkills();
        _lastShownSkillsSelection.Clear();
        _lastShownSkillsSelection.AddRange(selected);
        return new SkillSelectionData(selected, IsSelectingAllSkillsForRV(selected), _skillCardSelectionGenerator.GetAllAvailableSkills());
    }

    /// <summary>Whether this offer may be taken whole for a video.</summary>
    public bool IsSelectingAllSkillsForRV(IReadOnlyList<ISkillCardDefinition> selectedCards)
    {
        // Video and tutorial must allow it in any case. ForceRVTakeAll then passes over the kind
        // of cards, the uses left and the score. Without it, only hex cards with a use left
        // qualify: a bot's lane needs no more, while a person's offer must also score at least
        // 1.5.
        if (!_gameConfig.PantheonConfig.RVEnabled || !_tutorialService.GetPantheonGameplayCompleted()) return false;
        if (ForceRVTakeAll) return true;
        if (!_isHexCardsSelection || !CanTakeAll) return false;

        return _isBotLane
            || _pantheonBotCardPicker.Value.EvaluateCardsScore(selectedCards, isBotLane: false, GetSkillCardPrice) >= TakeAllScore;
    }

    public void CacheSelectedSkillsForPurchaseData(BuySkillsData? data) => SelectedForPurchaseSkillsData = data;

    public int GetSkillCardPrice(ISkillCardDefinition card) => _skillCardSelectionGenerator.GetSkillCardPrice(card);

    public bool IsSkillCardAffordable(ISkillCardDefinition card) => ExperienceBalls >= GetSkillCardPrice(card);

    public int GetRerollCost() => BASE_REROLL_COST;

    /// <summary>What is left must pay for new cards, too.</summary>
    public bool IsRerollAffordable() => ExperienceBalls >= BASE_REROLL_COST
        && _skillCardSelectionGenerator.CouldOfferAgain(ExperienceBalls - BASE_REROLL_COST, _lastShownSkillsSelection);

    /// <summary>Pays for another offer and draws it; ask <see cref="IsRerollAffordable"/> first unless a video pays.</summary>
    public SkillSelectionData RerollSkills(bool isRerollForRV)
    {
        if (!isRerollForRV)
        {
            // With 3 energy this asks whether the 2 that would be left could pay for something in
            // another offer.
            if (!IsRerollAffordable())
                throw new InvalidOperationException("Trying to reroll skills with not enough experience! This should be handled in UI!");

            // Paid before the draw, so a draw that looks at the energy sees what is left. A reroll
            // for a video changes neither the energy nor this count, but the statistics below
            // include it.
            ExperienceBalls -= BASE_REROLL_COST;
            NumberOfRerollsMade++;
        }

        // Optional in InitializeSkillCardPicker, yet needed here: a picker set up without it
        // cannot reroll.
        var offer = _rerollSkillsFromState!();
        _battleStatisticsContainer.AddSkillsRerolledCount(1);
        return offer;
    }

    /// <summary>Pays for cards and plays them; nothing for a side that saves up.</summary>
    public void BuySkills(BuySkillsData? data)
    {
        if (data == null || (data.IsGetAllForRV && !CanTakeAll))
        {
            // The picker is told null when nothing is bought, so it hears of a purchase that came
            // to nothing as well.
            _pantheonBotCardPicker.Value.RegisterPickedHexCardGroup(null);
            return;
        }

        // A whole offer costs all the energy there is, whether that is 0 or the cap; BallsToPay
        // plays no part in it.
        if (data.IsGetAllForRV) ExperienceBalls = 0;
        // At a price of 5 with 3 energy the error is logged, 3 are paid and the cards are still
        // played.
        if (data.BallsToPay > ExperienceBalls) World.Log.Error($"Price ({data.BallsToPay}) was larger than balls amount!");
        ExperienceBalls -= Math.Min(data.BallsToPay, ExperienceBalls);

        var bought = ApplyBoughtSkills(data, registerPickedCardsAnalytics: true);
        // Goes through the cards that were really played, not those asked for, so a skipped card
        // is not registered.
        foreach (var card in bought) _pantheonBotCardPicker.Value.RegisterPickedHexCardGroup(card);
        if (bought.Count == 0) _pantheonBotCardPicker.Value.RegisterPickedHexCardGroup(null);
    }

    public void BuyStolenSkills(BuySkillsData data)
    {
        // Raised before the cards are played, so the selection panel already shows the stolen card
        // when its effect begins.
        OnSkillsStolen?.Invoke(data);
        BuySkills(data);
    }

    /// <summary>Plays the cards, and says which.</summary>
    public List<ISkillCardDefinition> ApplyBoughtSkills(BuySkillsData data, bool registerPickedCardsAnalytics)
    {
        // Read first: a card that grants charges must not spend one on itself.
        var charges = SkillPickTwiceChargesCount;
        List<ISkillCardDefinition> bought = [];
        foreach (var card in data.SkillsToBuy)
        {
            // Cards of a whole offer are played one after another and each may change what the
            // next one needs, so they are checked again here. A single card goes straight to Pick.
            if ((data.IsGetAllForRV || IsOfWholeOffer(card)) && !IsStillPossible(card)) continue;

            Pick(card);
            bought.Add(card);
        }

        // Needs a lane service of the league; the hero's starting cards pass false and are left
        // out of this record.
        if (registerPickedCardsAnalytics && bought.Count > 0 && _battleWithSkillCards is IPantheonLaneBattleService lane)
            lane.RegisterPickedCards(bought.ConvertAll(card => card.GetDefinitionId()));

        if (bought is [var first, ..])
        {
            // Only the first card is doubled, and only if it can act again after its first pick.
            // The second pick counts in the statistics but does not appear twice in the returned
            // list.
            if (charges > 0 && _skillCardBehaviourHandler.CanActivate(_unitBehaviour!, first)) PickAgain(first, charges);
            if (data.IsExtraSelection) _inGameEventsContainer!.OnExtraSkillCardPicked(first);
        }

        // Done even if no card could be played, so rerolls are counted afresh for the next offer.
        NumberOfRerollsMade = 0;
        if (data.IsGetAllForRV) TakeAllRvUsedCount++;
        return bought;
    }

    /// <summary>Takes back all that one pick of a card has changed on both heroes.</summary>
    public void DeactivateSkill(ISkillCardDefinition card) => _skillCardBehaviourHandler.Deactivate(_unitBehaviour!, card);

    /// <summary>
    /// The container is still null if the lane is destroyed before InitializeLevelComponent.
    /// </summary>
    protected override void OnDestroyed() => _inGameEventsContainer?.OnBallCollected -= OnBallCollected;

    /// <summary>Whether an offer that is taken whole brings the card. Only the first of its cards says so when it is bought.</summary>
    bool IsOfWholeOffer(ISkillCardDefinition card) =>
        SelectedForPurchaseSkillsData is { IsGetAllForRV: true } whole && whole.SkillsToBuy.Contains(card);

    // The cards before it may have used up what it needs.
    bool IsStillPossible(ISkillCardDefinition card)
    {
        // A heal card passes without the handler being asked.
        if (card is HealSkillCard || _skillCardBehaviourHandler.CanActivate(_unitBehaviour!, card)) return true;

        World.Log.Info("Purchased card could not be activated. This should only happen during Pantheon Take All RV: "
            + card.GetDefinitionId());
        return false;
    }

    void Pick(ISkillCardDefinition card)
    {
        // Activated first, so listeners to the pick find the hero with the card already in effect.
        _skillCardBehaviourHandler.Activate(_unitBehaviour!, card);
        _inGameEventsContainer!.OnSkillCardPicked(card);
        _battleStatisticsContainer.AddSkillsPurchased(1);
    }

    void PickAgain(ISkillCardDefinition card, int charges)
    {
        Pick(card);
        SkillPickTwiceChargesCount = charges - 1;
        World.Log.Info($"[SGear] PickTwice consumed: duplicated '{card.GetDefinitionId()}' (charges {charges}→{charges - 1}).");
    }

    void OnBallCollected(Board.BallBehaviour ball)
    {
        // With 0.5 kept from before, a ball worth 2.7 splits into 2 and 0.7. The kept part becomes
        // 1.2, of which 1 is carried and 0.2 stays, so the energy rises by 3. Two parts below 1
        // add up to less than 2, so one carry is enough.
        var value = ball.GetBallValue();
        var whole = MathF.Floor(value);
        _experienceBallsFraction += value - whole;
        var carried = _experienceBallsFraction >= 1 ? 1 : 0;
        _experienceBallsFraction -= carried;
        // Added up as a double and held to int.MaxValue before the cast, so a huge value cannot
        // wrap round to a negative one; the setter then applies the cap.
        ExperienceBalls = (int)Math.Min(ExperienceBalls + (double)whole + carried, int.MaxValue);
    }
}
