/*
 * Runs one lane's card choice from entry to the closing of its panel. Initialize has to come
 * before OnEnter, which resets the reroll state, deals an offer, lets the picker preselect for a
 * bot that no person plays, and opens the panel. Offers come either from the hero's cards or from
 * the hex deck that both lanes share, and hex offers loosen their restrictions step by step when
 * too few cards turn up. The panel works through callbacks into the lane's skills and battle
 * service, and closing it calls the exit transition.
 */
using System.Collections;
using Brimvale.Common.Ads;
using Brimvale.Common.Cheats;
using Brimvale.Common.DeckBuilding;
using Brimvale.Common.FSM;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.PanelService;
using Brimvale.Common.Pantheon;
using Brimvale.Common.SkillCards;
using Brimvale.Common.Tutorial;

namespace Brimvale.Features.Battle.Pantheon;

/// <summary>Deals an offer to one lane and lets its side choose: the player in a panel, the bot for the player to see.</summary>
public sealed class LaneSelectSkillState(IPanelService panels, IAdsService ads, GameConfig gameConfig, IHeroDecksService heroDecks,
    IPantheonBattleLevelBehaviour battle, IPantheonService pantheon, IPantheonBotCardPicker picker, ITutorialService tutorial,
    IPantheonBattleConfig config, IPantheonCheatsService cheats) : IState
{
    /// <summary>
    /// An offer of 0, 1 or 2 cards counts as thin, and one of 3 does not.
    /// </summary>
    const int ThinOffer = 2;
    const float SecondsBeforeInterstitial = 0.3f;

    IPantheonLaneLevelBehaviour _levelBehaviour;
    PantheonPlayerSkills _pantheonPlayerSkills;
    IPantheonLaneBattleService _laneBattleService;
    /// <summary>
    /// Null until SetExitTransition is called; closing the panel then leads nowhere.
    /// </summary>
    Action? _exitTransition;

    /// <summary>Cards that rerolls of the running choice leave out.</summary>
    HashSet<string> _previouslyShownHeroCardIds = [];

    bool IsBot => _levelBehaviour.IsBot;

    /// <summary>
    /// Either switch leaves the bot's panel without a preselected choice, so that a person can make
    /// it.
    /// </summary>
    bool IsPlayedByPerson => pantheon.SelectSkillsForBot || cheats.SelectSkillsForBotInMainMode;

    public void Initialize(IPantheonLaneLevelBehaviour levelBehaviour, PantheonPlayerSkills pantheonPlayerSkills,
        IPantheonLaneBattleService laneBattleService)
    {
        (_levelBehaviour, _pantheonPlayerSkills, _laneBattleService) = (levelBehaviour, pantheonPlayerSkills, laneBattleService);
        // IsBot reads _levelBehaviour, so this has to follow the assignment above.
        pantheonPlayerSkills.SetLaneIsBot(IsBot);
    }

    public void SetExitTransition(Action exitTransition) => _exitTransition = exitTransition;

    public void OnEnter()
    {
        _laneBattleService.TriggerBattleUIVisibilityChange(true);
        _pantheonPlayerSkills.NumberOfRerollsMade = 0;
        // DealHeroCards hands this very set to the card picker, so it has to be renewed before the
        // offer is dealt. Hero cards shown in an earlier choice may then come again.
        _previouslyShownHeroCardIds = [];
        var offer = GetSkillSelectionData();
        OpenPanel(offer, IsBot && !IsPlayedByPerson ? PickForBot(offer) : null);
    }

    public void OnExit() { }

    public SkillSelectionData GetSkillSelectionData() => battle.IsHeroCardsSelection ? DealHeroCards() : DealHexCards();

    /// <summary>Deals once more; what has just been shown does not come again.</summary>
    public SkillSelectionData GetRerolledSkillSelectionData()
    {
        // The deck blocks cards whose recorded wave is the previous one. In wave 4 the cards just
        // dealt are recorded as 4; the shift makes that 3, so they are blocked at once, while
        // those from wave 3 become 2 and are free again.
        battle.MoveDealtHexCardsOneWaveBehind(IsBot);
        return GetSkillSelectionData();
    }

    SkillSelectionData DealHeroCards()
    {
        var offer = Draw();
        if (offer.Skills.Count > 0) return offer;

        // Nothing was left that had not been shown, so the memory is emptied and the round starts
        // over. The second draw is returned even if it is empty too.
        _previouslyShownHeroCardIds.Clear();
        return Draw();

        SkillSelectionData Draw()
        {
            var heroId = _laneBattleService.GetPlayerUnitWithStats().UnitDefinitionId;
            var heals = battle.GetPantheonHealCards();
            _pantheonPlayerSkills.InitializeSkillCardPicker(isHexCardsSelection: false,
                heroDecks.GetPantheonSkillCardsForHeroDefinition(heroId), GetRerolledSkillSelectionData,
                sharedHeroSkillCards: heroDecks.GetCommonCards(includeLocked: true), pantheonHealCards: heals,
                previouslyShownHeroCardIds: _previouslyShownHeroCardIds);
            // With no heal cards configured this passes null.
            _pantheonPlayerSkills.InitializePantheonHealCard(heals.FirstOrDefault());
            return _pantheonPlayerSkills.GetSkillSelectionData();
        }
    }

    SkillSelectionData DealHexCards()
    {
        var offer = Draw([]);
        // The bot's first draw leaves out what the player was shown. If that leaves it thin, the
        // cards the player saw but did not pick are let back in before the deck itself is touched.
        if (IsThin(offer) && IsBot && battle.GetPlayerOneWaveShownNotPickedCardDefinitionIds() is { Count: > 0 } leftByPlayer)
            offer = Draw(leftByPlayer);

        // An empty purse is no reason to refill the deck: that would take its troops and tools from both sides for good.
        if (IsThin(offer) && IsDeckShort(offer))
        {
            battle.ResetCurrentHexCards();
            offer = Draw([]);
        }

        // Last resort: the whole blocked set is allowed again, so repeats are preferred to a thin
        // offer.
        if (IsThin(offer)) offer = Draw(GetBlockedIds());
        // Only the final offer is recorded. Recording the discarded draws as well would block
        // cards in the next wave that nobody was shown.
        battle.RegisterDealtHexCards(offer.Skills, IsBot);
        return offer;

        SkillSelectionData Draw(HashSet<string> allowedAfterAll)
        {
            // The deck is read anew on each draw, which is how the draw after a reset sees the
            // refilled cards.
            _pantheonPlayerSkills.InitializeSkillCardPicker(isHexCardsSelection: true, battle.GetCurrentHexCards(),
                GetRerolledSkillSelectionData, GetScriptedOffer(), GetBlockedIds, () => [.. allowedAfterAll]);
            _pantheonPlayerSkills.InitializePantheonHealCard(null);
            return _pantheonPlayerSkills.GetSkillSelectionData();
        }
    }

    static bool IsThin(SkillSelectionData offer) => offer.Skills.Count <= ThinOffer;

    /// <summary>Whether even a full purse would find no offer.</summary>
    bool IsDeckShort(SkillSelectionData offer)
    {
        // Counts cards that are neither blocked nor dearer than the energy cap, whatever the lane
        // holds now. With a cap of 10 and five cards, of which one is blocked and two cost 11, two
        // remain and the deck is short; with three remaining it is not.
        var blocked = GetBlockedIds();
        return offer.AllAvailableSkills.Count(card => !blocked.Contains(card.GetDefinitionId())
            && _pantheonPlayerSkills.GetSkillCardPrice(card) <= config.EnergyCap) <= ThinOffer;
    }

    HashSet<string> GetBlockedIds()
    {
        var blocked = battle.GetBlockedHexCardDefinitionIds(IsBot);
        // Keeps the bot from being dealt what the player has just seen. It relies on the player's
        // cards having been recorded first; without them the set adds nothing. The union changes
        // the returned set, which PantheonHexDeck builds anew for each call.
        if (IsBot) blocked.UnionWith(battle.GetPlayerOneWaveShownCardDefinitionIds());
        return blocked;
    }

    /// <summary>
    /// Null leaves the offer to the normal draw: after the tutorial, in bonus waves, and in waves
    /// without an entry for this side.
    /// </summary>
    PantheonTutorialHexCardsWaveConfig? GetScriptedOffer() => tutorial.GetPantheonGameplayCompleted() || battle.IsBonusWave
        ? null
        : config.GetTutorialHexCardsWaveConfig(IsBot, battle.WaveNumber);

    BuySkillsData? PickForBot(SkillSelectionData offer)
    {
        var hero = _levelBehaviour.PlayerBehavior;
        // Passed on as a share of the maximum, so half health is 0.5 and not 50.
        var health = (float)(hero.GetCurrentHealth() / hero.GetMaxHealth());
        return picker.PickCard(offer, battle.IsHeroCardsSelection, health, _laneBattleService.GetWaveIndex() + 1,
            _pantheonPlayerSkills.ExperienceBalls, _levelBehaviour.OpponentLaneLevelBehaviour.PantheonPlayerSkills.ExperienceBalls,
            isBotLane: true, _laneBattleService.GetAcquiredSkillCardIds(), _pantheonPlayerSkills.IsSkillCardAffordable,
            _pantheonPlayerSkills.GetSkillCardPrice).BuySkillsData;
    }

    /// <summary>
    /// The offer is handed over as dealt, but balls, prices and affordability are callbacks, so the
    /// panel can ask again after a purchase or a reroll.
    /// </summary>
    void OpenPanel(SkillSelectionData offer, BuySkillsData? preselected) =>
        panels.Open<PantheonLaneSelectSkillPanel>(new PantheonLaneSelectSkillPanelData
        {
            BattleService = _laneBattleService,
            InitialSkillSelectionData = offer,
            CanBuySkillForRewardedVideo = gameConfig.PantheonConfig.RVEnabled && _pantheonPlayerSkills.ForceRVTakeAll,
            GetCurrentBalls = () => _pantheonPlayerSkills.ExperienceBalls,
            IsSkillAffordable = _pantheonPlayerSkills.IsSkillCardAffordable,
            GetSkillPrice = _pantheonPlayerSkills.GetSkillCardPrice,
            GetSkillActivationCount = _laneBattleService.GetSkillActivationCount,
            IsRerollAffordable = _pantheonPlayerSkills.IsRerollAffordable,
            GetRerollCost = _pantheonPlayerSkills.GetRerollCost,
            RerollSkills = _pantheonPlayerSkills.RerollSkills,
            CacheSelectedForPurchaseSkills = _pantheonPlayerSkills.CacheSelectedSkillsForPurchaseData,
            BuySkills = _pantheonPlayerSkills.BuySkills,
            OnClose = CloseSkillSelection,
            OnOpen = ShowInterstitialIfDue,
            PreselectedSkillsData = preselected,
        });

    void CloseSkillSelection() => _exitTransition?.Invoke();

    void ShowInterstitialIfDue()
    {
        var settings = gameConfig.PantheonConfig;
        if (IsBot || !settings.FSEnabled || !tutorial.GetPantheonGameplayCompleted() || battle.IsBonusWave) return;
        // The starting wave itself counts: with a setting of 3, waves 1 and 2 stay free and wave 3
        // shows one. The lane's behaviour runs the routine for this state.
        if (battle.WaveNumber >= settings.FSShowStartingWave) _levelBehaviour.StartRoutine(ShowInterstitial());
    }

    IEnumerator ShowInterstitial()
    {
        // The conditions were checked before this wait and are not checked again after it.
        yield return Wait.RealSeconds(SecondsBeforeInterstitial);
        ads.ShowInterstitial();
    }
}
