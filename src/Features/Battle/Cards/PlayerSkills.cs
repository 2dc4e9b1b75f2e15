/*
 * Keeps the player's balls and turns them into card offers, rerolls and purchases. Collected balls
 * and the ExtraBalls stat flow through AddBalls into ExperienceBalls, which writes to the battle
 * service and mirrors the amount in a stat. InitializeLevelComponent must come first, then
 * InitializeUnitBehaviour, then InitializeSkillCardPicker, because each uses what the one before
 * has set. After that GetSkillSelectionData or RerollSkills draws an offer through the selection
 * generator, and BuySkills charges for the chosen cards and activates them on the unit.
 */
using Brimvale.Common.Economy;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.SkillCards;
using Brimvale.Features.Battle.Board;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Cards;

/// <summary>The player's purse of balls and what it buys: offers, rerolls and cards. The battle keeps the counts.</summary>
public sealed class PlayerSkills : Component
{
    const float TakeAllChance = 0.3f;
    const int TakeAllsPerBattle = 2;
    const float SmallestExtraBalls = 0.01f;

    /// <summary>
    /// The last dealt offer. It outlives the generators, so a new one can leave these cards out of
    /// its first offer.
    /// </summary>
    readonly List<ISkillCardDefinition> _lastChoiceHistory = [];

    IBattleStatisticsContainer _battleStatisticsContainer;
    GameConfig _gameConfig;
    IEconomyService _economyService;
    InGameEventsContainer _inGameEventsContainer;
    IBattleWithSkillCards _battleWithSkillCards;
    SkillCardBehaviourHandler _skillCardBehaviourHandler;
    ISkillCardSelectionGenerator _skillCardSelectionGenerator;
    UnitBehaviour _unitBehaviour;
    Stat? _extraBalls;
    /// <summary>
    /// At least 0 and below 1 between calls of CollectBallValue.
    /// </summary>
    float _experienceBallsFraction;

    /// <summary>Every offer may be taken whole for a video, while its cards are drawn as usual.</summary>
    public bool ForceRVTakeAll { get; set; }

    public int ExperienceBalls
    {
        get => _battleWithSkillCards.GetExperienceBalls();
        set
        {
            _battleWithSkillCards.SetExperienceBalls(value);
            Stats.SetAttribute(SA.CurrentBalls, value);
        }
    }

    public int NumberOfRerollsMade
    {
        get => _battleWithSkillCards.GetNumberOfRerollsMade();
        set => _battleWithSkillCards.SetNumberOfRerollsMade(value);
    }

    public int GetAllSkillsForRVUsedCount
    {
        get => _battleWithSkillCards.GetAllSkillsForRVUsedCount();
        set => _battleWithSkillCards.SetAllSkillsForRVUsedCount(value);
    }

    public int SkillPickTwiceChargesCount
    {
        get => (int)Stats[SA.SkillPickTwiceCharges];
        set => Stats.SetAttribute(SA.SkillPickTwiceCharges, value);
    }

    /// <summary>
    /// Independent of the take-all switch below, so either generator can run with either strategy.
    /// It also raises the take-all cap by one.
    /// </summary>
    public bool IsNewDecksCardSelection => _gameConfig.NewDecksConfig.IsEnabled && _gameConfig.NewDeckTweaksConfig.UseNewDecksCardSelection;

    public bool IsNewDecksTakeAll => _gameConfig.NewDecksConfig.IsEnabled && _gameConfig.NewDeckTweaksConfig.UseNewDecksTakeAll;

    RuntimeStatsContainer Stats => _battleWithSkillCards.GetPlayerUnitWithStats().StatsContainer;

    bool HasFreeReroll => Stats[SA.FreeSkillReroll] > 0;

    void Initialize(IBattleStatisticsContainer battleStatisticsContainer, GameConfig gameConfig, IEconomyService economyService)
    {
        _battleStatisticsContainer = battleStatisticsContainer;
        _gameConfig = gameConfig;
        _economyService = economyService;
    }

    /// <summary>
    /// Call once per events container: a second subscription would count each collected ball twice.
    /// </summary>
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
        // Lets go of the former unit's stat first, so that its changes no longer add balls once
        // the hero is replaced.
        _extraBalls?.OnValueChanged -= OnExtraBallsStatChanged;
        _extraBalls = unitBehaviour.Stats.GetStat(SA.ExtraBalls);
        _extraBalls.OnValueChanged += OnExtraBallsStatChanged;
        unitBehaviour.SetStat(SA.CurrentBalls, ExperienceBalls);
    }

    /// <summary>Sets the cards to draw from; one call serves a selection and its rerolls.</summary>
    public void InitializeSkillCardPicker(IReadOnlyList<ISkillCardDefinition> skillCards)
    {
        // The balls are passed as a function, so affordability follows the purse after each
        // reroll. The unit is captured as it is now; after a change of unit, a new picker is
        // needed.
        var pool = new SkillCardPool(_skillCardBehaviourHandler, _unitBehaviour, () => ExperienceBalls, skillCards);
        ITakeAllStrategy strategy = IsNewDecksTakeAll ? new NewDecksTakeAllStrategy(World.Random) : new LegacyTakeAllStrategy(World.Random);
        _skillCardSelectionGenerator = IsNewDecksCardSelection
            ? new SkillCardSelectionGeneratorNewDecks(pool, _battleWithSkillCards.GetAcquiredSkillCardIds(), _lastChoiceHistory, strategy,
                World.Random, World.Log)
            : new SkillCardSelectionGenerator(pool, strategy, World.Random);
    }

    protected override void OnDestroyed()
    {
        // The container and the stat are still null if the component is destroyed before it was
        // initialized.
        _inGameEventsContainer?.OnBallCollected -= OnBallCollected;
        _extraBalls?.OnValueChanged -= OnExtraBallsStatChanged;
    }

    /// <summary>Adds a ball's worth to the purse; fractions are carried until they make a whole ball.</summary>
    public void CollectBallValue(float value)
    {
        var whole = MathF.Floor(value);
        // With 0.75 carried, a value of 2.5 gives 2 whole balls and a fraction of 1.25; one ball
        // is carried over, 0.25 stays and 3 are added. Both fractions are below 1, so one carry is
        // enough.
        _experienceBallsFraction += value - whole;
        var carried = _experienceBallsFraction >= 1 ? 1 : 0;
        _experienceBallsFraction -= carried;
        // Widened first, because a large float could lose the added 1.
        AddBalls((double)whole + carried);
    }

    /// <summary>Rolls whether the next offer is a take-all offer.</summary>
    public bool IsSelectingAllSkillsForRV()
    {
        // Gives a cap of 2 to 4 take-alls, counted when they are bought and not when they are
        // offered.
        var cap = TakeAllsPerBattle + (IsNewDecksCardSelection ? 1 : 0) + (_gameConfig.PickSkillOnStartConfig.ForceRVAvailability ? 1 : 0);
        return ForceRVTakeAll || (GetAllSkillsForRVUsedCount < cap && World.Random.Value() < TakeAllChance);
    }

    /// <summary>Draws an offer.</summary>
    public SkillSelectionData GetSkillSelectionData()
    {
        var isTakeAll = IsSelectingAllSkillsForRV();
        return Deal(_skillCardSelectionGenerator.GetSelectingSkills(isTakeAll && !ForceRVTakeAll), isTakeAll);
    }

    /// <summary>Makes an offer of these very cards.</summary>
    public SkillSelectionData Deal(IReadOnlyList<ISkillCardDefinition> cards, bool isTakeAll)
    {
        var generator = _skillCardSelectionGenerator;
        // A generator copies this list when it is made, so the change reaches only the next one.
        _lastChoiceHistory.Clear();
        _lastChoiceHistory.AddRange(cards);
        return new SkillSelectionData(cards, isTakeAll, generator.GetAllAvailableSkills(),
            isTakeAll ? generator.GetTakeAllTypeForRV() : null);
    }

    public int GetSkillCardPrice(ISkillCardDefinition card) => _skillCardSelectionGenerator.GetSkillCardPrice(card);

    public bool IsSkillCardAffordable(ISkillCardDefinition card) => ExperienceBalls >= GetSkillCardPrice(card);

    /// <summary>
    /// The cost follows the rerolls paid for since the last BuySkills call, which resets the count.
    /// </summary>
    public int GetRerollCost() => HasFreeReroll ? 0 : _economyService.GetRerollCost(NumberOfRerollsMade);

    public bool IsRerollAffordable() => ExperienceBalls >= GetRerollCost();

    /// <summary>Pays for another offer and draws it; ask <see cref="IsRerollAffordable"/> first unless a video pays.</summary>
    public SkillSelectionData RerollSkills(bool isRerollForRV)
    {
        // Paying comes first because the pool sorts cards into affordable and unaffordable by the
        // balls that are left.
        if (!isRerollForRV) PayForReroll();
        var selection = GetSkillSelectionData();
        _battleStatisticsContainer.AddSkillsRerolledCount(1);
        return selection;
    }

    public void BuySkills(BuySkillsData data)
    {
        if (data.BallsToPay > ExperienceBalls) World.Log.Error($"Price ({data.BallsToPay}) was larger than balls amount!");
        // A negative price adds balls, and a price above the purse leaves 0, as AddBalls clamps
        // the result.
        AddBalls(-(double)data.BallsToPay);

        // Read first: a card that grants charges must not spend one on itself.
        var charges = SkillPickTwiceChargesCount;
        foreach (var card in data.SkillsToBuy) Pick(card);
        if (data.SkillsToBuy is [var first, ..])
        {
            // Asked after the first pick, since that may have made the card unavailable; the
            // charge is then kept. Only the first card repeats: with 2 charges, buying three cards
            // makes four picks and leaves 1 charge.
            if (charges > 0 && _skillCardBehaviourHandler.CanActivate(_unitBehaviour, first)) PickAgain(first, charges);
            if (data.IsExtraSelection) _inGameEventsContainer.OnExtraSkillCardPicked(first);
        }

        // Reached for an empty purchase too, so going on without buying also restarts the reroll
        // price.
        NumberOfRerollsMade = 0;
        if (!data.IsGetAllForRV) return;

        GetAllSkillsForRVUsedCount++;
        _battleWithSkillCards.RegisterTakenTakeAll();
    }

    void PayForReroll()
    {
        // A free reroll is spent before balls and leaves the count alone, so the next paid reroll
        // costs no more for it.
        if (HasFreeReroll)
        {
            Stats.SetAttribute(SA.FreeSkillReroll, Stats[SA.FreeSkillReroll] - 1);
            return;
        }

        if (!IsRerollAffordable())
            throw new InvalidOperationException("Trying to reroll skills with not enough experience! This should be handled in UI!");

        // The cost must be read before the count goes up, since the count decides it.
        ExperienceBalls -= GetRerollCost();
        NumberOfRerollsMade++;
    }

    /// <summary>
    /// Raises the event and counts a purchase on each call, so a card picked twice is reported
    /// twice.
    /// </summary>
    void Pick(ISkillCardDefinition card)
    {
        _skillCardBehaviourHandler.Activate(_unitBehaviour, card);
        _inGameEventsContainer.OnSkillCardPicked(card);
        _battleStatisticsContainer.AddSkillsPurchased(1);
    }

    void PickAgain(ISkillCardDefinition card, int charges)
    {
        Pick(card);
        SkillPickTwiceChargesCount = charges - 1;
        World.Log.Info($"[SGear] PickTwice consumed: duplicated '{card.GetDefinitionId()}' (charges {charges}→{charges - 1}).");
    }

    void OnBallCollected(BallBehaviour ball) => CollectBallValue(ball.GetBallValue());

    void OnExtraBallsStatChanged(BigFloat value)
    {
        // Also ends the re-entry if setting the stat to 0 below raises the event again. Unlike
        // collected balls, fractions are not carried: 2.7 adds 2 balls and the stat goes to 0.
        if (value <= SmallestExtraBalls) return;

        AddBalls(Math.Floor(BigFloat.ClampToDouble(value)));
        _unitBehaviour.SetStat(SA.ExtraBalls, 0);
    }

    /// <summary>
    /// The sum is made in double, where an int cannot overflow, and is then held between 0 and
    /// int.MaxValue before the cast.
    /// </summary>
    void AddBalls(double amount) => ExperienceBalls = (int)Math.Clamp(ExperienceBalls + amount, 0, int.MaxValue);
}
