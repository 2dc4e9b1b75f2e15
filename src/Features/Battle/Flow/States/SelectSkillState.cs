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
public sealed class SelectSkillState(
    ILevelBehaviour level, IPanelService panels, IGameSpeedHandler speed, BattleMusic music, IMainChaptersBattleService battle,
    IMainChapterService chapters, IHeroDecksService decks, PlayerSkills skills, BattleInterstitials interstitials, GameConfig config,
    World world) : RoutineState(level)
{
    const float SecondsBeforeInterstitial = 0.3f;

    bool _isExtraSkillSelection;

    /// <summary>Cards have been dealt, at first or by a reroll that is paid by now.</summary>
    public event Action<OpenOffer>? OnOffered;

    /// <summary>The next choice goes on with these cards instead of drawing its own.</summary>
    public OpenOffer? OfferToResume { get; set; }

    RuntimeStatsContainer Stats => battle.GetPlayerUnitWithStats().StatsContainer;

    /// <summary>An extra selection is never followed by another.</summary>
    public void SetExtraSkillSelection(bool isExtra) => _isExtraSkillSelection = isExtra;

    protected override IEnumerator Play()
    {
        speed.SetSpeedMode(SpeedMode.Other);
        battle.TriggerBattleUIVisibilityChange(true);
        music.PlayBoardAndCards();

        var heroId = battle.GetPlayerUnitWithStats().UnitDefinitionId;
        var onStart = config.PickSkillOnStartConfig;
        var deck = decks.GetSkillCardsForHeroDefinition(heroId, CardStatus.Equipped);
        var resumed = OfferToResume;
        OfferToResume = null;
        skills.NumberOfRerollsMade = resumed?.RerollsMade ?? 0;
        skills.InitializeSkillCardPicker(deck);
        skills.ForceRVTakeAll = onStart.ForceRVAvailability && onStart.MaxWave >= battle.GetWaveIndex();

        var isExtra = resumed?.IsExtra ?? _isExtraSkillSelection;
        yield return Select(resumed == null ? skills.GetSkillSelectionData() : Restore(resumed, deck), isExtra);
        if (!isExtra && world.Random.RollPercent(Stats[SA.ExtraSkillSelectChance]))
            yield return Select(skills.GetSkillSelectionData(), isExtra: true);
        Exit();
    }

    SkillSelectionData Restore(OpenOffer offer, IReadOnlyList<ISkillCardDefinition> deck) =>
        skills.Deal([.. offer.CardIds.SelectMany(id => deck.Where(card => card.GetDefinitionId() == id).Take(1))], offer.IsTakeAll);

    SkillSelectionData Announce(SkillSelectionData offer, bool isExtra)
    {
        List<string> cardIds = [.. offer.Skills.Select(card => card.GetDefinitionId())];
        OnOffered?.Invoke(new OpenOffer(cardIds, offer.IsSelectingAllSkillsForRv, isExtra, skills.NumberOfRerollsMade));
        return offer;
    }

    IEnumerator Select(SkillSelectionData offer, bool isExtra) =>
        panels.Show<RevampSelectSkillPanel>(onClose => GetSelectingSkillsData(offer, isExtra, onClose));

    SelectSkillPanelData GetSelectingSkillsData(SkillSelectionData offer, bool isExtra, Action onClose)
    {
        var hasWonBefore = chapters.GetTopCompletedChapter() > 0;
        return new SelectSkillPanelData
        {
            BattleService = battle,
            InitialSkillSelectionData = Announce(offer, isExtra),
            CanBuySkillForRewardedVideo = hasWonBefore && !skills.ForceRVTakeAll,
            CanRerollForRewardedVideo = hasWonBefore,
            IsExtraSkillSelection = isExtra,
            ChanceToGetSkillForFree = (float)Stats[SA.GetSkillCardForFreeChance] / 100,
            ChanceToPickAllSkillsWhenPickingOne = (float)Stats[SA.GetAllSkillCardsForOneChance] / 100,
            GetCurrentBalls = () => skills.ExperienceBalls,
            IsSkillAffordable = skills.IsSkillCardAffordable,
            GetSkillPrice = skills.GetSkillCardPrice,
            GetSkillActivationCount = battle.GetSkillActivationCount,
            IsRerollAffordable = skills.IsRerollAffordable,
            GetRerollCost = skills.GetRerollCost,
            RerollSkills = isPaidByVideo => Announce(skills.RerollSkills(isPaidByVideo), isExtra),
            BuySkills = skills.BuySkills,
            OnClose = onClose,
            OnOpen = () => world.Tweens.Call(SecondsBeforeInterstitial, interstitials.TriggerCardChoiceAd).InRealTime().BoundTo(skills),
        };
    }
}
