using System.Collections;
using Brimvale.Common.Campaign;
using Brimvale.Common.DeckBuilding;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.PanelService;
using Brimvale.Common.SkillCards;
using Brimvale.Features.Battle.Cards;
using Brimvale.Features.Battle.CardsUI;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Flow;

/// <summary>The choice of a card and, with luck, of one more.</summary>
public class SelectSkillState : RoutineState
{
    const float SecondsBeforeInterstitial = 0.3f;

    IPanelService _panels;
    IMainChapterService _chapters;
    IHeroDecksService _decks;
    BattleInterstitials _interstitials;
    GameConfig _config;
    World _world;
    bool _isExtraSkillSelection;

    /// <summary>Cards have been dealt, at first or by a reroll that is paid by now.</summary>
    public event Action<OpenOffer>? OnOffered;

    /// <summary>The next choice goes on with these cards instead of drawing its own.</summary>
    public OpenOffer? OfferToResume { get; set; }

    protected PlayerSkills Skills { get; private set; }

    /// <summary>Whether videos pay for cards and rerolls.</summary>
    protected virtual bool OffersVideos => _chapters.GetTopCompletedChapter() > 0;

    /// <summary>Whether the hero's luck brings a second choice, a card for free or all cards for one.</summary>
    protected virtual bool HasLuck => true;

    /// <summary>Whether the choice is the offer of all cards for a video, whatever the dice say.</summary>
    protected virtual bool ForcesTakeAll =>
        _config.PickSkillOnStartConfig is { ForceRVAvailability: true } onStart && onStart.MaxWave >= Battle.GetWaveIndex();

    /// <summary>Whether the cards may lie in a grid, where the configuration says so.</summary>
    protected virtual bool OffersGrid => true;

    RuntimeStatsContainer Stats => Battle.GetPlayerUnitWithStats().StatsContainer;

    void Construct(IPanelService panels, IMainChapterService chapters, IHeroDecksService decks, PlayerSkills skills,
        BattleInterstitials interstitials, GameConfig config, World world) =>
        (_panels, _chapters, _decks, Skills, _interstitials, _config, _world) =
        (panels, chapters, decks, skills, interstitials, config, world);

    /// <summary>An extra selection is never followed by another.</summary>
    public void SetExtraSkillSelection(bool isExtra) => _isExtraSkillSelection = isExtra;

    protected override IEnumerator Play()
    {
        SetPace(SpeedMode.Other);
        Battle.TriggerBattleUIVisibilityChange(true);
        Music?.PlayBoardAndCards();

        var deck = GetHeroSkillCards();
        var resumed = OfferToResume;
        OfferToResume = null;
        Skills.NumberOfRerollsMade = resumed?.RerollsMade ?? 0;
        Skills.InitializeSkillCardPicker(deck);
        Skills.ForceRVTakeAll = ForcesTakeAll;

        var isExtra = resumed?.IsExtra ?? _isExtraSkillSelection;
        yield return Select(resumed == null ? Skills.GetSkillSelectionData() : Restore(resumed, deck), isExtra);
        if (HasLuck && !isExtra && _world.Random.RollPercent(Stats[SA.ExtraSkillSelectChance]))
            yield return Select(Skills.GetSkillSelectionData(), isExtra: true);
        Exit();
    }

    protected virtual IReadOnlyList<ISkillCardDefinition> GetHeroSkillCards() =>
        _decks.GetSkillCardsForHeroDefinition(Battle.GetPlayerUnitWithStats().UnitDefinitionId, CardStatus.Equipped);

    /// <summary>Lasts until the offer has been answered.</summary>
    protected virtual IEnumerator Select(SkillSelectionData offer, bool isExtra) =>
        !isExtra && OffersGrid && _config.CardGridConfig.IsEnabled && _config.NewDecksConfig.IsEnabled
            ? _panels.Show<NewDecksSelectSkillPanel>(onClose => GetSelectingSkillsData(offer, isExtra, onClose))
            : _panels.Show<RevampSelectSkillPanel>(onClose => GetSelectingSkillsData(offer, isExtra, onClose));

    protected virtual void ShowInterstitialIfConditionMet() =>
        _world.Tweens.Call(SecondsBeforeInterstitial, _interstitials.TriggerCardChoiceAd).InRealTime().BoundTo(Skills);

    SkillSelectionData Restore(OpenOffer offer, IReadOnlyList<ISkillCardDefinition> deck) =>
        Skills.Deal([.. offer.CardIds.SelectMany(id => deck.Where(card => card.GetDefinitionId() == id).Take(1))], offer.IsTakeAll);

    SkillSelectionData Announce(SkillSelectionData offer, bool isExtra)
    {
        List<string> cardIds = [.. offer.Skills.Select(card => card.GetDefinitionId())];
        OnOffered?.Invoke(new OpenOffer(cardIds, offer.IsSelectingAllSkillsForRv, isExtra, Skills.NumberOfRerollsMade));
        return offer;
    }

    SelectSkillPanelData GetSelectingSkillsData(SkillSelectionData offer, bool isExtra, Action onClose)
    {
        return new SelectSkillPanelData
        {
            BattleService = Battle,
            InitialSkillSelectionData = Announce(offer, isExtra),
            CanBuySkillForRewardedVideo = OffersVideos && !Skills.ForceRVTakeAll,
            CanRerollForRewardedVideo = OffersVideos,
            IsExtraSkillSelection = isExtra,
            ChanceToGetSkillForFree = HasLuck ? (float)Stats[SA.GetSkillCardForFreeChance] / 100 : 0,
            ChanceToPickAllSkillsWhenPickingOne = HasLuck ? (float)Stats[SA.GetAllSkillCardsForOneChance] / 100 : 0,
            GetCurrentBalls = () => Skills.ExperienceBalls,
            IsSkillAffordable = Skills.IsSkillCardAffordable,
            GetSkillPrice = Skills.GetSkillCardPrice,
            GetSkillActivationCount = Battle.GetSkillActivationCount,
            IsRerollAffordable = Skills.IsRerollAffordable,
            GetRerollCost = Skills.GetRerollCost,
            RerollSkills = isPaidByVideo => Announce(Skills.RerollSkills(isPaidByVideo), isExtra),
            BuySkills = Skills.BuySkills,
            OnClose = onClose,
            OnOpen = ShowInterstitialIfConditionMet,
        };
    }
}
